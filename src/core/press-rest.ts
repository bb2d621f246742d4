/**
 * An impatient finger taps twice, and would press unread what has meanwhile come to lie under it. So once something new
 * shows, the spot of the last press takes none for a moment; any other spot does. All presses ask here, by
 * `press-gate.ts` on phones and `press-gate.web.ts` in browsers, and what all screens pass through tells what is new:
 * where the customer stands (`place.ts`), a press that ends, a loader that gives way.
 */

/** Within this time an impatient finger taps again. */
const REST_MS = 550;
const FINGER = 48;

/** Where a finger comes down; keys and screen readers press without one. */
type Spot = { x: number; y: number } | undefined;

let isResting = false;
let end: ReturnType<typeof setTimeout> | undefined;
let last: { spot: Spot; at: number; isStillThere: () => boolean } | undefined;

/** To be called when something new shows. */
export function restPresses() {
  isResting = true;
  clearTimeout(end);
  // The time counts from when it is drawn, however long that takes.
  requestAnimationFrame(() => {
    clearTimeout(end);
    end = setTimeout(() => (isResting = false), REST_MS);
  });
}

export const arePressesResting = () => isResting;

/** Remembers a press, and how to find out whether what was pressed is still there. */
export function notePress(spot: Spot, isStillThere = () => true) {
  last = { spot, at: Date.now(), isStillThere };
}

/** Whoever scrolls, or moves the focus, doesn't press a second time in the same place. */
export function forgetPress() {
  last = undefined;
}

/** Whether that would press once more where the last press was, but something else. */
export function isSecondPress(spot: Spot) {
  if (!last || !isSameSpot(spot, last.spot)) return false;
  // What was pressed may go at once, as a row that is deleted does: the next one lies in its place.
  return isResting || (Date.now() - last.at < REST_MS && !last.isStillThere());
}

const isSameSpot = (one: Spot, other: Spot) =>
  one && other ? Math.hypot(one.x - other.x, one.y - other.y) < FINGER : one === other;
