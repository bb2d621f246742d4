import { CancelledError, MutationObserver, QueryObserver } from "@tanstack/react-query";
import { AxiosError, CanceledError } from "axios";
import { RefusedRead } from "./api/refused-read";
import { forgetBalances, HOLDS_BALANCE, queryClient } from "./query-client";
import { toastService } from "./toast";

const { ERR_BAD_REQUEST, ERR_BAD_RESPONSE } = AxiosError;

test.each([
  ["HTTP 500", new AxiosError("", ERR_BAD_RESPONSE), 2],
  ["no answer", new AxiosError("Network Error"), 2],
  ["HTTP 404", new AxiosError("", ERR_BAD_REQUEST), 1],
  ["a refusal inside HTTP 200", new RefusedRead("حساب شما بسته است.", ERR_BAD_REQUEST), 1],
  ["a cancelled request", new CanceledError(), 1],
  ["a cancelled query", new CancelledError(), 1],
])("%s", async (name, error, times) => {
  jest.useFakeTimers();
  const ask = jest.fn().mockRejectedValue(error);
  const stop = new QueryObserver(queryClient, { queryKey: [name], queryFn: ask }).subscribe(() => {});
  await jest.advanceTimersByTimeAsync(60_000);
  stop();
  jest.useRealTimers();
  expect(ask).toHaveBeenCalledTimes(times);
});

test("a press that asks hears a refusal, which no screen would show", async () => {
  const told = jest.spyOn(toastService, "error").mockReturnValue();
  const ask = () => Promise.reject(new RefusedRead("حساب شما بسته است."));
  await expect(new MutationObserver(queryClient, { mutationFn: ask }).mutate()).rejects.toThrow();
  expect(told.mock.calls).toEqual([["حساب شما بسته است."]]);
});

test("money that moves makes balances unknown, and everything else old but what serves the whole session", () => {
  const cache = queryClient.getQueryCache();
  const keep = (name: string, options: object) => {
    const query = cache.build(queryClient, { queryKey: [name], ...options });
    query.setData(name);
    return query;
  };
  const account = keep("account", { meta: HOLDS_BALANCE });
  const receipts = keep("receipts", { gcTime: 300_000 });
  const config = keep("config", { gcTime: Infinity });
  forgetBalances();
  expect(account.state.data).toBeUndefined();
  expect(receipts.state).toMatchObject({ data: "receipts", isInvalidated: true });
  expect(config.state).toMatchObject({ data: "config", isInvalidated: false });
  queryClient.clear();
});
