import type { Page } from "@/core/paging";

interface Listed {
  id: string;
}

/** A server that ignores the cursor answers with the first page again, which then holds the cursor itself. */
export const dropIgnoredCursorPage = <Item extends Listed>(page: Item[], cursor: string): Item[] =>
  page.some(({ id }) => id === cursor) ? [] : page;

/** Where the next page begins. A page that isn't full is the last one, and so is one that repeats what came before. */
export function getCursorNextPageParam({ items, isLast }: Page<Listed>, pages: Page<Listed>[]): string | undefined {
  if (isLast) return undefined;
  const earlier = new Set(pages.slice(0, -1).flatMap((page) => page.items.map(({ id }) => id)));
  return items.some(({ id }) => earlier.has(id)) ? undefined : items.at(-1)?.id;
}
