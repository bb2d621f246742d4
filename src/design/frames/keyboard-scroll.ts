import { scrolls } from "./wheel-beside";

const STOPS = 'button, a, input, textarea, [tabindex="0"]';

/** In a browser the keyboard scrolls a list by what it can reach in it. One without a button has to be reached itself. */
export function letKeyboardScroll(list: HTMLElement) {
  if (scrolls(list) && !list.querySelector(STOPS)) list.tabIndex = 0;
  else list.removeAttribute("tabindex");
}
