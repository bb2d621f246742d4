import { useEffect, useRef } from "react";
import type { ScrollView } from "react-native";

/** A mouse that moves no further has clicked. */
const LONGEST_CLICK_MOVE = 6;

/** Lets the mouse drag a horizontal scroll view. Touches scroll it by themselves. */
export function useMouseDragScroll() {
  const scrollRef = useRef<ScrollView>(null);
  const moved = useRef(false);

  useEffect(() => {
    const strip = scrollRef.current?.getScrollableNode() as HTMLElement | undefined;
    if (!strip) return;
    let start: { pageX: number; scrollLeft: number } | undefined;

    const begin = ({ pageX, pointerType }: PointerEvent) => {
      if (pointerType !== "mouse") return;
      start = { pageX, scrollLeft: strip.scrollLeft };
      moved.current = false;
      strip.style.cursor = "grabbing";
      strip.style.userSelect = "none";
    };
    const drag = ({ pageX }: PointerEvent) => {
      if (!start) return;
      const distance = pageX - start.pageX;
      if (Math.abs(distance) > LONGEST_CLICK_MOVE) moved.current = true;
      strip.scrollLeft = start.scrollLeft - distance;
    };
    const end = () => {
      if (!start) return;
      start = undefined;
      strip.style.cursor = "grab";
      strip.style.userSelect = "";
      if (!moved.current) return;
      window.addEventListener("click", swallow, true);
      // The click that ends a drag comes before the timer; a later one is the user's own.
      setTimeout(() => {
        window.removeEventListener("click", swallow, true);
        moved.current = false;
      });
    };

    strip.style.cursor = "grab";
    strip.addEventListener("pointerdown", begin);
    strip.addEventListener("dragstart", keepImageInPlace);
    window.addEventListener("pointermove", drag);
    window.addEventListener("pointerup", end);
    return () => {
      strip.removeEventListener("pointerdown", begin);
      strip.removeEventListener("dragstart", keepImageInPlace);
      window.removeEventListener("pointermove", drag);
      window.removeEventListener("pointerup", end);
    };
  }, []);

  /** Answers once for each drag. */
  const didDrag = () => {
    const dragged = moved.current;
    moved.current = false;
    return dragged;
  };
  return { scrollRef, didDrag };
}

const keepImageInPlace = (event: Event) => event.preventDefault();

function swallow(event: Event) {
  event.preventDefault();
  event.stopPropagation();
}
