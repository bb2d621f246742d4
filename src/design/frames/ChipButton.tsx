/*
 * Dresses `BaseButton` as a pill with an outline or a fill, a chosen state and a loading state.
 * What the caller passes on replaces the defaults for colour and accessibility, while the icons
 * are put in boxes of their own and the caller's styles are laid over the ones from here. While it
 * loads, a label that is plain text moves to `aria-label`, since the loader takes its place on the
 * screen; other children leave no such name, so the caller has to give one.
 */
import { View } from "react-native";
import { BaseButton, choiceState, type ButtonProps } from "@/design/controls/Button";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { fonts } from "@/design/theme";
import { AnimatedLoader } from "./Loaders";

export interface ChipButtonProps extends ButtonProps {
  variant?: "outline" | "filled";
  /**
   * Comes after `variant` in the styles, so a chosen chip looks the same whether it is filled or
   * outlined.
   */
  selected?: boolean;
  /** Shows the loader in the place of the label. Presses still count: give `disabled` as well where they must not. */
  isLoading?: boolean;
}

/** A small button in the shape of a pill. */
export function ChipButton({
  variant = "outline",
  selected,
  isLoading = false,
  icon,
  iconAfter,
  children,
  style,
  textStyle,
  pressStyle,
  ...props
}: ChipButtonProps) {
  const styles = useStyles();
  return (
    <BaseButton
      {...choiceState(selected, props.role)}
      aria-busy={isLoading}
      aria-label={isLoading && typeof children === "string" ? children : undefined}
      color={selected ? "$primary" : "$textColorPrimary"}
      {...props}
      icon={icon ? <View style={styles.icon}>{icon}</View> : null}
      iconAfter={iconAfter ? <View style={styles.iconAfter}>{iconAfter}</View> : null}
      style={[
        styles.chip,
        icon ? styles.withIcon : null,
        iconAfter ? styles.withIconAfter : null,
        variant === "filled" && styles.filled,
        selected && styles.selected,
        style,
      ]}
      textStyle={[styles.label, textStyle]}
      pressStyle={[selected ? styles.pressedSelected : styles.pressed, pressStyle]}
    >
      {isLoading ? <AnimatedLoader mode="dark" /> : children}
    </BaseButton>
  );
}

/**
 * A side with an icon has its padding cut from 16 to 8, and the icon's box adds 4 between icon and
 * label. `withIcon` and `withIconAfter` must follow `chip` in the style list to have this effect.
 */
const useStyles = createStyles((theme) => ({
  chip: {
    height: vs(32),
    gap: 0,
    paddingVertical: vs(6),
    paddingStart: vs(16),
    paddingEnd: vs(16),
    borderWidth: 1,
    borderColor: theme.B700,
    backgroundColor: theme.colorTransparent,
    borderRadius: vs(30),
  },
  withIcon: { paddingStart: vs(8) },
  withIconAfter: { paddingEnd: vs(8) },
  icon: { paddingEnd: vs(4) },
  iconAfter: { paddingStart: vs(4) },
  label: { fontFamily: fonts.heading, fontSize: vs(12), fontWeight: "600" },
  filled: { borderColor: theme.B900, backgroundColor: theme.B900 },
  selected: { borderColor: theme.C500, backgroundColor: theme.C800 },
  pressed: { borderColor: theme.B600, backgroundColor: theme.B800 },
  pressedSelected: { borderColor: theme.C500, backgroundColor: theme.C700 },
}));
