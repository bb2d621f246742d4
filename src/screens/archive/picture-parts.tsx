import type { ReactNode } from "react";
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from "react-native-reanimated";

/* A receipt differs between screen and picture. `headingOpacity` is 0 on the screen and 1 while the picture is taken. */

interface PartProps {
  headingOpacity?: SharedValue<number>;
  children: ReactNode;
}

/** Only on the picture; without `headingOpacity` everywhere. */
export function PictureOnly({ headingOpacity, children }: PartProps) {
  const style = useAnimatedStyle(() => {
    const opacity = headingOpacity?.get() ?? 1;
    return { opacity, maxHeight: interpolate(opacity, [0.01, 1], [0, 1000], "clamp") };
  });
  return (
    <Animated.View aria-hidden={Boolean(headingOpacity)} pointerEvents="none" style={[{ overflow: "hidden" }, style]}>
      {children}
    </Animated.View>
  );
}

/** Only on the screen, where it can be pressed. */
export function ScreenOnly({ headingOpacity, children }: PartProps) {
  const style = useAnimatedStyle(() => ({ display: (headingOpacity?.get() ?? 0) > 0.01 ? "none" : "flex" }));
  return <Animated.View style={style}>{children}</Animated.View>;
}
