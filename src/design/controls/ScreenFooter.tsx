import { View, type ViewProps } from "react-native";
import { PAGE_PX } from "@/design/scale";

/** Holds the buttons at the bottom of a screen. */
export function ScreenFooter({ style, ...props }: ViewProps) {
  return <View {...props} style={[{ padding: PAGE_PX }, style]} />;
}
