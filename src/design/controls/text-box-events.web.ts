/** What was pasted, while the change that it caused is handled. */
export function pastedText(): string | null {
  const event = window.event;
  return event instanceof InputEvent && event.inputType === "insertFromPaste" ? event.data : null;
}

/**
 * Call it while a change is handled. Where the app then shows another text than was typed (Latin digits,
 * grouped ones), the browser would throw the caret to the end; it belongs before the text that followed it.
 */
export function keepCaret() {
  const box = document.activeElement;
  if (!(box instanceof HTMLInputElement) || box.selectionEnd === null) return;
  const typed = box.value;
  const following = typed.length - box.selectionEnd;
  queueMicrotask(() => {
    if (box.value === typed) return;
    const caret = Math.max(0, box.value.length - following);
    // A deleted separator comes back; behind it, the backspace key would never reach the digits before.
    const separator = /[٬,]/.test(box.value.charAt(caret - 1)) ? 1 : 0;
    box.setSelectionRange(caret - separator, caret - separator);
  });
}
