import { getNavState } from "@/core/navigation-store";

/** What the start page hands to the chat that it opens. */
export interface ChatStartState {
  /** The first message, still to be sent. */
  message: string;
  /** The customer was typing, and may go on. */
  focusInput: boolean;
  /** What they have typed since; it waits in the chat's field. */
  draft: string;
}

/** Other screens hand over records of their own, and may have left one behind. */
export function getChatStartState(): ChatStartState | undefined {
  const state = getNavState<Partial<ChatStartState>>();
  const { message, focusInput, draft = "" } = state ?? {};
  return typeof message === "string" && message && typeof focusInput === "boolean"
    ? { message, focusInput, draft }
    : undefined;
}

/** What was written first stands above what came later. */
export const joinTexts = (...texts: string[]) => texts.filter(Boolean).join("\n");
