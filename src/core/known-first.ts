import type { UseQueryResult } from "@tanstack/react-query";
import { RefusedRead } from "./api/failed-read";
import { toastService } from "./toast";

type Known = Pick<UseQueryResult, "data" | "isFetching" | "refetch">;

async function askAgain({ refetch }: Known) {
  const { error } = await refetch();
  if (error instanceof RefusedRead) toastService.error(error.message);
}

/**
 * For a press that depends on what the bank has said before, such as the least amount of a trade: what isn't known yet
 * is no zero. The button waits while `isAsking`; after a failure the press asks again instead of going on.
 */
export function useKnownFirst(...queries: Known[]) {
  const unknown = queries.filter(({ data }) => data == null);
  return {
    isAsking: unknown.some(({ isFetching }) => isFetching),
    onceKnown: (action: () => unknown): unknown => (unknown.length > 0 ? Promise.all(unknown.map(askAgain)) : action()),
  };
}
