import { router } from "expo-router";
import { useRef, useState } from "react";
import { Keyboard } from "react-native";
import { announce } from "@/core/announce";
import { IS_WEB } from "@/core/platform";
import { usePress } from "@/core/press";
import { queryClient } from "@/core/query-client";
import type { ChatMessageRecord } from "./api";
import { messagesQueryOptions, sendChatMessage, useGetMessagesQuery } from "./queries";
import { redirectByType } from "./redirect";

const COMES_IN_MS = 1000;
const none: ReadonlySet<string> = new Set();

/** Oldest first; of a message that is held twice, the newest place counts. */
function inOrder(held: ChatMessageRecord[] = []): ChatMessageRecord[] {
  const messages = new Map<string, ChatMessageRecord>();
  for (const message of held) if (!messages.has(message.id)) messages.set(message.id, message);
  return [...messages.values()].reverse();
}

/** One chat: its messages, and sending into it. A new chat begins with a message, and has nothing to load. */
export function useChat(chatId: string, { isNew }: { isNew: boolean }) {
  const isBusy = useRef(false);
  const [isSending, setIsSending] = useState(isNew);
  const [fresh, setFresh] = useState(none);
  const { nextStep } = usePress();

  const query = useGetMessagesQuery({ chatId, enabled: !isSending });
  const { data, hasNextPage, isFetching, isFetchingNextPage, fetchNextPage, refetch } = query;

  /** Sent before the chat had loaded, a message stands there alone. */
  const [isPartial, setIsPartial] = useState(false);
  const loadWhole = async () => {
    const { isSuccess } = await refetch();
    if (isSuccess && !isBusy.current) setIsPartial(false);
  };

  const welcome = (ids: string[]) => {
    const coming = new Set(ids);
    setFresh(coming);
    setTimeout(() => setFresh((latest) => (latest === coming ? none : latest)), COMES_IN_MS);
  };

  const deliver = async (message: string, optimisticId: string) => {
    const { messages, payload } = await sendChatMessage({ chatId, message, optimisticId });
    welcome(messages.map(({ id }) => id));
    // A browser reads what comes into the chat's log.
    for (const { role, message: answer } of messages) {
      if (!IS_WEB && role === "ASSISTANT") announce(answer, "assertive");
    }
    const next = redirectByType(payload);
    if (next) {
      nextStep(() => {
        Keyboard.dismiss();
        router.navigate(next);
      });
    }
  };

  const send = async (message: string) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsSending(true);
    const lacksOlder = isPartial || (!isNew && !queryClient.getQueryData(messagesQueryOptions(chatId).queryKey));
    setIsPartial(lacksOlder);
    const optimisticId = `pending-${Date.now()}`;
    welcome([optimisticId]);
    // The React Compiler passes over a `try` without a `catch`, and then every drawing would count as new messages.
    return deliver(message, optimisticId).finally(() => {
      isBusy.current = false;
      setIsSending(false);
      if (lacksOlder) void loadWhole();
    });
  };

  return {
    messages: inOrder(data),
    fresh,
    send,
    isSending,
    isLoading: query.isLoading,
    isError: query.isError,
    reload: () => void refetch(),
    isLoadingOlder: isFetchingNextPage || (isPartial && isFetching),
    hasOlderFailed: query.isFetchNextPageError || (isPartial && query.isError),
    loadOlder: () => {
      if (isSending || isFetching) return;
      if (isPartial) void loadWhole();
      else if (hasNextPage) void fetchNextPage();
    },
  };
}
