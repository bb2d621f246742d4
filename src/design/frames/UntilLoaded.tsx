import type { UseBaseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { getErrorState } from "@/core/api/error-state";
import { AnimatedLoader } from "./Loaders";
import { RetryErrorState } from "./RetryErrorState";

interface UntilLoadedProps {
  query: Pick<UseBaseQueryResult, "isPending" | "isFetching" | "isError" | "error" | "errorUpdateCount" | "refetch">;
  /** Skeletons for content whose outlines are known, in place of the moving dots. */
  loader?: ReactNode;
  /** For a part of a page: the failure leaves room for the others. */
  compact?: boolean;
}

/** False for a retry, although the query is pending again: the retry button shows that one. */
export const isFirstLoad = ({
  isPending,
  errorUpdateCount,
}: Pick<UseBaseQueryResult, "isPending" | "errorUpdateCount">) => isPending && errorUpdateCount === 0;

export const movingDots = <AnimatedLoader mode="dark" />;

/** Stands where a query's first answer will: the loader, and after a failure the way to try again. */
export function UntilLoaded({ query, loader = movingDots, compact }: UntilLoadedProps) {
  if (isFirstLoad(query)) return loader;
  return (
    <RetryErrorState
      compact={compact}
      message={getErrorState(query).errorMessage}
      isRetrying={query.isFetching}
      onRetry={() => void query.refetch()}
    />
  );
}
