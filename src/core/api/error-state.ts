import type { ApiEnvelope, ApiResponse } from "./client";

interface QueryOutcome {
  data?: { data: Partial<ApiEnvelope> };
  isError: boolean;
  isFetched: boolean;
}

export const LOAD_ERROR = "در برقراری ارتباط مشکلی پیش آمده است";

/** What a retry state shows for a query: a failed call, or an answer whose envelope is a refusal. */
export function getErrorState({ data, isError, isFetched }: QueryOutcome) {
  const isRefused = isFetched && data?.data.success === false;
  return {
    hasError: isError || isRefused,
    errorMessage: (isRefused && data.data.detail) || LOAD_ERROR,
  };
}

/** For queries that keep only the payload: a read that comes without it has failed. */
export function payloadOf<Data>({ data }: ApiResponse<Data>): NonNullable<Data> {
  if (data.data == null) throw new Error(data.detail || "The answer has no payload.");
  return data.data;
}

/** The same for lists: one that is missing is empty, one that was refused has failed. */
export function itemsOf<Item>({ data }: ApiResponse<Item[] | null | undefined>): Item[] {
  if (data.success === false) throw new Error(data.detail || "The list was refused.");
  return Array.isArray(data.data) ? data.data : [];
}
