import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import { AxiosError } from "axios";
import type { ReactNode } from "react";
import { apiClient } from "@/core/api/client";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import { useCreditCollateral } from "./useCreditCollateral";

const gold = { id: "gold", title: "طلا", availableAmount: 3, step: 1, selectedAmount: 1 };
const category = { key: "METAL", title: "طلا و نقره", selection: "۱ گرم", assets: [gold] };
const form = { summary: { canContinue: true, selected: [] }, categories: [category] };

const get = jest.spyOn(apiClient, "get").mockImplementation(async () => answerOf(form));
const post = jest.spyOn(apiClient, "post");
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

const settle = () => act(() => jest.advanceTimersByTimeAsync(1));
async function open() {
  const page = await renderHook(() => useCreditCollateral({ requestId: "7" }), { wrapper });
  await settle();
  return page;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  queryClient.clear();
  jest.useRealTimers();
});

test("the step can be used at once when it is entered again while its form is still fresh", async () => {
  const first = await open();
  await first.unmount();
  const { result } = await open();
  expect(get).toHaveBeenCalledTimes(1);
  expect(result.current).toMatchObject({ isBusy: false, canContinue: true });
});

test("what the customer has pledged stands and goes on, also when the bank couldn't value it", async () => {
  const { result } = await open();
  const chosen = result.current.form!.categories[0]!;
  const pledge = async (grams: number) => {
    await act(async () => result.current.commitCategory(chosen, new Map([["gold", grams]])));
    await settle();
    return [result.current.amounts.get("gold"), result.current.selectionOf(chosen)];
  };
  const valued = { summary: form.summary, selections: [{ key: "METAL", selection: "۲ گرم" }], values: [] };
  post.mockRejectedValueOnce(new AxiosError()).mockResolvedValueOnce(answerOf(valued));
  post.mockRejectedValueOnce(new AxiosError()).mockResolvedValue(answerOf(undefined));
  expect(await pledge(3)).toEqual([3, "۱ گرم"]);
  expect(await pledge(2)).toEqual([2, "۲ گرم"]);
  expect(await pledge(3)).toEqual([3, "۱ گرم"]);
  await act(async () => result.current.handleSubmit());
  expect(post.mock.lastCall?.[1]).toEqual({ collaterals: [{ assetId: "gold", amount: 3 }] });
});
