import type { InfiniteData } from "@tanstack/react-query";
import { type Id, sentLength } from "./format/records";

/** One page of a list that is read page by page. */
export interface Page<Item> {
  items: Item[];
  isLast: boolean;
}

/** Only a page that came short is the last one; what couldn't be read of it counts too. */
export const toPage = <Item>(items: Item[], size: number): Page<Item> => ({ items, isLast: sentLength(items) < size });

/** For a query's `select`: the whole list as far as it is known. */
export const joinPages = <Item>({ pages }: InfiniteData<Page<Item>, unknown>) => pages.flatMap(({ items }) => items);

/** For a query's `getNextPageParam`, where the next page is asked for by the last item's id. */
export const afterLastId = <Item extends { id: Id }>({ items, isLast }: Page<Item>) =>
  isLast ? undefined : items.at(-1)?.id.toString();
