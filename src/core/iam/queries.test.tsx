import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import * as api from "./api";
import { useGetProfileQuery, useSetToneMutation } from "./queries";

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

test("a profile that was asked for before a change doesn't undo it when it comes after", async () => {
  const profile = (tone: string) => answerOf({ settings: { tone } });
  let arrive: (answer: never) => void = () => {};
  jest.spyOn(api, "getProfile").mockReturnValue(new Promise((resolve) => (arrive = resolve)));
  jest.spyOn(api, "setTone").mockResolvedValue(profile("FRIENDLY"));

  const use = () => ({ profile: useGetProfileQuery(), tone: useSetToneMutation() });
  const { result, unmount } = await renderHook(use, { wrapper });
  await act(() => result.current.tone.mutateAsync({ payload: { tone: "FRIENDLY" } }));
  await act(async () => {
    arrive(profile("FORMAL"));
    await new Promise((handled) => setTimeout(handled));
  });
  expect(result.current.profile.data?.settings?.tone).toBe("FRIENDLY");
  await unmount();
  queryClient.clear();
});
