/** The phone reports no pastes. */
export const pastedText = (): string | null => null;
