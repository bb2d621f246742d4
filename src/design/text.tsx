/*
 * Builds the app's text components from one factory, which pairs a named entry of the themed style
 * table with an optional disabled look. On each render the children go first through
 * `withNumbersInOrder`, which must see the plain strings, and then through `useRightToLeft`; the
 * result is drawn in a `Text`.
 */
import type { ReactNode, Ref } from "react";
import { Text, type StyleProp, type TextProps, type TextStyle } from "react-native";
import { keepGroupOrder, keepPercentOrder } from "@/core/format/numbers";
import { vs } from "./scale";
import { createStyles, resolveColor, useTheme, type Color } from "./styles";
import { useRightToLeft } from "./text-direction";
import { fonts } from "./theme";

export interface TextStyleProps extends TextProps {
  ref?: Ref<Text>;
  /** A theme colour ("$primary") or a CSS colour; `style` serves for everything else. */
  color?: Color;
  /**
   * Changes the look alone: the component picks it out of its props, so it doesn't reach `Text`.
   */
  disabled?: boolean;
  /** Merged over the style's own disabled look. */
  disabledStyle?: StyleProp<TextStyle>;
  /** Screen readers jump from heading to heading. The page's own is its `PageTitle`. */
  isHeading?: boolean;
}

const headingRole = { role: "heading", "aria-level": 2 } as const;

/** Without a base direction, text that begins with a digit or a Latin letter would run left to right. */
const rightToLeft = { writingDirection: "rtl" } as const;
const heading = { ...rightToLeft, fontFamily: fonts.heading, fontWeight: "600" } as const;
const body = { ...rightToLeft, fontFamily: fonts.body, fontWeight: "400" } as const;
const large = { fontSize: vs(14), lineHeight: vs(24) };
const small = { fontSize: vs(12), lineHeight: vs(20) };

/**
 * The `disabled…` entries hold nothing but a colour, so laying one over a text style leaves its
 * font and size as they were.
 */
const useTextStyles = createStyles((theme) => ({
  Heading1: { ...heading, fontSize: vs(16), lineHeight: vs(24), color: theme.textColorPrimary },
  Heading2: { ...heading, ...large, color: theme.textColorPrimary },
  Body1: { ...heading, ...large, color: theme.textColorPrimary },
  Body2: { ...body, ...large, color: theme.textColorPrimary },
  Body3: { ...heading, ...small, color: theme.textColorPrimary },
  Body4: { ...body, ...small, color: theme.textColorPrimary },
  Body: { ...body, fontSize: vs(14), color: theme.color },
  Caption: { ...body, fontSize: vs(12), color: theme.color },
  Body2Semibold: { ...heading, fontSize: vs(14), color: theme.color },
  Heading1Semibold: { ...heading, fontSize: vs(16), color: theme.color },
  disabled: { color: theme.textColorLighter },
  disabledBody2: { color: theme.textColorLight },
  disabledBody: { color: theme.secondary700 },
}));

/**
 * Plain parts are joined before they are put in order, because JSX splits `{12}%` into `[12, "%"]`
 * and the sign has to be seen beside its number: the two become "12%". An element, null, boolean
 * or nested array among the parts makes the children go back untouched.
 */
function withNumbersInOrder(children: ReactNode): ReactNode {
  const parts = [children].flat();
  const isPlain = parts.every((part) => typeof part === "string" || typeof part === "number");
  // Text without a hyphen, a percent sign or two neighbouring groups of four digits needs no
  // reordering, and keeps its children as they came.
  if (!isPlain || !parts.some((part) => /[-%٪]|[\d۰-۹]{4} [\d۰-۹]{4}/.test(String(part)))) return children;
  return keepPercentOrder(keepGroupOrder(parts.join("")));
}

/**
 * Leaves out the disabled looks, so that none of them can be made into a component of its own.
 */
type TextStyleName = Exclude<keyof ReturnType<typeof useTextStyles>, `disabled${string}`>;

/**
 * Called once per style when the module loads; the hooks run later, inside the component it
 * returns. Without a `disabledLook`, as for `Caption`, a disabled text changes only by the
 * caller's `disabledStyle`.
 */
function textStyle(name: TextStyleName, disabledLook?: "disabled" | "disabledBody2" | "disabledBody") {
  function StyledText({ color, disabled, disabledStyle, isHeading, style, children, ...props }: TextStyleProps) {
    const styles = useTextStyles();
    const theme = useTheme();
    const text = useRightToLeft(withNumbersInOrder(children), style);
    // The lighter `Body` gives up its disabled look to the caller's; the others merge the two.
    const replaced = disabledLook === "disabledBody" && disabledStyle;
    // Order matters twice here. `props` come after the font scaling and heading role, so a caller
    // can override those. In the style array later entries win, so a disabled colour beats both
    // `color` and `style`.
    return (
      <Text
        allowFontScaling={false}
        {...(isHeading && headingRole)}
        {...props}
        style={[
          styles[name],
          color ? { color: resolveColor(theme, color) } : null,
          style,
          disabled && disabledLook && !replaced ? styles[disabledLook] : null,
          disabled ? disabledStyle : null,
        ]}
      >
        {text}
      </Text>
    );
  }
  // Each component comes from the same inner function, so without this they would all be called
  // `StyledText` in the developer tools.
  StyledText.displayName = name;
  return StyledText;
}

export const Heading1 = textStyle("Heading1", "disabled");
export const Heading2 = textStyle("Heading2", "disabled");
export const Body1 = textStyle("Body1", "disabled");
export const Body2 = textStyle("Body2", "disabledBody2");
export const Body3 = textStyle("Body3", "disabled");
export const Body4 = textStyle("Body4", "disabled");
export const Body = textStyle("Body", "disabledBody");
export const Caption = textStyle("Caption");
export const Body2Semibold = textStyle("Body2Semibold");
/**
 * A second name for the same component, so it too shows up as `Body2Semibold`.
 */
export const Heading2Semibold = Body2Semibold;
export const Heading1Semibold = textStyle("Heading1Semibold");
