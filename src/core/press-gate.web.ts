import { isSameSpot, type Spot } from "./press-spot";

/** A style for the whole page: the pointer passes through its buttons, so that a finger can scroll but not press. */
const outOfReach = document.createElement("style");
outOfReach.textContent = "[tabindex]:not(input, textarea), a { pointer-events: none !important }";

let isShut = false;
let lastPress: Spot | undefined;
/**
 * Whether a click is dropped: the second tap of an impatient finger, and while the gate is shut also a click without a
 * new pointer, as a screen reader makes it or a finger that was down before.
 */
let isPressVoid = false;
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
  // A key that goes down anew is as good as a new finger; the focus has moved on with the page.
  if (event instanceof KeyboardEvent && !event.repeat) isPressVoid = false;
  const isVoid =
    event instanceof KeyboardEvent
      ? isShut && event.repeat && event.key === "Enter"
      : isPressVoid && event.target !== pressedOn;
  if (!isVoid || !event.isTrusted) return;
  event.preventDefault();
  event.stopImmediatePropagation();
}

window.addEventListener("pointermove", followPointer, true);
window.addEventListener("pointerdown", followPointer, true);
window.addEventListener("click", swallowVoid, true);
window.addEventListener("keydown", swallowVoid, true);
