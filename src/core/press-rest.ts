/**
 * An impatient finger taps twice, and would press unread what has meanwhile come to lie under it. So where the last press
 * was, nothing else takes one before it has stood there for a moment; any other spot does. All presses ask here, by
 * `press-gate.ts` on phones and `press-gate.web.ts` in browsers.
 */

/** Within this time an impatient finger taps again. */
const REST_MS = 550;
/** Whoever has waited longer taps to press what they see, not once more. */
const PATIENCE_MS = 10_000;
const FINGER = 48;

/** Where a finger comes down; keys and screen readers press without one. */
type Spot = { x: number; y: number } | undefined;

interface Press {
  spot: Spot;
  /** When it was, or last had an effect. */
  at: number;
  isStillThere: () => boolean;
  /** Sees what can be pressed now. */
  look?: () => Sight;
  /** What could be pressed a moment ago already. */
  known?: Sight;
}
type Sight = Pick<WeakSet<object>, "has">;

let last: Press | undefined;
let isResting = false;
let end: ReturnType<typeof setTimeout> | undefined;
let frame = 0;

/** Something new shows, perhaps where the last press was. */
export function restPresses() {
  const press = last;
  if (!press || Date.now() - press.at > PATIENCE_MS) return;
  isResting = true;
  clearTimeout(end);
  cancelAnimationFrame(frame);
  // The time counts from when it is drawn, however long that takes.
  frame = requestAnimationFrame(() => {
    const sight = press.look?.();
    end = setTimeout(() => (isResting = false), REST_MS);
    setTimeout(() => (press.known = sight), REST_MS);
  });
}

/** The last press has had its effect: what takes its place is something else, even if it is the same button. */
export function endPress() {
  if (last) last = { ...last, at: Date.now(), isStillThere: () => false, known: undefined };
  restPresses();
}

/** Remembers a press. Its effect may show at once, as when a row is deleted and the next one lies in its place. */
export function notePress(spot: Spot, isStillThere = () => true, look?: () => Sight) {
  last = { spot, at: Date.now(), isStillThere, look };
  restPresses();
}

/** Whoever types, scrolls, or moves the focus doesn't press a second time in the same place. */
export function forgetPress() {
  last = undefined;
}

/** Whether that would press where the last press was, but something else, which is new there. */
export const isSecondPress = (spot: Spot, pressable?: object | null) =>
  isResting &&
  last !== undefined &&
  isSameSpot(spot, last.spot) &&
  !last.isStillThere() &&
  !(pressable && last.known?.has(pressable));

const isSameSpot = (one: Spot, other: Spot) =>
  one && other ? Math.hypot(one.x - other.x, one.y - other.y) < FINGER : one === other;
