import { usePathname, useSegments } from "expo-router";
import { useEffect, useRef } from "react";
import { shutPressGate } from "./press-gate";

/** Within this time an impatient finger taps again. */
const REST_MS = 550;

let end: ReturnType<typeof setTimeout> | undefined;

/**
 * Lets no second tap through for a moment. To be called when something else appears under the finger: an impatient one
 * would press a button that nobody has read.
 */
export function restPresses() {
  shutPressGate(true);
  clearTimeout(end);
  // The time counts from when the page is drawn, however long that takes.
  requestAnimationFrame(() => {
    clearTimeout(end);
    end = setTimeout(() => shutPressGate(false), REST_MS);
  });
}

/** Rests after each change of the page; the root mounts it once. A tab answers at once, for the bar stays in its place. */
export function usePressRest() {
  const path = usePathname();
  const page = (useSegments() as string[]).includes("(tabs)") ? "(tabs)" : path;
  const shown = useRef(page);
  useEffect(() => {
    if (shown.current !== page) restPresses();
    shown.current = page;
  }, [page]);
}
