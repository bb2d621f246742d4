import { useBottomSheet, type BottomSheetBackdropProps, type BottomSheetBackgroundProps } from "@gorhom/bottom-sheet";
import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from "react-native-reanimated";
import { useIsFrontSheet } from "@/core/place";
import { vs } from "@/design/scale";

// What a phone's sheet consists of besides its content. The library's own parts have English names for screen readers.

/**
 * Lies around a sheet and its backdrop. Only the sheet in front takes presses and is read out: not the one below it, nor
 * one that slides away.
 */
export const layerOf = (sheetId: string) =>
  function SheetLayer({ children }: { children?: ReactNode }) {
    const isInFront = useIsFrontSheet(sheetId);
    return (
      <View
        collapsable={false}
        aria-hidden={!isInFront}
        style={[StyleSheet.absoluteFill, { pointerEvents: isInFront ? "box-none" : "none" }]}
      >
        {children}
      </View>
    );
  };

export function Backdrop(props: BottomSheetBackdropProps) {
  const { forceClose } = useBottomSheet();
  return (
    <InertBackdrop {...props}>
      <Pressable aria-hidden onPress={() => forceClose()} style={StyleSheet.absoluteFill} />
    </InertBackdrop>
  );
}

export function InertBackdrop({ animatedIndex, style, children }: BottomSheetBackdropProps & { children?: ReactNode }) {
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.get(), [-1, 0], [0, 0.5], Extrapolation.CLAMP),
  }));
  return <Animated.View style={[style, styles.backdrop, fade]}>{children}</Animated.View>;
}

export const Background = ({ style, pointerEvents }: BottomSheetBackgroundProps) => (
  <View style={[style, { pointerEvents }]} />
);

export const Handle = () => <View style={styles.handle} />;

const styles = StyleSheet.create({
  backdrop: { backgroundColor: "black" },
  handle: { height: vs(8) },
});
