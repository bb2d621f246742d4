/**
 * An impatient finger taps twice, and would press unread what has meanwhile come to lie under it. So where the last press
 * was, nothing else takes one for a moment after something new has shown; any other spot does. All presses ask here, by
 * `press-gate.ts` on phones and `press-gate.web.ts` in browsers.
 */

/** Within this time an impatient finger taps again. */
const REST_MS = 550;
const FINGER = 48;

/** Where a finger comes down; keys and screen readers press without one. */
type Spot = { x: number; y: number } | undefined;

let last: { spot: Spot; isStillThere: () => boolean } | undefined;
let isResting = false;
let end: ReturnType<typeof setTimeout> | undefined;

/** Something new shows, perhaps where the last press was. */
export function restPresses() {
  isResting = true;
  clearTimeout(end);
  // The time counts from when it is drawn, however long that takes.
  requestAnimationFrame(() => {
    clearTimeout(end);
    end = setTimeout(() => (isResting = false), REST_MS);
  });
}

/** The last press has had its effect: what takes its place is something else, even if it is the same button. */
export function endPress() {
  if (last) last.isStillThere = () => false;
  restPresses();
}

/** Remembers a press. Its effect may show at once, as when a row is deleted and the next one lies in its place. */
export function notePress(spot: Spot, isStillThere = () => true) {
  last = { spot, isStillThere };
  restPresses();
}

/** Whoever types, scrolls, or moves the focus doesn't press a second time in the same place. */
export function forgetPress() {
  last = undefined;
}

/** Whether that would press where the last press was, but something else. */
export const isSecondPress = (spot: Spot) =>
  isResting && last !== undefined && isSameSpot(spot, last.spot) && !last.isStillThere();

const isSameSpot = (one: Spot, other: Spot) =>
  one && other ? Math.hypot(one.x - other.x, one.y - other.y) < FINGER : one === other;
