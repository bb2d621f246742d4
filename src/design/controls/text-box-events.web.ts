const inputEvent = () => (window.event instanceof InputEvent ? window.event : undefined);

/** What was pasted, while the change that it caused is handled. */
export function pastedText(): string | null {
  const event = inputEvent();
  return event?.inputType === "insertFromPaste" ? event.data : null;
}

const SEPARATED_DIGITS = /^\p{Nd}\P{Nd}\p{Nd}$/u;

/**
 * Call it while a change is handled. Where the app then shows another text than was typed (Latin digits,
 * grouped ones), the browser would throw the caret to the end; it belongs before the text that followed it.
 */
export function keepCaret() {
  const box = document.activeElement;
  if (!(box instanceof HTMLInputElement || box instanceof HTMLTextAreaElement) || box.selectionEnd === null) return;
  const typed = box.value;
  const following = typed.length - box.selectionEnd;
  const deletesForward = /^delete.*Forward$/.test(inputEvent()?.inputType ?? "");
  queueMicrotask(() => {
    if (box.value === typed) return;
    const caret = Math.max(0, box.value.length - following);
    // A deleted separator comes back. Only the delete key may stand behind it: backspace would never pass it.
    const behindSeparator = SEPARATED_DIGITS.test(box.value.slice(Math.max(0, caret - 2), caret + 1));
    const place = behindSeparator && !deletesForward ? caret - 1 : caret;
    box.setSelectionRange(place, place);
  });
}
