import { useEffect } from "react";
import type { ViewProps } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from "react-native-reanimated";

const timing = { duration: 600, easing: Easing.inOut(Easing.ease) };

/** The bright dot travels from the first to the last and back. */
export function LoaderDots({ style }: { style: ViewProps["style"] }) {
  const position = useSharedValue(0);
  useEffect(() => {
    position.set(withRepeat(withTiming(2, timing), -1, true));
    return () => cancelAnimation(position);
  }, [position]);
  return [0, 1, 2].map((index) => <Dot key={index} index={index} position={position} style={style} />);
}

function Dot({ index, position, style }: { index: number; position: SharedValue<number>; style: ViewProps["style"] }) {
  const pulse = useAnimatedStyle(() => {
    const closeness = Math.max(0, 1 - Math.abs(position.get() - index));
    return { opacity: 0.2 + 0.8 * closeness, transform: [{ scale: 0.67 + 0.33 * closeness }] };
  });
  return <Animated.View style={[style, pulse]} />;
}
