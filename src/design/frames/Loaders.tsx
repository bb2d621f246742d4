import { useEffect } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from "react-native-reanimated";
import { createStyles, resolveColor, useTheme, type Color } from "../styles";

export interface AnimatedLoaderProps extends ViewProps {
  /** Width and height of each dot. */
  size?: number;
  /** "dark" on white surfaces, "light" on coloured ones. */
  mode?: "light" | "dark";
  color?: Color;
}

const timing = { duration: 600, easing: Easing.inOut(Easing.ease) };

/** Three dots; the bright one travels from the first to the last and back. */
export function AnimatedLoader({ size = 7, mode = "light", color, style, ...props }: AnimatedLoaderProps) {
  const theme = useTheme();
  const position = useSharedValue(0);
  useEffect(() => {
    position.set(withRepeat(withTiming(2, timing), -1, true));
    return () => cancelAnimation(position);
  }, [position]);

  const backgroundColor = resolveColor(theme, color) ?? (mode === "dark" ? theme.B600 : theme.white);
  const dot = { width: size, height: size, backgroundColor };
  return (
    <View role="progressbar" {...props} style={[styles.dots, style]}>
      <Dot index={0} position={position} style={dot} />
      <Dot index={1} position={position} style={dot} />
      <Dot index={2} position={position} style={dot} />
    </View>
  );
}

function Dot({ index, position, style }: { index: number; position: SharedValue<number>; style: ViewProps["style"] }) {
  const pulse = useAnimatedStyle(() => {
    const closeness = Math.max(0, 1 - Math.abs(position.get() - index));
    return { opacity: 0.2 + 0.8 * closeness, transform: [{ scale: 0.67 + 0.33 * closeness }] };
  });
  return <Animated.View style={[styles.dot, style, pulse]} />;
}

/** Covers its parent while that loads. */
export function GeneralLoading({ style, ...props }: ViewProps) {
  const { overlay } = useOverlayStyles();
  const theme = useTheme();
  return (
    <View {...props} style={[overlay, style]}>
      <AnimatedLoader mode={theme.name === "dark" ? "light" : "dark"} />
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  dot: { borderRadius: 3, marginHorizontal: 3 },
});

const useOverlayStyles = createStyles((theme) => ({
  overlay: {
    position: "absolute",
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.grey1,
    opacity: 0.9,
  },
}));
