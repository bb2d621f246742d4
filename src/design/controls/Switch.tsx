import { useState } from "react";
import { Pressable, View, type PressableProps } from "react-native";
import Animated from "react-native-reanimated";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";

interface SwitchProps extends Pick<PressableProps, "aria-label"> {
  value?: boolean;
  /** Shown while there is no `value`. */
  defaultChecked?: boolean;
  disabled?: boolean;
  /** Is called without the new value: the owner turns its own one over. */
  onCheckedChange?: () => void;
}

/** Without `onCheckedChange` it only shows the state of the control around it. */
export function Switch({ value, defaultChecked = false, disabled = false, onCheckedChange, ...props }: SwitchProps) {
  const styles = useStyles();
  const [initial] = useState(defaultChecked);
  const on = value ?? initial;
  const picture = (
    <Animated.View
      style={[styles.track, on && styles.trackOn, disabled && (on ? styles.trackOnDisabled : styles.trackOffDisabled)]}
    >
      <Animated.View style={[styles.thumb, disabled && styles.thumbDisabled, on && styles.thumbOn]} />
    </Animated.View>
  );
  if (!onCheckedChange && !disabled) return <View style={styles.pressArea}>{picture}</View>;
  return (
    <Pressable
      role="switch"
      aria-checked={on}
      disabled={disabled}
      onPress={onCheckedChange}
      style={[styles.pressArea, disabled && styles.dimmed]}
      {...props}
    >
      {picture}
    </Pressable>
  );
}

const border = 2;
const [small, large] = [vs(18), vs(20)];
const innerWidth = vs(50) - 2 * border;
const innerHeight = vs(26) - 2 * border;

const useStyles = createStyles((theme) => ({
  pressArea: { width: vs(56), height: vs(32), alignItems: "center", justifyContent: "center" },
  dimmed: { opacity: 0.7 },
  track: {
    width: vs(50),
    height: vs(26),
    borderRadius: vs(13),
    borderWidth: border,
    borderColor: theme.B400,
    backgroundColor: "transparent",
    transitionProperty: ["backgroundColor", "borderColor"],
    transitionDuration: 150,
  },
  trackOn: { borderColor: theme.primary, backgroundColor: theme.primary },
  trackOnDisabled: { borderColor: theme.B800, backgroundColor: theme.B800 },
  trackOffDisabled: { borderColor: theme.B800, backgroundColor: theme.white },
  // The track's start is its right end.
  thumb: {
    position: "absolute",
    top: (innerHeight - small) / 2,
    right: innerWidth - vs(2) - small,
    width: small,
    height: small,
    borderRadius: vs(10),
    backgroundColor: theme.B400,
    transitionProperty: ["top", "right", "width", "height", "backgroundColor"],
    transitionDuration: 150,
  },
  thumbDisabled: { backgroundColor: theme.B800 },
  thumbOn: { top: (innerHeight - large) / 2, right: vs(2), width: large, height: large, backgroundColor: theme.white },
}));
