import { isSameSpot, type Spot } from "./press-spot";

/** A style for the whole page: the pointer passes through its buttons, so that a finger can scroll but not press. */
const outOfReach = document.createElement("style");
outOfReach.textContent = "[tabindex]:not(input, textarea), a { pointer-events: none !important }";

let isShut = false;
let lastPress: Spot | undefined;
/**
 * Whether a press is dropped: the second one of an impatient finger or key, and while the gate is shut also a click
 * without a new pointer, as a screen reader makes it or a finger that was down before.
 */
let isPressVoid = false;
/** Whether the last key has typed or pressed something. Whoever moves on by a key has seen where they are. */
let hasPressedKey = false;
/** What the last finger came down on. If that still stands when the finger lifts, such as a tab, it is meant. */
let pressedOn: EventTarget | null = null;

/** While it is shut, nothing can be pressed where the last press was, nor without a pointer. */
export function shutPressGate(shut: boolean) {
  isShut = shut;
  isPressVoid = shut;
  if (!shut) outOfReach.remove();
}

function followPointer({ type, target, clientX, clientY }: PointerEvent) {
  const spot = { x: clientX, y: clientY };
  const isSecondTap = isShut && isSameSpot(spot, lastPress);
  if (isSecondTap) document.head.append(outOfReach);
  else outOfReach.remove();
  if (type !== "pointerdown") return;
  isPressVoid = isSecondTap;
  pressedOn = isSecondTap ? null : target;
  if (!isSecondTap) lastPress = spot;
}

function swallowVoid(event: MouseEvent | KeyboardEvent) {
  const isVoid = event instanceof KeyboardEvent ? isVoidKey(event) : isPressVoid && event.target !== pressedOn;
  if (!isVoid || !event.isTrusted) return;
  event.preventDefault();
  event.stopImmediatePropagation();
}

/** A key that stays down presses once. The second press of an impatient one meets what a new page has put the focus on. */
function isVoidKey({ key, repeat, target }: KeyboardEvent) {
  const isPress = key === "Enter" || key === " ";
  const isSecondPress = isShut && isPress && hasPressedKey && !(target instanceof HTMLInputElement);
  hasPressedKey = key !== "Tab" && !key.startsWith("Arrow");
  const isVoid = !(target instanceof HTMLTextAreaElement) && (isSecondPress || (repeat && key === "Enter"));
  if (!isVoid) isPressVoid = false;
  return isVoid;
}

window.addEventListener("pointermove", followPointer, true);
window.addEventListener("pointerdown", followPointer, true);
window.addEventListener("click", swallowVoid, true);
window.addEventListener("keydown", swallowVoid, true);
