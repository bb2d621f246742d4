import { InfiniteQueryObserver, type UseInfiniteQueryResult } from "@tanstack/react-query";
import { asString, listOf, recordOf, withoutNulls } from "./format/records";
import { afterLastId, nextPageOf, patchPages, toPage } from "./paging";
import { queryClient } from "./query-client";

const read = listOf(recordOf({ id: asString }, "id"));

test.each([
  ["full", [{ id: 1 }, { id: 2 }, { id: 3 }], "3"],
  ["full, but ends where it was to begin", [{ id: 7 }, { id: 8 }, { id: 9 }], undefined],
  ["full, with entries that can't be read", [null, { id: 2 }, {}], "2"],
  ["short", [{ id: 1 }, null], undefined],
  ["empty", [], undefined],
])("a page that is %s", (_, sent, next) => {
  const items = read(withoutNulls(sent)) ?? [];
  expect(afterLastId(toPage(items, 3), [], "9")).toBe(next);
});

test("a refresh that the next page cuts off isn't lost", async () => {
  let isHeld = false;
  let state = "unpaid";
  const list = new InfiniteQueryObserver(queryClient, {
    queryKey: ["bills"],
    queryFn: ({ pageParam }) => (isHeld ? new Promise<string>(() => {}) : `${pageParam} ${state}`),
    initialPageParam: 1,
    getNextPageParam: (_page, pages) => pages.length + 1,
  });
  const stop = list.subscribe(() => {});
  await list.refetch();
  [isHeld, state] = [true, "paid"];
  void list.refetch();
  isHeld = false;
  await nextPageOf(list.getCurrentResult() as UseInfiniteQueryResult)();
  expect(list.getCurrentResult().data?.pages).toEqual(["1 paid", "2 paid"]);
  stop();
});

test("a next page that has failed isn't asked for again by the list itself", async () => {
  const ask = jest.fn(({ pageParam }: { pageParam: number }) =>
    pageParam === 1 ? Promise.resolve("first") : Promise.reject(new Error("lost")),
  );
  const list = new InfiniteQueryObserver(queryClient, {
    queryKey: ["failing"],
    queryFn: ask,
    retry: false,
    initialPageParam: 1,
    getNextPageParam: () => 2,
  });
  const stop = list.subscribe(() => {});
  await list.refetch();
  const reachEnd = () => nextPageOf(list.getCurrentResult() as UseInfiniteQueryResult)();
  void list.refetch();
  await reachEnd();
  const asked = ask.mock.calls.length;
  await reachEnd();
  expect([list.getCurrentResult().isFetchNextPageError, ask.mock.calls.length]).toEqual([true, asked]);
  stop();
});

test("a refresh comes also when the next page has cut it off and failed, however near the end stays", async () => {
  const ask = jest.fn(async ({ pageParam }: { pageParam: number }) => {
    await new Promise((resolve) => setTimeout(resolve));
    if (pageParam === 2) throw new Error("lost");
    return "paid";
  });
  const list = new InfiniteQueryObserver(queryClient, {
    queryKey: ["cut off"],
    queryFn: ask,
    retry: false,
    initialData: { pages: ["unpaid"], pageParams: [1] },
    initialPageParam: 1,
    getNextPageParam: () => 2,
  });
  const reached: Promise<void>[] = [];
  const stop = list.subscribe((result) => {
    if (ask.mock.calls.length < 10) reached.push(nextPageOf(result as UseInfiniteQueryResult)());
  });
  void list.refetch();
  for (const end of reached) await end;
  const { data, isFetchNextPageError } = list.getCurrentResult();
  expect([data?.pages, isFetchNextPageError, ask.mock.calls.length]).toEqual([["paid"], true, 4]);
  stop();
});

test("a change isn't undone by a page that was asked for before it", async () => {
  let title = "old";
  let arrive = () => {};
  const list = new InfiniteQueryObserver(queryClient, {
    queryKey: ["kept"],
    queryFn: async ({ pageParam }) => {
      if (pageParam === 2) await new Promise<void>((resolve) => (arrive = resolve));
      return toPage([title], 1);
    },
    initialPageParam: 1,
    getNextPageParam: () => 2,
  });
  const stop = list.subscribe(() => {});
  await list.refetch();
  const next = list.fetchNextPage();
  title = "new";
  patchPages(["kept"], () => [title]);
  arrive();
  await next;
  expect(list.getCurrentResult().data?.pages[0]?.items).toEqual(["new"]);
  stop();
});
