import type { ReactElement, Ref } from "react";
import { vs } from "@/design/scale";
import type { ChatMessageRecord } from "./api";

export interface ChatScrollRef {
  scrollToEnd: (options: { animated: boolean }) => void;
}

export interface ChatScrollProps {
  ref: Ref<ChatScrollRef>;
  /** Oldest first. */
  messages: ChatMessageRecord[];
  renderMessage: (message: ChatMessageRecord) => ReactElement;
  header: ReactElement;
  footer: ReactElement | null;
  onNearEnd: (isNear: boolean) => void;
  onNearStart: () => void;
}

/** So close to the end, the view follows what comes in there. */
export const NEAR_END = vs(100);
/** So close to the start, as a part of the view's height, older messages are asked for. */
export const NEAR_START = 0.2;
