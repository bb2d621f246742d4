import { notifyManager, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { AxiosError } from "axios";
import type { ReactNode } from "react";
import { apiClient } from "@/core/api/client";
import { useAuthStore } from "@/core/auth-store";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import { messagesQueryOptions, sendChatMessage, useGetMessagesQuery } from "./queries";
import { redirectByType } from "./redirect";

jest.spyOn(apiClient, "get");
jest.spyOn(apiClient, "post");
notifyManager.setScheduler(queueMicrotask);
afterEach(() => queryClient.clear());

const message = (id: string, role = "ASSISTANT") => ({ id, message: id, role, type: "PLAIN_TEXT", persianDate: "" });
const replyWith = (messages: unknown[]) => jest.mocked(apiClient.post).mockResolvedValueOnce(answerOf({ messages }));
const send = (text = "سلام") => sendChatMessage({ chatId: "7", message: text, optimisticId: "pending-1" });

/** Watches a chat of 30 messages, m30 the newest. */
async function openChat() {
  const all = Array.from({ length: 30 }, (_, at) => message(`m${30 - at}`));
  jest.mocked(apiClient.get).mockImplementation(async (_url, options) => {
    const { offset, limit } = options?.params as { offset: number; limit: number };
    return answerOf(all.slice(offset, offset + limit));
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  );
  const { result, unmount } = await renderHook(() => useGetMessagesQuery({ chatId: "7" }), { wrapper });
  await waitFor(() => expect(result.current.data).toBeDefined());
  return { query: () => result.current, ids: () => result.current.data?.map(({ id }) => id), unmount };
}

test("answers stand before the message, which stays; the next page follows all that is held", async () => {
  const { query, ids } = await openChat();
  replyWith([message("m30"), message("a1"), message("a2")]);
  await act(() => send());
  await waitFor(() => expect(ids()?.slice(0, 4)).toEqual(["a2", "a1", "pending-1", "m30"]));

  await act(() => query().fetchNextPage());
  expect(apiClient.get).toHaveBeenLastCalledWith(
    "/gw/v1/assistant/chat/7/message",
    expect.objectContaining({ params: { offset: 23, limit: 20 } }),
  );
  expect(query().hasNextPage).toBe(false);
});

test("a message that wasn't taken goes again", async () => {
  const { ids } = await openChat();
  jest.mocked(apiClient.post).mockRejectedValueOnce(new Error("offline"));
  await act(() => expect(send()).rejects.toThrow("offline"));
  expect(ids()).toHaveLength(20);
  expect(ids()).not.toContain("pending-1");
});

test("a message whose answer got lost is sent again only when the chat, asked anew, doesn't hold it", async () => {
  const { ids } = await openChat();
  jest.mocked(apiClient.post).mockClear();
  const chatHolds = (...texts: string[]) =>
    jest
      .mocked(apiClient.get)
      .mockResolvedValueOnce(
        answerOf([message("a1"), ...texts.map((text) => ({ ...message(text, "USER"), id: "u1" }))]),
      );

  jest.mocked(apiClient.post).mockRejectedValueOnce(new AxiosError("lost"));
  chatHolds("سلام");
  await act(() => send());
  await waitFor(() => expect(ids()?.slice(0, 3)).toEqual(["a1", "pending-1", "m30"]));

  // The line is still down at first, or the message on its way: the next press asks before it sends, and sends what
  // isn't there.
  for (const [isDown, isThere, sent] of [
    [true, true, 2],
    [true, false, 4],
    [false, true, 5],
  ] as const) {
    const text = `خوبی؟ ${sent}`;
    jest.mocked(apiClient.post).mockRejectedValueOnce(new AxiosError("lost"));
    if (isDown) jest.mocked(apiClient.get).mockRejectedValueOnce(new AxiosError("down"));
    else chatHolds();
    await act(() => expect(send(text)).rejects.toThrow("lost"));
    chatHolds(...(isThere ? [text] : []));
    if (!isThere) replyWith([message("a2")]);
    await act(() => send(text));
    expect(apiClient.post).toHaveBeenCalledTimes(sent);
  }
});

test("the answer still comes when the gateway gives up while the assistant is thinking", async () => {
  const { ids } = await openChat();
  const question = { ...message("سلام", "USER"), id: "u1" };
  const chatHolds = (...messages: unknown[]) =>
    jest.mocked(apiClient.get).mockResolvedValueOnce(answerOf([...messages, message("m30")]));
  jest.mocked(apiClient.post).mockRejectedValueOnce(new AxiosError("lost"));
  chatHolds(question);
  jest.mocked(apiClient.get).mockRejectedValueOnce(new AxiosError("lost"));
  chatHolds(question);
  chatHolds(message("a1"), question);
  jest.useFakeTimers({ doNotFake: ["setImmediate", "queueMicrotask"] });
  const sending = send();
  await act(() => jest.runAllTimersAsync());
  jest.useRealTimers();
  await sending;
  await waitFor(() => expect(ids()?.slice(0, 3)).toEqual(["a1", "pending-1", "m30"]));
});

test("what a message has come to is asked only in the session that has sent it", async () => {
  await openChat();
  jest.mocked(apiClient.post).mockRejectedValueOnce(new AxiosError("lost"));
  jest.mocked(apiClient.get).mockResolvedValueOnce(answerOf([{ ...message("سلام", "USER"), id: "u1" }]));
  jest.useFakeTimers({ doNotFake: ["setImmediate", "queueMicrotask"] });
  const sending = send();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  jest.mocked(apiClient.get).mockClear();
  await act(() => useAuthStore.getState().endSession());
  await act(() => jest.runAllTimersAsync());
  jest.useRealTimers();
  await sending;
  expect(apiClient.get).not.toHaveBeenCalled();
});

test("an answer to a chat that was left is not kept", async () => {
  const { unmount } = await openChat();
  let reply = (_: unknown) => {};
  jest.mocked(apiClient.post).mockReturnValueOnce(new Promise((resolve) => (reply = resolve)) as never);
  const sending = send();
  await act(() => new Promise((resolve) => setImmediate(resolve)));
  await unmount();
  await waitFor(() => expect(queryClient.getQueryData(messagesQueryOptions("7").queryKey)).toBeUndefined());
  reply(answerOf({ messages: [message("a1")] }));
  expect((await sending).messages).toHaveLength(1);
  expect(queryClient.getQueryData(messagesQueryOptions("7").queryKey)).toBeUndefined();
});

const both = { paymentId: "p1", trackingId: "t1" };
test.each([
  [
    { type: "BILL", content: both },
    { pathname: "/payment/[id]", params: { id: "p1" } },
  ],
  [
    { type: "PAYA", content: both },
    { pathname: "/smart-transfer/banking/transfer", params: { trackingId: "t1", type: "PAYA" } },
  ],
  [{ type: "TIKSA_CARD_TO_CARD", content: both }, undefined],
  [{ type: "BILL", content: { paymentId: "", trackingId: "t1" } }, undefined],
  [{ type: "SATNA" }, undefined],
  [undefined, undefined],
])("%j leads to %j", (payload, target) => {
  expect(redirectByType(payload)).toEqual(target);
});
