/*
 * Provides the app's buttons as one base that handles presses, focus, loading and the disabled
 * state, with variants that only add looks to it. A variant puts its theme styles together with
 * the caller's and hands over one style per state; the base stacks those that apply, and later
 * ones win: own look, hover, focus, press, disabled. Helpers beside them decide when a focus
 * deserves a mark and how a chosen button is announced.
 */
import { LinearGradient, type LinearGradientProps } from "expo-linear-gradient";
import { Children, useState, type ReactNode, type Ref } from "react";
import {
  Keyboard,
  Pressable,
  View,
  type PressableProps,
  type PressableStateCallbackType,
  type Role,
  type StyleProp,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from "react-native";
import { IS_WEB } from "@/core/platform";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { vs } from "@/design/scale";
import { createStyles, resolveColor, useTheme, type Color } from "@/design/styles";
import { Body, type TextStyleProps } from "@/design/text";
import { fonts, tokens } from "@/design/theme";

/**
 * Pressable's style function is not accepted; there is one style prop for each state instead, and
 * the base builds the function from them.
 */
export interface ButtonProps extends Omit<PressableProps, "children" | "style" | "disabled"> {
  ref?: Ref<View>;
  /** Plain text is drawn in the button's text style; anything else as it is. */
  children?: ReactNode;
  icon?: ReactNode;
  iconAfter?: ReactNode;
  disabled?: boolean;
  /** The button ignores presses. */
  isLoading?: boolean;
  /** Customers go on typing after the press. */
  keepsKeyboard?: boolean;
  /** Colour of the text. */
  color?: Color;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  hoverStyle?: StyleProp<ViewStyle>;
  pressStyle?: StyleProp<ViewStyle>;
  focusStyle?: StyleProp<ViewStyle>;
  disabledStyle?: StyleProp<ViewStyle>;
}

/**
 * Without a loader, a loading button keeps its content and merely stops taking presses, as
 * TextButton does.
 */
interface BaseButtonProps extends ButtonProps {
  /** Takes the place of the content while `isLoading`. */
  loader?: ReactNode;
}

/**
 * React Native's type has no `hovered`; it is set in browsers, so on phones the hover style does
 * not come into play.
 */
type InteractionState = PressableStateCallbackType & { hovered?: boolean };

/** Browsers close the keyboard when a press takes the focus from the field. */
const leavesFocus = { onMouseDown: (event: Event) => event.preventDefault() };

/** Dismisses the keyboard before it runs the press handler. It has no look of its own. */
export function BaseButton({
  children,
  icon,
  iconAfter,
  disabled = false,
  isLoading = false,
  keepsKeyboard = false,
  loader,
  color,
  style,
  textStyle,
  hoverStyle,
  pressStyle,
  focusStyle,
  disabledStyle,
  onPress,
  onFocus,
  onBlur,
  ...props
}: BaseButtonProps) {
  const styles = useStyles();
  const theme = useTheme();
  const [focused, setFocused] = useState(false);
  const text = plainText(children);
  // While the loader stands in for the text, that text becomes the accessible name, or the button
  // would be left nameless. An `aria-label` from the caller is spread later and wins.
  const showsLoader = isLoading && loader !== undefined;
  // The order of the props matters. A caller may replace the role or the busy state, which come
  // before the spread, but not the disabled state, the handlers or the style function, which come
  // after it. A button that is only loading keeps its normal colours, because `disabledStyle`
  // follows `disabled` alone.
  return (
    <Pressable
      role="button"
      aria-busy={isLoading}
      aria-label={showsLoader ? text : undefined}
      {...(keepsKeyboard && leavesFocus)}
      {...props}
      disabled={disabled || isLoading}
      onPress={(event) => {
        // Comes before the handler, so that a field focused by the handler keeps its keyboard.
        if (!keepsKeyboard) Keyboard.dismiss();
        onPress?.(event);
      }}
      onFocus={(event) => {
        // Only the look depends on the kind of focus; the caller's handler runs for each one.
        setFocused(isKeyboardFocus(event.target));
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        onBlur?.(event);
      }}
      style={({ pressed, hovered }: InteractionState) => [
        styles.button,
        style,
        hovered && hoverStyle,
        focused && focusStyle,
        pressed && pressStyle,
        disabled && disabledStyle,
      ]}
    >
      {showsLoader ? (
        loader
      ) : (
        <>
          {icon}
          {text === undefined ? (
            children
          ) : (
            <Body
              numberOfLines={1}
              style={[styles.text, textStyle, color ? { color: resolveColor(theme, color) } : null]}
            >
              {text}
            </Body>
          )}
          {iconAfter}
        </>
      )}
    </Pressable>
  );
}

/**
 * Joins children into one text when none of them is an element. `toArray` drops null and booleans,
 * so "Pay ", 5 and false become "Pay 5". A single element among them gives undefined, as do no
 * children at all, and the base then draws them untouched.
 */
function plainText(children: ReactNode): string | undefined {
  const parts = Children.toArray(children);
  return parts.length > 0 && parts.every((part) => typeof part !== "object") ? parts.join("") : undefined;
}

/**
 * A browser also focuses what a finger or the mouse presses, and the app what somebody comes back to; that must not leave
 * the button in another colour.
 */
export function isKeyboardFocus(target: unknown): boolean {
  // Phones are answered first, so `matches` is asked only of a browser element. The attribute
  // `data-fingers` on the root element, whatever its value, turns the focus look off for the whole
  // page.
  return !IS_WEB || (target as Element).matches(":root:not([data-fingers]) :focus-visible");
}

/** For a button that stands for a choice: a browser calls the chosen one pressed, a phone selected, as tabs are anywhere. */
export function choiceState(chosen: boolean | undefined, role?: Role) {
  // The role is returned for a radio only, so that spreading the result replaces the base's
  // default "button". A tab has to set its role itself.
  if (role === "radio") return { role, "aria-checked": chosen };
  return IS_WEB && role !== "tab" ? { "aria-pressed": chosen } : { "aria-selected": chosen };
}

/** A screen's main action. */
export function PrimaryButton({
  style,
  textStyle,
  hoverStyle,
  pressStyle,
  focusStyle,
  disabledStyle,
  ...props
}: ButtonProps) {
  // The focus look takes in the caller's `pressStyle` before `focusStyle`, so a button recoloured
  // for presses gets the same colour on focus without asking for it twice.
  const styles = useStyles();
  return (
    <BaseButton
      loader={<AnimatedLoader />}
      {...props}
      style={[styles.primary, style]}
      textStyle={[styles.primaryText, textStyle]}
      hoverStyle={[styles.primaryHover, hoverStyle]}
      pressStyle={[styles.primaryPress, pressStyle]}
      focusStyle={[styles.primaryPress, pressStyle, focusStyle]}
      disabledStyle={[styles.primaryDisabled, disabledStyle]}
    />
  );
}

export function SecondaryButton({
  color,
  style,
  textStyle,
  hoverStyle,
  focusStyle,
  pressStyle,
  disabledStyle,
  ...props
}: ButtonProps) {
  // Unlike in PrimaryButton, the caller's hover, focus and press styles replace the defaults
  // instead of adding to them. A press falls back to the caller's hover style first, so giving
  // only `hoverStyle` changes both. The caller's `color` also holds while the button is disabled.
  const styles = useStyles();
  return (
    <BaseButton
      loader={<AnimatedLoader color={props.disabled ? "$B800" : "$primary"} />}
      {...props}
      color={color ?? (props.disabled ? "$B800" : "$primary")}
      style={[styles.secondary, style]}
      textStyle={[styles.secondaryText, textStyle]}
      hoverStyle={hoverStyle ?? styles.secondaryHover}
      focusStyle={focusStyle ?? styles.secondaryFocus}
      pressStyle={pressStyle ?? hoverStyle ?? styles.secondaryHover}
      disabledStyle={[styles.secondaryDisabled, disabledStyle]}
    />
  );
}

/** A link or a quiet action. */
export function TextButton({ color = "$primary", style, textStyle, pressStyle, disabledStyle, ...props }: ButtonProps) {
  // `primaryText` is borrowed for its font and size; its white does not show, since `color` has a
  // default here and the base applies it last.
  const styles = useStyles();
  return (
    <BaseButton
      {...props}
      color={color}
      style={[styles.textButton, style]}
      textStyle={[styles.primaryText, textStyle]}
      pressStyle={[styles.textButtonPress, pressStyle]}
      disabledStyle={[styles.textButtonDisabled, disabledStyle]}
    />
  );
}

interface IconButtonProps extends ButtonProps {
  /**
   * The plain look has a transparent border of the same width, so the icon does not shift between
   * the two.
   */
  bordered?: boolean;
}

/** A square button for one icon; give it an `aria-label`. Without `onPress` it only frames the icon. */
export function IconButton({
  bordered = false,
  disabled = false,
  style,
  pressStyle,
  disabledStyle,
  ...props
}: IconButtonProps) {
  const styles = useStyles();
  const look = [styles.iconButton, bordered && styles.iconButtonBordered, style];
  // A frame stands inside other pressables, where a dead button would swallow their presses.
  if (!props.onPress && !disabled) return <View style={[styles.button, look]}>{props.children}</View>;
  // A disabled button comes here even without `onPress`, so that it is still announced and dimmed
  // as one. The plain frame above passes on nothing but the children and the style, so a label or
  // ref given to it is dropped.
  return (
    <BaseButton
      {...props}
      disabled={disabled}
      style={look}
      pressStyle={pressStyle ?? styles.iconButtonPress}
      disabledStyle={disabledStyle ?? styles.iconButtonDisabled}
    />
  );
}

interface PrimaryGradientButtonProps extends ButtonProps {
  height?: number;
  width?: ViewStyle["width"];
  fullWidth?: boolean;
}

export function PrimaryGradientButton({
  height = vs(50),
  width,
  fullWidth = false,
  disabled = false,
  style,
  textStyle,
  ...props
}: PrimaryGradientButtonProps) {
  // Size and `style` belong to the gradient; the button inside stretches to fill it and has only
  // its own fixed look.
  const styles = useStyles();
  const theme = useTheme();
  // `fullWidth` wins over a given `width`.
  const size = { height, width: fullWidth ? ("100%" as const) : width };
  // A button that is both disabled and loading keeps the gradient and shows its loader; it takes
  // no presses, as loading alone blocks them. Otherwise the flat button takes over at the same
  // size, so the layout does not jump.
  if (disabled && !props.isLoading) {
    return <DisabledButton {...props} disabled textStyle={textStyle} style={[size, style]} />;
  }
  return (
    <StyledLinearGradient colors={[theme.primary700, theme.primary500]} style={[size, style]}>
      <BaseButton
        loader={<AnimatedLoader />}
        {...props}
        style={styles.gradientButton}
        textStyle={[styles.gradientText, textStyle]}
        pressStyle={[styles.textButtonPress, props.pressStyle]}
        focusStyle={[styles.gradientFocus, props.focusStyle]}
      />
    </StyledLinearGradient>
  );
}

/** Looks the same in every state. */
export function DisabledButton({ isLoading = false, disabled = false, style, textStyle, ...props }: ButtonProps) {
  // The grey background comes after the caller's style and cannot be overridden. The look says
  // nothing about presses: unless `disabled` or `isLoading` is set, `onPress` still runs.
  const styles = useStyles();
  return (
    <BaseButton
      {...props}
      isLoading={isLoading}
      disabled={disabled}
      loader={<AnimatedLoader color="$secondary500" />}
      color="$secondary500"
      style={[styles.disabledButton, style, styles.disabledBackground]}
      textStyle={[useButtonTextProps(), textStyle]}
    />
  );
}

export function StyledLinearGradient({ style, ...props }: LinearGradientProps) {
  // The clipping in this style rounds off what is drawn inside to the frame's corners.
  const styles = useStyles();
  return <LinearGradient {...props} style={[styles.gradient, style]} />;
}

export function useButtonTextProps() {
  // The literal type keeps `fontWeight` from widening to a string, which a text style would not
  // accept.
  return { fontFamily: fonts.body, fontSize: vs(14), fontWeight: "500" } as const;
}

export function ButtonText({ style, ...props }: TextStyleProps) {
  return <Body {...props} style={[useButtonTextProps(), style]} />;
}

/** A tinted frame for notes and summaries. */
export function PrimaryContainer({ style, ...props }: ViewProps) {
  const styles = useStyles();
  return <View {...props} style={[styles.container, style]} />;
}

const useStyles = createStyles((theme) => ({
  button: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: vs(8) },
  text: { flexShrink: 1, textAlign: "center" },

  // Both kinds keep the same insets, borders included, so that they share a row in equal halves.
  primary: { height: vs(48), paddingHorizontal: vs(4), borderRadius: vs(12), backgroundColor: theme.primary },
  primaryText: { color: theme.white, fontFamily: fonts.heading, fontSize: vs(16), fontWeight: "600" },
  primaryHover: { backgroundColor: theme.C300 },
  primaryPress: { backgroundColor: theme.C400 },
  primaryDisabled: { backgroundColor: theme.B800 },

  secondary: {
    height: vs(48),
    paddingHorizontal: vs(4) - 1,
    borderRadius: vs(12),
    borderWidth: 1,
    borderColor: theme.C700,
  },
  secondaryText: { fontFamily: fonts.body, fontSize: vs(16), fontWeight: "400" },
  secondaryHover: { backgroundColor: theme.C900 },
  secondaryFocus: { backgroundColor: theme.C700 },
  secondaryDisabled: { borderColor: theme.B800 },

  textButton: { height: vs(48), alignSelf: "flex-end", justifyContent: "flex-start" },
  textButtonPress: { opacity: 0.7 },
  textButtonDisabled: { opacity: 0.4 },

  iconButton: { width: vs(48), height: vs(48), borderRadius: vs(12), borderWidth: 1, borderColor: "transparent" },
  iconButtonBordered: { borderColor: theme.B800 },
  iconButtonPress: { opacity: 0.6 },
  iconButtonDisabled: { opacity: 0.5 },

  gradient: { overflow: "hidden", borderRadius: tokens.radius.true },
  gradientButton: { flex: 1, paddingHorizontal: vs(16) },
  // The gradient's frame would cut off a ring around the button.
  gradientFocus: {
    borderRadius: tokens.radius.true,
    outlineStyle: "solid",
    outlineWidth: 2,
    outlineColor: theme.white,
    outlineOffset: -4,
  },
  gradientText: { color: theme.white, fontFamily: fonts.body, fontSize: vs(14), fontWeight: "500" },
  disabledButton: { borderRadius: tokens.radius.true, paddingHorizontal: vs(16) },
  disabledBackground: { backgroundColor: theme.secondary900 },

  container: {
    paddingVertical: vs(12),
    paddingHorizontal: vs(16),
    borderWidth: 1,
    borderRadius: vs(10),
    borderColor: theme.primary800,
    backgroundColor: theme.primaryAlpha,
  },
}));
