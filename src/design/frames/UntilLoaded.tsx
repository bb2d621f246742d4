import type { UseBaseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { getErrorState } from "@/core/api/error-state";
import { AnimatedLoader } from "./Loaders";
import { RetryErrorState } from "./RetryErrorState";

interface UntilLoadedProps {
  query: Pick<UseBaseQueryResult, "isPending" | "isFetching" | "isError" | "error" | "errorUpdateCount" | "refetch">;
  /** For content whose outlines are known. */
  loader?: ReactNode;
}

/** Stands where a query's first answer will: the loader, and after a failure the way to try again. */
export function UntilLoaded({ query, loader = <AnimatedLoader mode="dark" /> }: UntilLoadedProps) {
  // A retry after a failed first load is a first load again; its button goes on showing it.
  if (query.isPending && query.errorUpdateCount === 0) return loader;
  return (
    <RetryErrorState
      message={getErrorState(query).errorMessage}
      isRetrying={query.isFetching}
      onRetry={() => void query.refetch()}
    />
  );
}
