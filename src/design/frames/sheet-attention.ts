import { useLayoutEffect, type RefObject } from "react";
import type { View } from "react-native";
import { borrowFocus } from "./page-focus";

/**
 * In the browser, an open sheet has the focus. From the moment it is closed, while it still slides away, it takes
 * neither presses nor focus and no screen reader finds it; whatever opened it has the focus back.
 */
export function useAttention(panel: RefObject<View | null>, open: boolean) {
  useLayoutEffect(() => {
    const element = panel.current as unknown as HTMLElement | null;
    // The modal's outermost element. By itself it gives the focus back only once the sheet is out of sight.
    const layer = element?.closest<HTMLElement>("body > *");
    if (!element || !layer || !open) return;
    const giveBack = borrowFocus();
    layer.inert = false;
    layer.ariaHidden = null;
    if (!layer.contains(document.activeElement)) element.focus({ preventScroll: true });
    return () => {
      layer.inert = true;
      // Older browsers know no `inert`.
      layer.ariaHidden = "true";
      giveBack();
    };
  }, [panel, open]);
}
