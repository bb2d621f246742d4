import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import { asOptionalString, asString, listOf, oneOf, orEmpty, type Read, recordOf } from "@/core/format/records";

/** A closed chat takes no more messages. */
const chatStatus = oneOf("OPEN", "CLOSED");
export type ChatStatus = Read<typeof chatStatus>;

const chatRecord = recordOf(
  {
    id: asString,
    title: asOptionalString,
    status: chatStatus,
    /** Both are chat times, see `parseChatTime`. */
    createdAt: asString,
    modifiedAt: asOptionalString,
  },
  "id",
);
export type ChatRecord = Read<typeof chatRecord>;

export type ChatMessageRole = "ASSISTANT" | "USER";
const chatMessageType = oneOf("PLAIN_TEXT");
export type ChatMessageType = Read<typeof chatMessageType>;

const chatMessage = recordOf(
  {
    id: asString,
    message: asString,
    /** Whatever the customer hasn't written is the assistant's. */
    role: (value): ChatMessageRole => (value === "USER" ? "USER" : "ASSISTANT"),
    type: chatMessageType,
    persianDate: asString,
  },
  "id",
);
export type ChatMessageRecord = Read<typeof chatMessage>;

/** What the assistant has prepared for the customer: a payment, or a transfer of that type. */
const assistantReplyPayload = recordOf({
  type: asString,
  content: recordOf({ paymentId: asString, trackingId: asString }),
});
export type AssistantReplyPayload = Read<typeof assistantReplyPayload>;

const chatSendReply = recordOf({ messages: listOf(chatMessage), payload: assistantReplyPayload });
export type ChatSendReply = Read<typeof chatSendReply>;

const CHAT = "/gw/v1/assistant/chat";

/** The box for the next question waits for what the chat tells, and must not wait for ever. */
const TELLS_WITHIN_MS = 20_000;

/** Newest first; the next page follows the chat `lastId`. */
export const getChatsList = (params: { lastId: string; limit: number }, signal?: AbortSignal) =>
  apiClient.get(CHAT, { params, signal, read: recordOf({ chats: listOf(chatRecord) }) });

export const initChat = () =>
  apiClient.post(CHAT, undefined, { read: orEmpty(recordOf({ chatId: asString })), timeout: TELLS_WITHIN_MS });

/**
 * An answer that can't be read is an empty one: the assistant has the message all the same. It may think for long; after
 * that the chat tells what has become of the message.
 */
export const sendMessageChat = ({ chatId, payload }: { chatId: string; payload: { message: string; role: "USER" } }) =>
  apiClient.post<ChatSendReply>(`${CHAT}/${pathSegment(chatId)}/message`, payload, {
    read: (value) => chatSendReply(value) ?? {},
    timeout: 60_000,
  });

/** Newest first. */
export const getMessagesChat = (chatId: string, params: { offset: number; limit: number }, signal?: AbortSignal) =>
  apiClient.get(`${CHAT}/${pathSegment(chatId)}/message`, {
    params,
    signal,
    read: listOf(chatMessage),
    timeout: TELLS_WITHIN_MS,
  });

export const finishChat = ({ chatId }: { chatId: string }) =>
  apiClient.put(`${CHAT}/${pathSegment(chatId)}/close`, undefined, { expectsNothing: true });

/** Takes the recording as a data URL. */
export const speechToText = ({ payload }: { payload: { base64Data: string } }) =>
  apiClient.post("/gw/v1/assistant/audio/transcribe", payload, {
    read: orEmpty(recordOf({ text: asString })),
    skipErrorToast: true,
    timeout: 30_000,
  });
