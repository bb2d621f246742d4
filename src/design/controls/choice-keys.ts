import { IS_WEB } from "@/core/platform";

const CHOICES = '[role="radio"], [role="tab"]';
const GROUPS = '[role="radiogroup"], [role="tablist"]';
const PRESSED_BY_SPACE = `${CHOICES}, [role="checkbox"], [role="switch"], [role="option"], [role="combobox"]`;

/**
 * What a browser does for its own controls but not for drawn ones: the space bar presses them, and a group of choices is
 * one stop for the tab key, within which the arrow keys move. The root calls it once.
 */
export function followChoiceKeys() {
  if (!IS_WEB) return;
  document.addEventListener("keydown", handleKey);
  document.addEventListener("focusin", enterAtChosen);
}

function handleKey(event: KeyboardEvent) {
  const target = event.target as HTMLElement;
  if (event.defaultPrevented || event.altKey || event.ctrlKey || event.metaKey) return;
  if (event.key === " " && target.matches(PRESSED_BY_SPACE)) {
    event.preventDefault();
    return target.click();
  }
  const choices = choicesAround(target);
  if (event.key === "Tab") return passBy(choices.filter((choice) => choice !== target));
  const step = stepOf(event.key, target);
  if (!step || choices.length < 2) return;
  event.preventDefault();
  const next = choices[(choices.indexOf(target) + step + choices.length) % choices.length];
  next?.focus();
  // Another tab may take long to load: it opens when it is pressed.
  if (next?.matches('[role="radio"]')) next.click();
}

/** The choices among which this one stands; none for everything else. */
function choicesAround(choice: HTMLElement) {
  const group = choice.matches(CHOICES) ? choice.closest(GROUPS) : null;
  return Array.from(group?.querySelectorAll<HTMLElement>(CHOICES) ?? []).filter(({ tabIndex }) => tabIndex === 0);
}

function stepOf(key: string, choice: HTMLElement) {
  const left = getComputedStyle(choice).direction === "rtl" ? 1 : -1;
  return { ArrowDown: 1, ArrowUp: -1, ArrowLeft: left, ArrowRight: -left }[key];
}

/** For as long as the browser looks where the focus goes next. */
function passBy(choices: HTMLElement[]) {
  choices.forEach((choice) => (choice.tabIndex = -1));
  setTimeout(() => choices.forEach((choice) => (choice.tabIndex = 0)));
}

/** Whoever comes to a group by the tab key stands at the choice that holds. */
function enterAtChosen({ target, relatedTarget }: FocusEvent) {
  const choice = target as HTMLElement;
  if (!choice.matches(":focus-visible")) return;
  const choices = choicesAround(choice);
  if (choices.includes(relatedTarget as HTMLElement)) return;
  choices.find((each) => each.matches('[aria-checked="true"], [aria-selected="true"]'))?.focus();
}
