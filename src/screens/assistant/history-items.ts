import type { ChatRecord } from "./api";
import { chatGroupTitle, parseChatTime } from "./chat-time";
import { chatTitle } from "./queries";
import { normalizeSearch } from "./search-folding";

export type HistoryItem =
  { kind: "heading"; key: string; title: string } | { kind: "chat"; key: string; chat: ChatRecord; time: string };

/** The chats that a search finds, newest first, under the headings of their days. `query` is normalised. */
export function historyItems(chats: ChatRecord[], query: string, now: number): HistoryItem[] {
  const found = new Map<string, { chat: ChatRecord; time: string; moment: number }>();
  for (const chat of chats) {
    if (found.has(chat.id)) continue;
    const time = chat.modifiedAt || chat.createdAt || "";
    found.set(chat.id, { chat, time, moment: parseChatTime(time, now) ?? 0 });
  }
  const sorted = [...found.values()]
    .filter(({ chat }) => normalizeSearch(chatTitle(chat)).includes(query))
    .sort((a, b) => b.moment - a.moment);

  let heading: string | undefined;
  return sorted.flatMap(({ chat, time }, at): HistoryItem[] => {
    const row: HistoryItem = { kind: "chat", key: chat.id, chat, time };
    const title = chatGroupTitle(time, now);
    if (title === heading) return [row];
    heading = title;
    // A heading may come again further down.
    return [{ kind: "heading", key: `group-${title}-${at}`, title }, row];
  });
}
