import type { ApiEnvelope, ApiResponse } from "./client";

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

/** For queries that keep only the payload: a read that comes without it has failed. */
export function payloadOf<Data>({ data }: ApiResponse<Data>): NonNullable<Data> {
  if (data.data == null) throw new Error(data.detail || "The answer has no payload.");
  return data.data;
}
