import { useRef } from "react";
import type { ScrollView } from "react-native";

/** Only a browser needs help to scroll a strip by dragging it. */
export function useMouseDragScroll() {
  const scrollRef = useRef<ScrollView>(null);
  return { scrollRef, didDrag: () => false };
}
