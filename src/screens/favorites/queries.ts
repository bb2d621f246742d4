import { useMutation } from "@tanstack/react-query";
import { itemsOf } from "@/core/api/error-state";
import { usePayloadQuery } from "@/core/focus-query";
import { patchPages, usePagedQuery } from "@/core/paging";
import { queryClient } from "@/core/query-client";
import * as api from "./api";

const LIST = "GET_FAVORITE_LIST";
const SHORTEST_SEARCH = 3;

interface ListOptions {
  types?: api.IFavoriteType[];
  subtypes?: string[];
  enabled?: boolean;
  /** As typed; fewer than three characters search for nothing. */
  search?: string;
}

export const useGetFavoriteFiltersQuery = () =>
  usePayloadQuery({
    queryKey: ["GET_FAVORITE_FILTERS"],
    queryFn: api.getFavoriteFilters,
  });

export function useGetFavoriteInfiniteListQuery({ types = ["all"], subtypes, enabled = true, search }: ListOptions) {
  const typed = search?.trim() ?? "";
  const kinds = subtypes?.length ? subtypes : undefined;
  const wanted = typed.length >= SHORTEST_SEARCH ? typed : undefined;
  // Only bills have a kind: beside others the bank isn't asked for it, as it may then send nothing else.
  const isMixed = kinds !== undefined && types.some((type) => type !== api.IFavoriteType.BILL);
  const subtypesAsked = isMixed ? undefined : kinds;
  return usePagedQuery({
    queryKey: [LIST, types, kinds, wanted],
    ask: async (page) =>
      itemsOf(await api.getFavoriteList({ params: { ...page, types, subtypes: subtypesAsked, search: wanted } })),
    isListed: isMixed
      ? ({ type, subType = "" }) => type !== api.IFavoriteType.BILL || kinds.includes(subType)
      : undefined,
    limit: 10,
    enabled,
  });
}

const changeLists = (change: (items: api.FavoriteItem[]) => api.FavoriteItem[]) => patchPages([LIST], change);

export const refreshLists = () => queryClient.invalidateQueries({ queryKey: [LIST] });

export const useUpdateFavoriteItemMutation = () =>
  useMutation({
    mutationKey: ["EDIT_FAVORITE_ITEM"],
    mutationFn: api.editFavoriteItem,
    onSuccess: ({ data: { data: renamed } }, { payload }) =>
      changeLists((items) =>
        items.map((item) => (item.id === payload.id ? { ...item, ...payload, ...renamed } : item)),
      ),
  });

export const useDeleteFavoriteItemMutation = () =>
  useMutation({
    mutationKey: ["DELETE_FAVORITE_ITEM"],
    mutationFn: api.deleteFavoriteItem,
    onSuccess: (_response, { params }) => {
      changeLists((items) => items.filter((item) => item.id !== params.id));
      void refreshLists();
    },
  });

/** First line of a favourite's row: its title, then its bank. */
export const formatFavoriteDescription = (description?: string, bankName?: string) =>
  [description, bankName].filter(Boolean).join(" - ") || " ";
