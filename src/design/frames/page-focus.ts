import { IS_DESKTOP } from "@/core/platform";

/**
 * Where a browser's focus goes when what had it is gone: by itself it would fall back to the document, and a screen reader
 * would say nothing.
 */

/** The press that led away from a page, and the name by which it is found again when its list was loaded anew. */
export interface WayOut {
  element: HTMLElement;
  name: string | null;
}

const PRESSABLE = "button, a, [tabindex]:not(input, textarea)";
/** A list is back by then, on a slow line too. */
const BACK_WITHIN_MS = 10_000;

/** Of the page in front. */
let title: HTMLElement | undefined;
let lastPress: WayOut | undefined;
let lastFocused: HTMLElement | undefined;

const nameOf = (element: Element) => element.getAttribute("aria-label") ?? element.textContent;
const canBeSeen = (element: Element) =>
  element.getClientRects().length > 0 && !element.closest('[aria-hidden="true"], [inert]');
const focus = (element?: HTMLElement) => element?.focus({ preventScroll: true });

function isFocusLost() {
  const { activeElement, body } = document;
  return !activeElement || activeElement === body || !canBeSeen(activeElement);
}

/** For a page that comes to the front; with its `wayOut`, when it has been there before. */
export function enterPage(itsTitle: HTMLElement, wayOut?: WayOut) {
  const isFirst = !title;
  title = itsTitle;
  lastPress = undefined;
  // The browser itself tells of the first page.
  if (isFirst) return follow();
  if (!isFocusLost()) return;
  if (wayOut) return returnBy(wayOut);
  focus(title);
}

/** For a page that leaves the front. */
export const leavePage = () => lastPress;

/** For what could not be used for a while, or is closed: whoever was there goes on where they were. */
export function recoverFocus() {
  if (!isFocusLost()) return;
  // On a phone the keyboard would come up again.
  const isTextBox = lastFocused?.matches("input, textarea") && !IS_DESKTOP;
  focus(lastFocused && canBeSeen(lastFocused) && !isTextBox ? lastFocused : title);
}

function follow() {
  document.addEventListener("focusin", ({ target }) => (lastFocused = target as HTMLElement));
  document.addEventListener(
    "click",
    ({ target }) => {
      const element = (target as Element).closest<HTMLElement>(PRESSABLE);
      // A sheet is gone when the customer comes back; what opened it still stands there.
      if (element && !element.closest('[role="dialog"]')) lastPress = { element, name: nameOf(element) };
    },
    true,
  );
}

/** Back where the customer left the page. A list that is loaded anew shows its old rows for a moment, then none. */
function returnBy(wayOut: WayOut) {
  let place: HTMLElement | undefined;
  const look = () => {
    // The customer has gone on.
    if (place && lastFocused !== place) return stop();
    if (!isFocusLost() && place !== title) return;
    const row = canBeSeen(wayOut.element)
      ? wayOut.element
      : Array.from(document.querySelectorAll<HTMLElement>(PRESSABLE)).find(
          (element) => nameOf(element) === wayOut.name && canBeSeen(element),
        );
    place = row ?? title;
    focus(place);
  };
  const stop = () => {
    clearTimeout(timer);
    observer.disconnect();
  };
  const observer = new MutationObserver(look);
  observer.observe(document.body, { childList: true, subtree: true });
  const timer = setTimeout(stop, BACK_WITHIN_MS);
  look();
  return stop;
}
