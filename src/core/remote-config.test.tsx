import { QueryClientProvider } from "@tanstack/react-query";
import { renderHook, waitFor } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { answerOf } from "@/core/testing/answer";
import { apiClient } from "./api/client";
import { queryClient } from "./query-client";
import { GET_CONFIGS_KEY, useMaxInputValue } from "./remote-config";
import { wait } from "./testing/wait";

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

jest.useFakeTimers();

test("one fetch serves every reader, until the document is invalidated", async () => {
  const get = jest
    .spyOn(apiClient, "get")
    .mockImplementation(async () => answerOf({ common: { maxInputValue: get.mock.calls.length } }));
  const read = async (expected: number) => {
    const { result, unmount } = await renderHook(useMaxInputValue, { wrapper });
    await waitFor(() => expect(result.current).toBe(expected));
    await unmount();
  };
  await read(1);
  // Other answers are old by then, and forgotten.
  await wait(600);
  await read(1);
  expect(get).toHaveBeenCalledTimes(1);
  // As a new layout does from the settings, while no screen that reads the document is mounted.
  await queryClient.invalidateQueries({ queryKey: [GET_CONFIGS_KEY] });
  await read(2);
  queryClient.clear();
});
