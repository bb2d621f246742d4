import { createContext, useContext, type ReactNode } from "react";
import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from "react-native";
import { IS_WEB } from "@/core/platform";
import { themes, type ColorName, type Theme } from "./theme";

const ThemeContext = createContext<Theme>(themes.light);

/** Sets the theme of everything below; a sub-tree may force one by name. */
export function ThemeProvider({ name, children }: { name: Theme["name"]; children: ReactNode }) {
  return <ThemeContext value={themes[name]}>{children}</ThemeContext>;
}

export function useTheme(): Theme {
  return useContext(ThemeContext);
}

/** A theme colour as components and the server name it ("$primary", "primary"), or any CSS colour. */
export type Color = `$${ColorName}` | ColorName | (string & {});

export function resolveColor(theme: Theme, color: Color): string;
export function resolveColor(theme: Theme, color: Color | undefined): string | undefined;
export function resolveColor(theme: Theme, color: Color | undefined): string | undefined {
  if (!color) return undefined;
  const name = color.startsWith("$") ? color.slice(1) : color;
  return Object.hasOwn(theme, name) && name !== "name" ? theme[name as ColorName] : color;
}

/**
 * Styles that follow the theme at the price of one context read: the sheet is made once for each
 * theme, not once for each component.
 *
 *     const useStyles = createStyles((theme) => ({ row: { backgroundColor: theme.background } }));
 */
export function createStyles<T extends Record<string, ViewStyle | TextStyle | ImageStyle>>(
  build: (theme: Theme) => T,
): () => T {
  const sheets = new Map<Theme, T>();
  const sheetOf = (theme: Theme) => {
    const known = sheets.get(theme);
    if (known) return known;
    const sheet = StyleSheet.create(build(theme));
    sheets.set(theme, sheet);
    return sheet;
  };
  return function useStyles() {
    return sheetOf(useTheme());
  };
}

/** Aligns text with the left edge: phones mirror a text's alignment in right-to-left layouts, browsers don't. */
export const textAtLeft = { textAlign: IS_WEB ? "left" : "right" } as const;

const persianLetter = /[\u0620-\u064a\u066e-\u06d3]/;

/** The direction of a value without words: in a right-to-left line, a card number in groups would begin with its last. */
export const directionOf = (value: string) =>
  ({ writingDirection: persianLetter.test(value) || /[%٪]$/.test(value) ? "rtl" : "ltr" }) as const;
