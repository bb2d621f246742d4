import type { ApiEnvelope } from "./client";

interface QueryOutcome {
  data?: { data: Partial<ApiEnvelope> };
  isError: boolean;
  isFetched: boolean;
}

/** What a retry state shows for a query: a failed call, or an answer whose envelope is a refusal. */
export function getErrorState({ data, isError, isFetched }: QueryOutcome) {
  const isRefused = isFetched && data?.data.success === false;
  return {
    hasError: isError || isRefused,
    errorMessage: (isRefused && data.data.detail) || "در برقراری ارتباط مشکلی پیش آمده است",
  };
}
