/** What was pasted, while the change that it caused is handled. */
export function pastedText(): string | null {
  const event = window.event;
  return event instanceof InputEvent && event.inputType === "insertFromPaste" ? event.data : null;
}
