import type { UseBaseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { getErrorDetail } from "@/core/api/client";
import { LOAD_ERROR } from "@/core/api/error-state";
import { AnimatedLoader } from "./Loaders";
import { RetryErrorState } from "./RetryErrorState";

interface UntilLoadedProps {
  query: Pick<UseBaseQueryResult, "isPending" | "isFetching" | "error" | "errorUpdateCount" | "refetch">;
  /** For content whose outlines are known. */
  loader?: ReactNode;
  /** What is said about a failure that says nothing itself. */
  message?: string;
}

/** Stands where a query's first answer will: the loader, and after a failure the way to try again. */
export function UntilLoaded({
  query,
  loader = <AnimatedLoader mode="dark" />,
  message = LOAD_ERROR,
}: UntilLoadedProps) {
  // A retry after a failed first load is a first load again; its button goes on showing it.
  if (query.isPending && query.errorUpdateCount === 0) return loader;
  return (
    <RetryErrorState
      message={getErrorDetail(query.error) ?? message}
      isRetrying={query.isFetching}
      onRetry={() => void query.refetch()}
    />
  );
}
