import { createContext, useContext } from "react";
import { ScrollView, StyleSheet, type ScrollViewProps } from "react-native";
import { useMouseDragScroll } from "./mouse-drag-scroll";

const DidDragContext = createContext<(() => boolean) | undefined>(undefined);

/** Tells a tile of a `HorizontalScrollView` whether the press that it gets ended a drag; such a press means nothing. */
export function useHorizontalScrollDidDrag() {
  return useContext(DidDragContext);
}

/** A strip of cards or chips that fingers and the mouse can drag. */
export function HorizontalScrollView({ style, ...props }: ScrollViewProps) {
  const { scrollRef, didDrag } = useMouseDragScroll();
  return (
    <DidDragContext value={didDrag}>
      <ScrollView
        ref={scrollRef}
        horizontal
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={false}
        nestedScrollEnabled
        directionalLockEnabled
        overScrollMode="never"
        keyboardShouldPersistTaps="handled"
        {...props}
        style={[styles.strip, style]}
      />
    </DidDragContext>
  );
}

const styles = StyleSheet.create({ strip: { flexGrow: 0 } });
