import { StyleSheet, View, type ViewProps, type ViewStyle } from "react-native";

const bright = { opacity: 1, transform: "scale(1)" };
const dim = { opacity: 0.2, transform: "scale(0.67)" };

function pulse(start: object, middle: object, end: object) {
  return {
    animationKeyframes: { "0%": start, "50%": middle, "100%": end },
    animationDuration: "600ms",
    animationDirection: "alternate",
    animationIterationCount: "infinite",
  } as ViewStyle;
}

const pulses = StyleSheet.create({
  first: pulse(bright, dim, dim),
  middle: pulse(dim, bright, dim),
  last: pulse(dim, dim, bright),
});

/** The browser animates these by itself, so the first page needs no library for it. */
export function LoaderDots({ style }: { style: ViewProps["style"] }) {
  return Object.entries(pulses).map(([name, animation]) => <View key={name} style={[style, animation]} />);
}
