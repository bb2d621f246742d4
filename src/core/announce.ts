import { AccessibilityInfo } from "react-native";

/** Lets a screen reader say what has changed away from its focus, once it has ended its sentence. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
