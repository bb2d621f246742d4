import { searchPattern } from "@/core/format/search";
import type { ChatRecord } from "./api";
import { chatGroupTitle, parseChatTime } from "./chat-time";
import { chatTitle } from "./queries";

export type HistoryItem =
  { kind: "heading"; key: string; title: string } | { kind: "chat"; key: string; chat: ChatRecord; time: string };

/** The chats that a search finds, newest first, under the headings of their days. */
export function historyItems(chats: ChatRecord[], search: string, now: number): HistoryItem[] {
  const wanted = searchPattern(search);
  const found = new Map<string, { chat: ChatRecord; time: string; moment: number }>();
  for (const chat of chats) {
    if (found.has(chat.id)) continue;
    const time = chat.modifiedAt || chat.createdAt || "";
    found.set(chat.id, { chat, time, moment: parseChatTime(time, now) ?? 0 });
  }
  const sorted = [...found.values()]
    .filter(({ chat }) => wanted.test(chatTitle(chat)))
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
