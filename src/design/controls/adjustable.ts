import type { AccessibilityActionEvent } from "react-native";

/** Lets a phone's screen reader turn a value up and down. An iPhone knows a slider only by this role. */
export const adjustable = {
  accessible: true,
  accessibilityRole: "adjustable",
  accessibilityActions: [
    { name: "increment", label: "بعدی" },
    { name: "decrement", label: "قبلی" },
  ],
} as const;

export const turnOf = ({ nativeEvent }: AccessibilityActionEvent) => (nativeEvent.actionName === "increment" ? 1 : -1);
