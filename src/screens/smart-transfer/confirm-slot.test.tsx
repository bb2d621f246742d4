/*
 * Follows a confirm record through the query cache, from the moment it is stored until it is
 * removed behind its last screen. The hooks share the app's one query client, so it is emptied
 * after the test, and fake timers stand in for the waiting.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import type { ApiResponse } from "@/core/api/client";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import type { TransferConfirmRecord } from "./api";
import { cacheTransferConfirm, useTransferConfirmQuery } from "./queries";

const answer = answerOf({ title: "امیر کریمی" }) as ApiResponse<TransferConfirmRecord>;
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
const show = (trackingId: string) => renderHook(() => useTransferConfirmQuery(trackingId), { wrapper });

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  queryClient.clear();
  jest.useRealTimers();
});

test("a confirm record waits for a slow screen, is that transfer's only, and goes after its screen", async () => {
  cacheTransferConfirm("a", answer);
  await wait(60_000);
  const first = await show("a");
  expect(first.result.current.data).toBe(answer.data.data);
  expect((await show("")).result.current).toMatchObject({ isLoading: false, data: undefined });

  const stranger = await show("b");
  // Nothing was kept under this id, so the query has no record to return. It is still loading at
  // first and must have given up within the next five seconds.
  expect(stranger.result.current.isLoading).toBe(true);
  await wait(5000);
  expect(stranger.result.current).toMatchObject({ isLoading: false, data: undefined });

  await first.unmount();
  // Shorter than the 500 ms after which the record is forgotten, so the second screen still finds
  // it.
  await wait(400);
  const second = await show("a");
  // The timer of the first unmount fires during this wait, at 500 of 800 ms. It removes inactive
  // queries only, and the second screen is using this one.
  await wait(400);
  expect(second.result.current.data).toBe(answer.data.data);
  await second.unmount();
  await wait(600);
  expect((await show("a")).result.current.data).toBeUndefined();
});
