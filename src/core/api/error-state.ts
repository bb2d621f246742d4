import { type ApiResponse, getErrorDetail } from "./client";

export const LOAD_ERROR = "در برقراری ارتباط مشکلی پیش آمده است";

/** What a retry state says about a query: the bank's own words, where it has sent some. */
export const getErrorState = ({ isError, error }: { isError: boolean; error: unknown }) => ({
  hasError: isError,
  errorMessage: getErrorDetail(error) ?? LOAD_ERROR,
});

/** For a query's `select`: screens get the payload alone, or nothing where the bank has sent none. */
export const toPayload = <Data>({ data }: ApiResponse<Data>): Data => data.data;

/** For queries that keep only the payload: a read that comes without it has failed. */
export function payloadOf<Data>({ data }: ApiResponse<Data>): NonNullable<Data> {
  if (data.data == null) throw new Error("The answer has no payload.");
  return data.data;
}

/** The same for lists: one that is missing is empty. */
export const itemsOf = <Item>({ data }: ApiResponse<Item[] | undefined>): Item[] => data.data ?? [];
