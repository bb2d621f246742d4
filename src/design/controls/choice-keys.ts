import { IS_WEB } from "@/core/platform";

const CHOICES = '[role="radio"], [role="tab"], [role="option"]';
const GROUPS = '[role="radiogroup"], [role="tablist"], [role="listbox"]';
const PRESSED_BY_SPACE = `${CHOICES}, [role="checkbox"], [role="switch"], [role="combobox"]`;

/**
 * What a browser does for its own controls but not for drawn ones: the space bar presses them, and a group of choices is
 * one stop for the tab key, within which the arrow keys move. The root calls it once.
 */
export function followChoiceKeys() {
  if (!IS_WEB) return;
  document.addEventListener("keydown", handleKey);
  // A text field keeps its keys to itself: this must come before it.
  document.addEventListener("keydown", leaveOneStopEach, true);
}

function handleKey(event: KeyboardEvent) {
  const target = event.target as HTMLElement;
  if (event.defaultPrevented || event.altKey || event.ctrlKey || event.metaKey) return;
  if (event.key === " " && target.matches(PRESSED_BY_SPACE)) {
    event.preventDefault();
    // A key that stays down presses once.
    if (!event.repeat) press(target);
    return;
  }
  const group = target.matches(CHOICES) && target.closest(GROUPS);
  const step = group && stepOf(event.key, target);
  if (!step) return;
  event.preventDefault();
  const choices = Array.from(group.querySelectorAll<HTMLElement>(CHOICES)).filter(
    (each) => each === target || isOffered(each),
  );
  const next = choices[(choices.indexOf(target) + step + choices.length) % choices.length];
  if (!next || next === target) return;
  next.focus();
  // Another tab may take long to load, and an option closes its list: they wait until they are pressed.
  if (next.matches('[role="radio"]')) press(next);
}

const isOffered = (choice: HTMLElement) => !choice.matches('[aria-disabled="true"]');

function stepOf(key: string, choice: HTMLElement) {
  const left = getComputedStyle(choice).direction === "rtl" ? 1 : -1;
  return { ArrowDown: 1, ArrowUp: -1, ArrowLeft: left, ArrowRight: -left }[key];
}

/** What is chosen may draw the whole group anew; then the focus goes on to the same choice there. */
function press(choice: HTMLElement) {
  choice.click();
  setTimeout(() => {
    if (choice.isConnected) return;
    const choices = Array.from(document.querySelectorAll<HTMLElement>(CHOICES));
    choices.find(({ textContent }) => textContent === choice.textContent)?.focus();
  });
}

/** For as long as the browser looks where the focus goes next, it finds of each group only the choice that holds. */
function leaveOneStopEach({ key, target }: KeyboardEvent) {
  if (key !== "Tab") return;
  const others = Array.from(document.querySelectorAll(GROUPS)).flatMap((group) => {
    const choices = Array.from(group.querySelectorAll<HTMLElement>(CHOICES)).filter(({ tabIndex }) => tabIndex === 0);
    const stop =
      choices.find((each) => each === target) ??
      choices.find((each) => each.matches('[aria-checked="true"], [aria-selected="true"]'));
    return stop ? choices.filter((each) => each !== stop) : [];
  });
  others.forEach((choice) => (choice.tabIndex = -1));
  // One that has gone out of use in the meantime stays so.
  setTimeout(() => others.filter(isOffered).forEach((choice) => (choice.tabIndex = 0)));
}
