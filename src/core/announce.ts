import { AccessibilityInfo } from "react-native";

/** Lets a screen reader say what has changed away from its focus: once it has ended its sentence, or at once. */
export function announce(text: string, urgency: "polite" | "assertive" = "polite") {
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: urgency === "polite" });
}
