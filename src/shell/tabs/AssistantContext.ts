import { createContext } from "react";

/** What the tab bar's header tells the assistant's screens. */
export const AssistantContext = createContext({
  /** The sheet with earlier chats is open. */
  historyOpen: false,
  /** Grows each time the user asks for a new chat. */
  newChatVersion: 0,
});
