import { forgetPress, isSecondPress, notePress } from "./press-rest";

const PRESSABLES = ["a", "button", "[tabindex]"];
const PRESSABLE = PRESSABLES.join(", ");
const READY = PRESSABLES.map((selector) => `${selector}:not([aria-disabled=true])`).join(", ");
const pressableOf = (target: EventTarget | null) => (target instanceof Element ? target.closest(PRESSABLE) : null);
const pressableAt = ({ x, y }: { x: number; y: number }) => pressableOf(document.elementFromPoint(x, y));

/** A button that is disabled can't be pressed yet: it will be as new as one that has just been drawn. */
const look = () => new WeakSet(Array.from(document.querySelectorAll(READY)));

/** The finger, or the mouse, that came down last and hasn't pressed yet. */
let pointer: { spot: { x: number; y: number }; pressable: Element | null; isSecond: boolean } | undefined;

function comeDown(event: PointerEvent) {
  const { target, clientX: x, clientY: y } = event;
  hover(event);
  const pressable = pressableOf(target);
  pointer = { spot: { x, y }, pressable, isSecond: isSecondPress({ x, y }, pressable) };
}

/** A second tap takes the focus from nothing, such as the field for a code that a new page begins with. */
function leaveFocus(event: MouseEvent) {
  if (pointer?.isSecond) event.preventDefault();
}

function press(event: MouseEvent) {
  // Screen readers click without coming down, also after a pointer has that pressed nothing.
  if (!event.isTrusted || !pointer || event.detail === 0) return;
  const { spot, pressable, isSecond } = pointer;
  pointer = undefined;
  // A finger may lift over something else than it came down on, when that has just appeared.
  if (isSecond || pressableOf(event.target) !== pressable) return swallow(event);
  notePress(spot, () => pressableAt(spot) === pressable, look);
}

/** The finger scrolls, and presses nothing. A screen reader's next press has none, and mustn't be taken for this one's. */
function cancel() {
  pointer = undefined;
  forgetPress();
}

/** What a new page has put the focus on meets the second press of an impatient key. One that stays down presses once. */
function pressKey(event: KeyboardEvent) {
  const { key, repeat, target, isTrusted } = event;
  pointer = undefined;
  const isPress = key === "Enter" || key === " ";
  const isSecond = isPress && !(target instanceof HTMLInputElement) && isSecondPress(undefined);
  // Whoever moves on by a key has seen where they are.
  if (key === "Tab" || key.startsWith("Arrow")) forgetPress();
  else notePress(undefined);
  const isVoid = isSecond || (repeat && key === "Enter");
  if (isVoid && isTrusted && !(target instanceof HTMLTextAreaElement)) swallow(event);
}

function swallow(event: Event) {
  event.preventDefault();
  event.stopImmediatePropagation();
}

/** A style for the whole page: the mouse, where it still lies after a press, finds no button under it. */
const outOfReach = document.createElement("style");
outOfReach.textContent = `:is(${PRESSABLE}):not(:has(${PRESSABLE})) { pointer-events: none !important }`;
const LOOK_AGAIN_MS = 100;
let mouse: { x: number; y: number } | undefined;
let nextLook: ReturnType<typeof setTimeout> | undefined;

function hover({ pointerType, clientX: x, clientY: y }: PointerEvent) {
  mouse = pointerType === "mouse" ? { x, y } : undefined;
  if (!outOfReach.isConnected || !mouse || !isSecondPress(mouse)) keepOutOfReach();
}

function keepOutOfReach() {
  clearTimeout(nextLook);
  // What is out of reach can't be found either. The browser styles the whole page anew for this, so not at each frame.
  outOfReach.remove();
  if (!mouse || !isSecondPress(mouse, pressableAt(mouse))) return;
  document.head.append(outOfReach);
  nextLook = setTimeout(keepOutOfReach, LOOK_AGAIN_MS);
}

window.addEventListener("pointerdown", comeDown, true);
window.addEventListener("pointercancel", cancel, true);
window.addEventListener("pointermove", hover, true);
window.addEventListener("mousedown", leaveFocus, true);
window.addEventListener("click", press, true);
window.addEventListener("keydown", pressKey, true);
