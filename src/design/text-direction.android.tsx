import { useContext, type ReactNode } from "react";
import { StyleSheet, type StyleProp, type TextStyle, unstable_TextAncestorContext as InsideText } from "react-native";

/** An invisible letter that reads right to left. */
const MARK = "\u200f";
const startsPersian = /^[^A-Za-z]*[\u0620-\u064a\u066e-\u06d3]/;
/** An amount, a date or a time alone reads the same in either direction. */
const isOneFigure = /^[^A-Za-z\s]*$/;

const markOf = (line: string) => (startsPersian.test(line) || isOneFigure.test(line) ? "" : MARK);
const markLines = (text: string) => text.replace(/^.+$/gm, (line) => markOf(line) + line);

/**
 * Android ignores `writingDirection` and lets the first letter of each line decide: one that begins in Latin, or has no
 * letter at all, would run left to right. A mark stands in for that letter.
 */
export function useRightToLeft(children: ReactNode, style: StyleProp<TextStyle>): ReactNode {
  const isInside = useContext(InsideText);
  if (isInside || StyleSheet.flatten(style)?.writingDirection === "ltr") return children;
  const parts = [children].flat().filter((part) => part != null && typeof part !== "boolean");
  const words = parts.filter((part) => typeof part !== "object").join("");
  if (words === "") return children;
  if (parts.every((part) => typeof part !== "object")) return markLines(words);
  return (
    <>
      {markOf(words)}
      {children}
    </>
  );
}
