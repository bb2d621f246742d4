import { arePressesResting, forgetPress, isSecondPress, notePress } from "./press-rest";

const CONTROL = 'a, button, [role="radio"], [role="checkbox"], [role="switch"], [role="tab"], [role="option"]';
const controlOf = (target: EventTarget | null) => (target as Element | null)?.closest?.(CONTROL) ?? target;

/** The finger, or the mouse, that came down last and hasn't pressed yet. */
let pointer: { spot: { x: number; y: number }; control: EventTarget | null; isSecond: boolean } | undefined;

function comeDown({ target, clientX: x, clientY: y }: PointerEvent) {
  pointer = { spot: { x, y }, control: controlOf(target), isSecond: isSecondPress({ x, y }) };
}

function press(event: MouseEvent) {
  if (!event.isTrusted || !pointer) return;
  const { spot, control, isSecond } = pointer;
  pointer = undefined;
  // A finger that was down before may lift over something new.
  if (isSecond || (arePressesResting() && controlOf(event.target) !== control)) return swallow(event);
  notePress(spot, () => controlOf(document.elementFromPoint(spot.x, spot.y)) === control);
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
outOfReach.textContent = `:is(${CONTROL}) { pointer-events: none !important }`;
let mouse: { x: number; y: number } | undefined;

function hover({ pointerType, clientX: x, clientY: y }: PointerEvent) {
  mouse = pointerType === "mouse" ? { x, y } : undefined;
  keepOutOfReach();
}

function keepOutOfReach() {
  if (!mouse || !isSecondPress(mouse)) return outOfReach.remove();
  if (!outOfReach.isConnected) document.head.append(outOfReach);
  requestAnimationFrame(keepOutOfReach);
}

window.addEventListener("pointerdown", comeDown, true);
window.addEventListener("pointermove", hover, true);
window.addEventListener("click", press, true);
window.addEventListener("keydown", pressKey, true);
