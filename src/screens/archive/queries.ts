/*
 * Connects the archive's requests with the query cache: the endless list, a single receipt and the
 * filter choices. Filters are part of the list's key, so each combination has pages of its own.
 */
import { useQuery } from "@tanstack/react-query";
import { payloadOf, toPayload } from "@/core/api/error-state";
import { useInfiniteFocusQuery, usePayloadQuery } from "@/core/focus-query";
import { receiptKey } from "@/core/navigation";
import { joinPages, toPage } from "@/core/paging";
import { LISTS_PAYMENTS } from "@/core/query-client";
import * as api from "./api";

/**
 * Used both as the limit of the request and for telling the last page; the two have to agree.
 */
const PAGE_SIZE = 10;

/** Pages go on from the last receipt of the page before. */
export const useGetArchiveInfiniteQuery = ({ params }: { params: Record<string, string | undefined> }) =>
  useInfiniteFocusQuery({
    queryKey: ["GET_ARCHIVE_LIST", params],
    meta: LISTS_PAYMENTS,
    initialPageParam: "",
    queryFn: async ({ pageParam }) => {
      // The first page asks with an empty `lastId`. The filters are spread last and would win over
      // a paging parameter of the same name.
      const response = await api.getArchiveList({ params: { lastId: pageParam, limit: PAGE_SIZE, ...params } });
      return toPage(payloadOf(response).archives ?? [], PAGE_SIZE);
    },
    // If the last page holds the moments [a, b] and [c], the next one starts after "c". Empty
    // moments add nothing to the flat list, and a page without any receipt gives undefined, which
    // ends the paging.
    getNextPageParam: ({ items, isLast }) =>
      isLast ? undefined : items.flatMap(({ transactions }) => transactions).at(-1)?.id,
    // A moment without receipts shows nothing.
    select: (pages) => joinPages(pages).filter(({ transactions }) => transactions.length > 0),
  });

export const useGetArchiveQuery = ({ id }: { id: string }) =>
  usePayloadQuery({ queryKey: receiptKey(id), queryFn: () => api.getArchive({ id }) });

/**
 * The choices count as fresh for good and stay cached with no screen using them, so opening the
 * filters again needs no request.
 */
export const useGetArchiveFilters = () =>
  useQuery({
    queryKey: ["GET_ARCHIVE_FILTERS"],
    queryFn: api.getArchiveFilters,
    select: toPayload,
    staleTime: Infinity,
    gcTime: Infinity,
  });
