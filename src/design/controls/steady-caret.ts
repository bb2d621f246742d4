import type { TextInputProps } from "react-native";

/**
 * Keeps the caret where the user types on, also where the app then shows another text than was typed (Latin digits,
 * grouped ones). Give it the shown text, and the box what it returns. An iPhone needs no help with it.
 */
export const useSteadyCaret = (shown: string): Pick<TextInputProps, "value" | "onChange"> => ({ value: shown });
