import { LinearGradient } from "expo-linear-gradient";
import { memo, useEffect, type ReactNode } from "react";
import { StyleSheet, View, type ColorValue } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from "react-native-reanimated";
import { ThemeProvider } from "@/design/styles";
import { Path, Svg } from "@/icons/svg";
import { AnimatedLoader } from "./Loaders";

/** The header's colours are the same in every theme. */
export const DEFAULT_BACKGROUND_COLOR = "#8C0E1C";
export const GOLD_BACKGROUND_COLOR = "#ef7f04";
export const DEFAULT_SILVER_BACKGROUND_COLOR = "#33829E";
export const SILVER_BACKGROUND_COLOR = "#22445D";
export const FUNDS_BACKGROUND_COLOR = "#FF6128";

/** How far the waves reach down behind the upper edge of a low sheet. */
const HEADER_BACKGROUND_OVERLAP = 40;

type GradientColors = readonly [ColorValue, ColorValue];

type ScreenSheetHeaderProps = {
  /** From left to right. */
  colors: GradientColors;
  /** The height of the whole header, as seen above a low sheet. */
  height: number;
  waveFillColor?: string;
  isLoading?: boolean;
  /** A gradient that stands still. */
  disableAnimation?: boolean;
  children?: ReactNode;
} & (
  | { disableBackground: true; animatedIndex?: undefined }
  | { disableBackground?: false; animatedIndex: SharedValue<number> }
);

/** The coloured header behind the sheet of a balance screen. */
export const ScreenSheetHeader = memo(function ScreenSheetHeader({
  colors,
  animatedIndex,
  height,
  waveFillColor = DEFAULT_BACKGROUND_COLOR,
  isLoading = false,
  disableAnimation = false,
  children,
}: ScreenSheetHeaderProps) {
  return (
    <ThemeProvider name="light">
      <View style={styles.header}>
        {disableAnimation ? (
          <Gradient colors={colors} />
        ) : (
          <AnimatedGradientBackground colors={colors} animatedColors={[colors[1], colors[0]]} duration={2000} />
        )}
        {animatedIndex ? (
          <HeaderBackground
            height={height + HEADER_BACKGROUND_OVERLAP}
            animatedIndex={animatedIndex}
            waveFillColor={waveFillColor}
          />
        ) : null}
        <View style={styles.content}>{children}</View>
        {isLoading ? (
          <View style={[styles.loader, { top: height / 2 }]}>
            <AnimatedLoader />
          </View>
        ) : null}
      </View>
    </ThemeProvider>
  );
});

function Gradient({ colors }: { colors: GradientColors }) {
  return (
    <LinearGradient colors={colors} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} style={StyleSheet.absoluteFill} />
  );
}

interface AnimatedGradientBackgroundProps {
  colors: GradientColors;
  /** Fades in over `colors` and out again, each in `duration`. */
  animatedColors: GradientColors;
  duration?: number;
}

function AnimatedGradientBackground({ colors, animatedColors, duration = 4000 }: AnimatedGradientBackgroundProps) {
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.set(withRepeat(withTiming(1, { duration, easing: Easing.linear }), -1, true));
    return () => cancelAnimation(opacity);
  }, [opacity, duration]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <View style={StyleSheet.absoluteFill}>
      <Gradient colors={colors} />
      <Animated.View style={[StyleSheet.absoluteFill, fade]}>
        <Gradient colors={animatedColors} />
      </Animated.View>
    </View>
  );
}

interface HeaderBackgroundProps {
  height: number;
  animatedIndex: SharedValue<number>;
  waveFillColor: string;
}

/** Two translucent waves, which swell as the sheet goes down. */
function HeaderBackground({ height, animatedIndex, waveFillColor }: HeaderBackgroundProps) {
  const swell = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(animatedIndex.get(), [-1, 0, 1, 2], [6, 1.8, 1, 2]) }],
  }));
  return (
    <Animated.View style={[{ height, overflow: "hidden" }, swell]}>
      <Svg
        width="100%"
        height="100%"
        viewBox="0 0 375 214"
        preserveAspectRatio="xMidYMid slice"
        style={StyleSheet.absoluteFill}
      >
        <Path d="M0 150C70 120 140 52 232 46c70-4 118 26 155 48v120H0Z" fill="white" fillOpacity={0.1} />
        <Path d="M0 92C38 66 84 52 132 62c96 20 150 118 243 152H0Z" fill={waveFillColor} fillOpacity={0.1} />
      </Svg>
    </Animated.View>
  );
}

/** Properties for the two layers of a header's content: the whole one over a low sheet, one line over a raised one. */
export function useSheetHeaderLayers(animatedIndex: SharedValue<number>, sheetIndex: number) {
  const expanded = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.get(), [0, 1], [1, 0], Extrapolation.CLAMP),
  }));
  const collapsed = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.get(), [0, 1], [0, 1], Extrapolation.CLAMP),
  }));
  const isRaised = sheetIndex === 1;
  return {
    expandedLayerProps: { style: expanded, ...touches(!isRaised) },
    collapsedLayerProps: { style: [styles.line, collapsed], ...touches(isRaised) },
  };
}

export type SheetHeaderLayers = ReturnType<typeof useSheetHeaderLayers>;

/** What has faded out is out of reach, for the keyboard and screen readers too. Only browsers know `inert`. */
const touches = (on: boolean) => ({
  pointerEvents: on ? ("auto" as const) : ("none" as const),
  "aria-hidden": !on,
  inert: !on,
});

const styles = StyleSheet.create({
  line: { width: "100%" },
  // The waves are wider than the screen, and would make a browser's page so.
  header: { flex: 1, height: "100%", overflow: "hidden" },
  content: { position: "absolute", top: 0, width: "100%", alignItems: "center", justifyContent: "space-between" },
  loader: { position: "absolute", left: "50%", right: "50%", zIndex: 1, alignItems: "center" },
});
