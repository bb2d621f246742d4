import type { ReactNode } from "react";
import type { StyleProp, TextStyle } from "react-native";

/** What a text draws so that it runs right to left. Browsers and iPhones need no more than its style. */
export const useRightToLeft = (children: ReactNode, _style: StyleProp<TextStyle>): ReactNode => children;
