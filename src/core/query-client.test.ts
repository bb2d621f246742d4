import { CancelledError, MutationObserver, QueryObserver } from "@tanstack/react-query";
import { AxiosError, CanceledError } from "axios";
import { LostRead, RefusedRead } from "./api/failed-read";
import { ASKED_ASIDE, forgetBalances, HOLDS_BALANCE, LISTS_PAYMENTS, queryClient } from "./query-client";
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

test("a toast tells of a refusal when the screen still shows an older answer", async () => {
  const told = jest.spyOn(toastService, "show").mockReset();
  const ask = jest.fn().mockRejectedValue(new RefusedRead("حساب شما بسته است.", ERR_BAD_REQUEST));
  const observer = new QueryObserver(queryClient, { queryKey: ["refused"], queryFn: ask });
  const stop = observer.subscribe(() => {});
  await observer.refetch();
  expect(told).not.toHaveBeenCalled();
  ask.mockResolvedValueOnce("fine");
  await observer.refetch();
  await observer.refetch();
  expect(told.mock.calls).toEqual([["حساب شما بسته است.", expect.objectContaining({ variant: "error" })]]);
  stop();
});

test.each([
  ["once, after its last attempt", {}, 2, 1],
  ["not at all when the next attempt succeeds", {}, 1, 0],
  ["not when it is asked for again and again", { refetchInterval: 5000 }, 100, 0],
  ["not when no customer has asked for it", { meta: ASKED_ASIDE }, 2, 0],
])("a toast tells of a lost read %s", async (name, options, failures, toasts) => {
  jest.useFakeTimers();
  const told = jest.spyOn(toastService, "show").mockReset();
  const takenBack = jest.spyOn(toastService, "hideAbout").mockReset();
  const ask = jest.fn().mockResolvedValue("fine");
  for (let times = 0; times < failures; times++) {
    ask.mockRejectedValueOnce(new LostRead("مشکل در برقراری ارتباط", new AxiosError("Network Error")));
  }
  const observer = new QueryObserver(queryClient, { queryKey: [name], queryFn: ask, ...options });
  const stop = observer.subscribe(() => {});
  await jest.advanceTimersByTimeAsync(0);
  expect(told).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(told).toHaveBeenCalledTimes(toasts);
  if (toasts > 0) {
    await observer.refetch();
    expect(takenBack.mock.calls).toEqual([[told.mock.calls[0]?.[1]?.about]]);
  }
  stop();
  jest.useRealTimers();
});

test("a balance that can't be asked anew is unknown", async () => {
  jest.spyOn(toastService, "show").mockReset();
  const ask = jest.fn().mockResolvedValue("1000");
  const observers = [HOLDS_BALANCE, {}].map(
    (meta, at) => new QueryObserver(queryClient, { queryKey: ["account", at], queryFn: ask, retry: false, meta }),
  );
  const stops = observers.map((observer) => observer.subscribe(() => {}));
  for (const observer of observers) await observer.refetch();
  ask.mockRejectedValue(new LostRead("مشکل در برقراری ارتباط", new AxiosError("Network Error")));
  for (const observer of observers) await observer.refetch();
  expect(observers.map((observer) => observer.getCurrentResult())).toMatchObject([
    { data: undefined, isError: true },
    { data: "1000", isError: true },
  ]);
  stops.forEach((stop) => stop());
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
  const archive = keep("archive", { meta: LISTS_PAYMENTS });
  forgetBalances({ movesNoMoney: true });
  expect(archive.state).toMatchObject({ data: "archive", isInvalidated: true });
  forgetBalances();
  expect([account.state.data, archive.state.data]).toEqual([undefined, undefined]);
  expect(receipts.state).toMatchObject({ data: "receipts", isInvalidated: true });
  expect(config.state).toMatchObject({ data: "config", isInvalidated: false });
  queryClient.clear();
});
