import { vs } from "@/design/scale";

/** Lets an `Animated.View` rise into its place when it first shows. */
export const entering = {
  animationName: { from: { opacity: 0, transform: [{ translateY: vs(8) }] } },
  animationDuration: 200,
} as const;
