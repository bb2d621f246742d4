import { IS_DESKTOP } from "@/core/platform";

/**
 * On a desktop the app is a column as wide as a phone. A mouse wheel turned beside it scrolls what lies at the same height
 * in the column. The root calls it once.
 */
export function followWheelBeside() {
  if (!IS_DESKTOP) return;
  window.addEventListener(
    "wheel",
    ({ clientX, clientY, deltaY, deltaMode, ctrlKey }) => {
      // That makes the page larger or smaller.
      if (ctrlKey) return;
      const { left, right } = document.getElementById("root")!.getBoundingClientRect();
      if (clientX >= left && clientX < right) return;
      let element = document.elementFromPoint((left + right) / 2, clientY);
      while (element && !scrolls(element)) element = element.parentElement;
      element?.scrollBy({ top: deltaMode === WheelEvent.DOM_DELTA_LINE ? deltaY * LINE : deltaY });
    },
    { passive: true },
  );
}

const LINE = 40;

export const scrolls = (element: Element) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);
