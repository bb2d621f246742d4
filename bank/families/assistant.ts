/*
 * Keeps each customer's chats in memory and answers their messages. All routes that work on one
 * chat look it up among the customer's own, and sending a message stores the question, works out
 * the answer and stores that too. A closed chat can still be read but takes no more messages.
 */
import type * as api from "@/screens/assistant/api";
import { answer } from "../assistant";
import type { Bank } from "../bank";
import { openChat, seedChats, write, type Chat } from "../chats";
import type { Customer } from "../customers";
import { pageOf, Refusal, type Router } from "../http";

const ASSISTANT = "/gw/v1/assistant";
const TITLE_LENGTH = 40;

/** The assistant answers from the customer's own accounts, and keeps every chat. */
export function assistant(router: Router, bank: Bank) {
  const chats = seedChats(bank);

  // The latest activity comes first, with createdAt standing in where nothing has modified the
  // chat. Times are compared as text, which is right only while they share one format that sorts
  // by time. Sorting a copy leaves the stored list alone.
  const chatsOf = ({ userId }: Customer): Chat[] =>
    (chats.get(userId) ?? []).toSorted((a, b) =>
      (b.modifiedAt ?? b.createdAt).localeCompare(a.modifiedAt ?? a.createdAt),
    );

  // Returns the stored chat itself and not a copy; sending and closing rely on that when they
  // change it.
  const find = (customer: Customer, id: string | undefined): Chat => {
    const chat = chatsOf(customer).find((one) => one.id === id);
    if (!chat) throw new Refusal("این گفتگو پیدا نشد.", 404, "CHAT_NOT_FOUND");
    return chat;
  };

  router.on<typeof api.getChatsList>("GET", `${ASSISTANT}/chat`, ({ query, customer }) => {
    // Messages are left out of the list and have a route of their own.
    return { chats: pageOf(chatsOf(customer), query).map(({ messages: _, ...chat }) => chat) };
  });

  router.on<typeof api.initChat>("POST", `${ASSISTANT}/chat`, ({ customer }) => {
    const chat = openChat();
    chats.set(customer.userId, [chat, ...(chats.get(customer.userId) ?? [])]);
    return { chatId: chat.id };
  });

  router.on<typeof api.getMessagesChat>("GET", `${ASSISTANT}/chat/[id]/message`, ({ params, query, customer }) => {
    // Counted back from the newest message: offset 20 with limit 20 gives the 21st to the 40th
    // newest. This relies on messages being stored oldest first.
    const offset = Number(query.get("offset") ?? 0);
    const limit = Number(query.get("limit") ?? 20);
    return find(customer, params.id)
      .messages.toReversed()
      .slice(offset, offset + limit);
  });

  router.on<typeof api.sendMessageChat>("POST", `${ASSISTANT}/chat/[id]/message`, ({ params, body, customer }) => {
    const chat = find(customer, params.id);
    const question = body.message.trim();
    // Both checks come before the first write, so a refused message leaves no trace in the chat.
    if (chat.status === "CLOSED") throw new Refusal("این گفتگو بسته شده است.", 409, "CHAT_CLOSED");
    if (!question) throw new Refusal("پیام خالی است.", 400, "EMPTY_MESSAGE");
    write(chat, "USER", question);
    // The first question names the chat, cut to 40 characters; later ones leave the title alone.
    chat.title ??= question.slice(0, TITLE_LENGTH);
    const { text, payload } = answer(bank, customer, question);
    return { messages: [write(chat, "ASSISTANT", text)], payload };
  });

  router.on<typeof api.finishChat>("PUT", `${ASSISTANT}/chat/[id]/close`, ({ params, customer }) => {
    find(customer, params.id).status = "CLOSED";
    return null;
  });

  // It hears the same question in every recording.
  router.on<typeof api.speechToText>("POST", `${ASSISTANT}/audio/transcribe`, ({ body }) => {
    // The text before the marker is the media type and the text after it the sound. If nothing
    // follows the marker, the answer is an empty text and not a refusal.
    const [kind, sound] = body.base64Data.split(";base64,");
    if (kind !== "data:video/mp4") throw new Refusal("این صدا پخش نمی‌شود.", 400, "INVALID_AUDIO");
    return { text: sound ? "موجودی من چقدر است؟" : "" };
  });
}
