import type { InfiniteData, QueryKey, QueryMeta, UseInfiniteQueryResult } from "@tanstack/react-query";
import { useInfiniteFocusQuery } from "./focus-query";
import { type Id, sentLength } from "./format/records";
import { queryClient } from "./query-client";

/** One page of a list that is read page by page. */
export interface Page<Item> {
  items: Item[];
  isLast: boolean;
}

/** Only a page that came short is the last one; what couldn't be read of it counts too. */
export const toPage = <Item>(items: Item[], size: number): Page<Item> => ({ items, isLast: sentLength(items) < size });

/** For a query's `select`: the whole list as far as it is known. */
export const joinPages = <Item>({ pages }: InfiniteData<Page<Item>, unknown>) => pages.flatMap(({ items }) => items);

/**
 * For a query's `getNextPageParam`, where the next page is asked for by the last item's id. A page that ends where it was
 * to begin leads nowhere: a bank that repeats itself would be asked without end.
 */
export function afterLastId<Item extends { id: Id }>({ items, isLast }: Page<Item>, _pages: unknown, from: string) {
  const last = items.at(-1)?.id.toString();
  return isLast || last === from ? undefined : last;
}

interface PagedQueryOptions<Item> {
  queryKey: QueryKey;
  meta?: QueryMeta;
  ask: (page: { lastId: string; limit: number }, context: { signal: AbortSignal }) => Promise<Item[]>;
  limit?: number;
  enabled?: boolean;
  /** Leaves out what the bank sends along. */
  isListed?: (item: Item) => boolean;
}

/** A long list, whose next page is asked for by the last item's id. */
export const usePagedQuery = <Item extends { id: Id }>({
  ask,
  limit = 20,
  isListed,
  ...options
}: PagedQueryOptions<Item>) =>
  useInfiniteFocusQuery({
    ...options,
    initialPageParam: "",
    queryFn: async (context) => {
      let lastId = context.pageParam;
      for (;;) {
        const page = toPage(await ask({ lastId, limit }, context), limit);
        if (!isListed) return page;
        const items = page.items.filter(isListed);
        const next = afterLastId(page, undefined, lastId);
        // A page of which nothing is left wouldn't move the list's end, and so nobody would ask for the next one.
        if (items.length > 0 || !next || context.signal.aborted) return { ...page, items };
        lastId = next;
      }
    },
    getNextPageParam: afterLastId,
    select: joinPages,
  });

/** Rewrites the items of every cached list under this key, page by page. */
export function patchPages<Item>(queryKey: QueryKey, patch: (items: Item[]) => Item[]) {
  const apply = () =>
    queryClient.setQueriesData<InfiniteData<Page<Item>>>(
      { queryKey },
      (list) => list && { ...list, pages: list.pages.map((page) => ({ ...page, items: patch(page.items) })) },
    );
  apply();
  // A page that is on its way comes with the list as it was before.
  for (const { promise } of queryClient.getQueryCache().findAll({ queryKey, fetchStatus: "fetching" })) {
    promise?.then(apply, () => {});
  }
}

type PagedQuery = Pick<
  UseInfiniteQueryResult<unknown>,
  "hasNextPage" | "isFetchingNextPage" | "isFetchNextPageError" | "isRefetching" | "fetchNextPage" | "refetch"
>;

/** Lists that are being refreshed after a page that has failed, each by its own `refetch`. */
const catchingUp = new WeakSet<PagedQuery["refetch"]>();

/**
 * For a list whose end comes near. A refresh that the next page cuts off begins anew after it. A page that has failed
 * waits for the customer: the end stays near, and would ask without end.
 */
export const nextPageOf =
  ({ hasNextPage, isFetchingNextPage, isFetchNextPageError, isRefetching, fetchNextPage, refetch }: PagedQuery) =>
  async () => {
    if (!hasNextPage || isFetchingNextPage || isFetchNextPageError || catchingUp.has(refetch)) return;
    const { isFetchNextPageError: hasFailed } = await fetchNextPage();
    if (!isRefetching) return;
    if (hasFailed) catchingUp.add(refetch);
    await refetch();
    // The refresh has taken the failure away, and with it the customer's way to try again.
    if (hasFailed) await fetchNextPage();
    catchingUp.delete(refetch);
  };
