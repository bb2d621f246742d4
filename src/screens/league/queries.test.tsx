import { QueryClientProvider } from "@tanstack/react-query";
import { renderHook, waitFor } from "@testing-library/react-native";
import type { ReactNode } from "react";
import * as announcing from "@/core/announce";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import * as api from "./api";
import { formatJalaaliDate } from "./match-text";
import { useGetMatchLiveScoreQuery } from "./queries";

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

test("live scores reach the fixtures of every league and are told once, and leave the others as they are", async () => {
  const sides = { home: { name: "الف" }, away: { name: "ب" }, awayScore: "0" };
  const [live, other] = [
    { id: 12, ...sides, homeScore: "0", ongoing: true },
    { id: 13, homeScore: "4" },
  ];
  const lists = ["1", "2"].map((league) => ["GET_LEAGUE_FIXTURES", league]);
  const coming = ["GET_LEAGUE_FUTURE_FIXTURES", "1"];
  for (const key of [...lists, coming]) queryClient.setQueryData(key, [live, other]);
  const answer = [
    { id: 12, homeScore: "1" },
    { id: 99, homeScore: "9" },
    { id: 12, homeScore: "2", ongoing: false },
  ];
  const ask = jest.spyOn(api, "getMatchLiveScore").mockResolvedValue(answerOf(answer));
  const announce = jest.spyOn(announcing, "announce").mockReturnValue();

  const { unmount } = await renderHook(() => useGetMatchLiveScoreQuery([12]), { wrapper });
  await waitFor(() => expect(ask).toHaveBeenCalledTimes(1));
  for (const key of lists) {
    const fixtures = queryClient.getQueryData<unknown[]>(key);
    expect(fixtures).toEqual([{ id: 12, ...sides, homeScore: "2", ongoing: false }, other]);
    expect(fixtures?.[1]).toBe(other);
  }
  expect(queryClient.getQueryData(coming)).toEqual([live, other]);
  expect(announce.mock.calls).toEqual([["الف ۲ بر ۰ ب"]]);
  await unmount();
  queryClient.clear();
});

test.each([
  [new Date(2024, 2, 20, 18, 30), "۱۴۰۳/۰۱/۰۱ - ۱۸:۳۰"],
  [new Date(2024, 11, 31, 0, 5), "۱۴۰۳/۱۰/۱۱ - ۰۰:۰۵"],
  [new Date(NaN), ""],
])("kick-off at %s", (date, text) => expect(formatJalaaliDate(date)).toBe(text));
