import { notifyManager, QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { apiClient } from "@/core/api/client";
import { answerOf } from "@/core/testing/answer";
import { type MessagesPageParam, useGetMessagesDialogQuery } from "./queries";

jest.mock("@/core/api/client", () => ({ apiClient: { get: jest.fn() } }));
notifyManager.setScheduler(queueMicrotask);

/** A dialog of messages 1 to `count`, read as the bank gives them out. */
function serveDialog(count: number) {
  const ids = Array.from({ length: count }, (_, at) => at + 1);
  jest.mocked(apiClient.get).mockImplementation(async (_url, options) => {
    const { fromMessageId, limit, sortOrder } = options?.params as Record<string, string & number>;
    const from = fromMessageId === "" ? undefined : Number(fromMessageId);
    const found =
      sortOrder === "ASC"
        ? ids.filter((id) => id > (from ?? 0))
        : ids.filter((id) => id < (from ?? Infinity)).reverse();
    const messages = found.slice(0, limit).map((id) => ({ id: String(id), text: "", persianDate: "" }));
    return answerOf({ messages });
  });
  return ids;
}

async function openDialog(initialPageParam: MessagesPageParam) {
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const { result } = await renderHook(() => useGetMessagesDialogQuery({ dialogId: "7", initialPageParam }), {
    wrapper,
  });
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  return {
    query: () => result.current,
    shown: () => [...new Set(result.current.data?.map(({ id }) => Number(id)))],
  };
}

test.each([
  ["three unread of many", 45, { fromMessageId: "42", sortOrder: "ASC" }, [43, 44, 45]],
  ["a short dialog, all read", 5, { fromMessageId: "5", sortOrder: "DESC" }, [1, 2, 3, 4]],
  ["exactly one page", 20, { sortOrder: "DESC" }, undefined],
] as const)("reads a dialog to both ends, and a refresh loses nothing: %s", async (_, count, start, first) => {
  const all = serveDialog(count);
  const { query, shown } = await openDialog(start);
  expect(shown()).toEqual(first ?? all);

  expect([query().hasPreviousPage, query().hasNextPage]).toEqual([true, true]);
  while (query().hasPreviousPage) await act(() => query().fetchPreviousPage());
  while (query().hasNextPage) await act(() => query().fetchNextPage());
  expect(shown()).toEqual(all);

  await act(() => query().refetch());
  expect(shown()).toEqual(all);
});

test.each([
  ["the only message, read", 1, { fromMessageId: "1", sortOrder: "DESC" }],
  ["the unread message is gone", 45, { fromMessageId: "45", sortOrder: "ASC" }],
] as const)("an empty first page hides nothing of the dialog: %s", async (_, count, start) => {
  const all = serveDialog(count);
  const { query, shown } = await openDialog(start);
  expect(shown()).toEqual([]);
  while (query().hasPreviousPage) await act(() => query().fetchPreviousPage());
  while (query().hasNextPage) await act(() => query().fetchNextPage());
  expect(shown()).toEqual(all);

  await act(() => query().refetch());
  expect(shown()).toEqual(all);
});

test("a bank that gives out the same full page again and again is asked no further", async () => {
  serveDialog(20);
  const answer = await apiClient.get("", { params: { fromMessageId: "", limit: 20, sortOrder: "ASC" } });
  jest.mocked(apiClient.get).mockResolvedValue(answer);
  const { query } = await openDialog({ fromMessageId: "5", sortOrder: "ASC" });
  expect(query().hasNextPage).toBe(true);
  await act(() => query().fetchNextPage());
  expect(query().hasNextPage).toBe(false);
});

test("an empty dialog is at its end both ways", async () => {
  serveDialog(0);
  const { query } = await openDialog({ sortOrder: "DESC" });
  expect([query().hasPreviousPage, query().hasNextPage]).toEqual([false, false]);
});
