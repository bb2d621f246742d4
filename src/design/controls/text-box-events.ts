/** The phone reports no pastes, and keeps the caret by itself when a field's text is rewritten. */
export const pastedText = (): string | null => null;
export const keepCaret = () => {};
