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
/** Where the customer is, also while that can't have the focus. */
let place: HTMLElement | undefined;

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

/** For what will have the focus for a while, such as a sheet: what this returns gives it back. */
export function borrowFocus() {
  const owner = place;
  return () => recoverFocus(owner);
}

/** For what could not be used for a while, or shows something else: whoever was there goes on where they were. */
export function recoverFocus(at = place) {
  if (!isFocusLost()) return;
  // A field that is loaded anew brings its button back.
  if (at && !at.isConnected && lastPress?.element === at) return void returnBy(lastPress);
  // On a phone the keyboard would come up again.
  const isTextBox = at?.matches("input, textarea") && !IS_DESKTOP;
  focus(at && canBeSeen(at) && !isTextBox ? at : (titleOfSheet() ?? title));
}

/** The sheet itself, when it shows no title; nothing without an open sheet. */
function titleOfSheet() {
  const sheet = Array.from(document.querySelectorAll('[role="dialog"]')).filter(canBeSeen).at(-1);
  const heading = sheet?.querySelector<HTMLElement>("h2");
  if (heading) heading.tabIndex = -1;
  return heading ?? sheet?.querySelector<HTMLElement>('[tabindex="-1"]');
}

/** Gives the focus back to what had it when it went out of use, as a button does while its call runs. */
function awaitUse() {
  let wasOut = false;
  const observer = new MutationObserver(() => {
    const isOut = Boolean(place?.isConnected && place.matches(":disabled"));
    if (isOut === wasOut) return;
    wasOut = isOut;
    watch();
    if (!isOut) recoverFocus();
  });
  /** It may also be gone for good; to look for that at all times would make a long list stutter. */
  const watch = () =>
    observer.observe(document.body, { subtree: true, childList: wasOut, attributeFilter: ["disabled"] });
  watch();
}

/**
 * Whoever has typed on a phone counts as a keyboard user for its browser, which then frames what gets the focus here. So
 * the document itself says who uses fingers; only the tab key, which phones don't have, shows where one is.
 */
function followFingers() {
  const say = (areFingers: boolean) => document.documentElement.toggleAttribute("data-fingers", areFingers);
  document.addEventListener("pointerdown", ({ pointerType }) => say(pointerType === "touch"), true);
  document.addEventListener("keydown", ({ key }) => key === "Tab" && say(false), true);
}

function follow() {
  awaitUse();
  followFingers();
  document.addEventListener("focusin", ({ target }) => (place = target as HTMLElement));
  document.addEventListener(
    "click",
    ({ target }) => {
      const element = (target as Element).closest<HTMLElement>(PRESSABLE) ?? undefined;
      // Safari gives a pressed button no focus; and who presses beside everything has left the field that had it.
      if (isFocusLost()) place = element;
      // A sheet is gone when the customer comes back; what opened it still stands there.
      if (element && !element.closest('[role="dialog"]')) lastPress = { element, name: nameOf(element) };
    },
    true,
  );
}

/** Back where the customer left the page. A list that is loaded anew shows its old rows for a moment, then none. */
function returnBy(wayOut: WayOut) {
  let given: HTMLElement | undefined;
  const look = () => {
    // The customer has gone on.
    if (given && given !== place) return stop();
    if (!isFocusLost() && given !== title) return;
    const row = canBeSeen(wayOut.element)
      ? wayOut.element
      : Array.from(document.querySelectorAll<HTMLElement>(PRESSABLE)).find(
          (element) => nameOf(element) === wayOut.name && canBeSeen(element),
        );
    given = row ?? title;
    focus(given);
  };
  const stop = () => {
    clearTimeout(timer);
    observer.disconnect();
  };
  const observer = new MutationObserver(look);
  observer.observe(document.body, { childList: true, subtree: true });
  // Whoever presses anything has gone on, too, perhaps to a page with a button of the same name. And to look after each
  // row that scrolls in would make a long list stutter.
  for (const press of ["pointerdown", "keydown", "click"]) {
    document.addEventListener(press, stop, { once: true, capture: true });
  }
  const timer = setTimeout(stop, BACK_WITHIN_MS);
  look();
  return stop;
}
