import { useInfiniteQuery, useQuery } from "@tanstack/react-query";
import { payloadOf } from "@/core/api/error-state";
import { useFocusQuery } from "@/core/focus-query";
import * as api from "./api";

const PAGE_SIZE = 10;

/** Pages go on from the last receipt of the page before; only a full page has a next one. */
export const useGetArchiveInfiniteQuery = ({ params }: { params: Record<string, string | undefined> }) =>
  useInfiniteQuery({
    queryKey: ["GET_ARCHIVE_LIST", params],
    initialPageParam: "",
    queryFn: async ({ pageParam }) => {
      const response = await api.getArchiveList({ params: { lastId: pageParam, limit: PAGE_SIZE, ...params } });
      return payloadOf(response).archives ?? [];
    },
    getNextPageParam: (page) => (page.length < PAGE_SIZE ? undefined : page.at(-1)?.transactions.at(-1)?.id),
  });

export const useGetArchiveQuery = ({ id }: { id: string }) =>
  useFocusQuery({ queryKey: ["GET_ARCHIVE", id], queryFn: () => api.getArchive({ id }) });

export const useGetArchiveFilters = () =>
  useQuery({
    queryKey: ["GET_ARCHIVE_FILTERS"],
    queryFn: api.getArchiveFilters,
    staleTime: Infinity,
    gcTime: Infinity,
  });
