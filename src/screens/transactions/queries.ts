/*
 * Reads the transactions that match the given filters ten at a time and joins the pages read so
 * far into one list without repeats. The count of those pages serves as the number of the next
 * one, until a page is marked as the last.
 */
import { payloadOf } from "@/core/api/error-state";
import { useInfiniteFocusQuery } from "@/core/focus-query";
import { joinPages, toPage } from "@/core/paging";
import { LISTS_PAYMENTS } from "@/core/query-client";
import * as api from "./api";

const PAGE_SIZE = 10;

/**
 * A field that is absent leaves an empty place between the dashes.
 */
export const transactionKey = ({ transactionId, referenceNumber, balance, date }: api.TransactionRecord) =>
  [transactionId, referenceNumber, balance, date].join("-");

/** Pages are counted from the newest line: one that comes in meanwhile pushes another onto the next page again. */
const withoutRepeats = (transactions: api.TransactionRecord[]) => [
  ...new Map(transactions.map((transaction) => [transactionKey(transaction), transaction])).values(),
];

export const useGetTransactionsInfiniteQuery = (params: api.TransactionFilterParams) =>
  useInfiniteFocusQuery({
    queryKey: ["GET_TRANSACTIONS_INFINITE", params],
    meta: LISTS_PAYMENTS,
    initialPageParam: 0,
    queryFn: async ({ pageParam }) => {
      // Page 0 starts at offset 0, page 3 at offset 30.
      const paging = { length: PAGE_SIZE, offset: pageParam * PAGE_SIZE };
      const { transactions = [] } = payloadOf(await api.getTransactions({ params: { ...params, ...paging } }));
      return toPage(transactions, PAGE_SIZE);
    },
    getNextPageParam: ({ isLast }, pages) => (isLast ? undefined : pages.length),
    select: (pages) => withoutRepeats(joinPages(pages)),
  });
