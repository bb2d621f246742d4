import Animated, { interpolate, interpolateColor, type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import { vs } from "@/design/scale";

/** Whole points, or a small screen would draw ovals. */
const DOT = Math.round(vs(6));
const ACTIVE_DOT = vs(16);

interface PageDotProps {
  index: number;
  count: number;
  /** How many pages the carousel has moved: round after round, in both directions. */
  progress: SharedValue<number>;
  color: string;
  activeColor: string;
}

/** Stands for one page of a carousel, and grows while that page is in view. */
export function PageDot({ index, count, progress, color, activeColor }: PageDotProps) {
  const look = useAnimatedStyle(() => {
    const steps = Math.abs((((progress.get() % count) + count) % count) - index);
    // The last page is also the neighbour of the first.
    const distance = Math.min(1, steps, count - steps);
    return {
      width: interpolate(distance, [0, 1], [ACTIVE_DOT, DOT]),
      backgroundColor: interpolateColor(distance, [0, 1], [activeColor, color]),
    };
  });
  return <Animated.View style={[{ height: DOT, borderRadius: DOT }, look]} />;
}
