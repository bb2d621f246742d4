import { useMutation } from "@tanstack/react-query";
import { itemsOf } from "@/core/api/error-state";
import { useFocusQuery, useInfiniteFocusQuery, usePayloadQuery } from "@/core/focus-query";
import { joinPages, toPage } from "@/core/paging";
import { useConfig } from "@/core/remote-config";
import * as api from "./api";
import { dropIgnoredCursorPage, getCursorNextPageParam } from "./pages";

const PAGE_SIZE = 20;
/** How many of each the landing page shows. */
export const LANDING_LIMIT = 5;

export const useTiksaYariCharitiesInfiniteQuery = ({ limit = PAGE_SIZE } = {}) =>
  useInfiniteFocusQuery({
    queryKey: ["GET_TIKSAYARI_CHARITIES", limit],
    initialPageParam: "",
    queryFn: async ({ pageParam: lastId }) => {
      const charities = itemsOf(await api.listCharities({ params: { limit, ...(lastId && { lastId }) } }));
      return toPage(dropIgnoredCursorPage(charities, lastId), limit);
    },
    getNextPageParam: getCursorNextPageParam,
    select: joinPages,
  });

interface CampaignsOptions {
  state: api.CampaignState;
  /** None stands for all. */
  charityIds?: string[];
  limit?: number;
}

export function useTiksaYariCampaignsInfiniteQuery({ state, charityIds = [], limit = PAGE_SIZE }: CampaignsOptions) {
  // The same charities in another order are the same list.
  const sorted = [...charityIds].sort();
  return useInfiniteFocusQuery({
    queryKey: ["GET_TIKSAYARI_CAMPAIGNS", state, sorted, limit],
    initialPageParam: "",
    queryFn: async ({ pageParam: lastId }) => {
      const params = { state, limit, ...(lastId && { lastId }), ...(sorted.length > 0 && { charityIds: sorted }) };
      return toPage(dropIgnoredCursorPage(itemsOf(await api.listCampaigns({ params })), lastId), limit);
    },
    getNextPageParam: getCursorNextPageParam,
    select: joinPages,
  });
}

export const useTiksaYariLandingCampaignsQuery = (limit = LANDING_LIMIT) =>
  useFocusQuery({
    queryKey: ["GET_TIKSAYARI_LANDING_CAMPAIGNS", limit],
    queryFn: async () => itemsOf(await api.listCampaigns({ params: { state: "ACTIVE", limit } })),
  });

export const useTiksaYariCharityDetailQuery = (id: string) =>
  usePayloadQuery({
    queryKey: ["GET_TIKSAYARI_CHARITY_DETAIL", id],
    queryFn: () => api.getCharityDetail({ id }),
    enabled: Boolean(id),
  });

export const useTiksaYariCampaignDetailQuery = (id: string) =>
  usePayloadQuery({
    queryKey: ["GET_TIKSAYARI_CAMPAIGN_DETAIL", id],
    queryFn: () => api.getCampaignDetail({ id }),
    enabled: Boolean(id),
  });

export const useInitiateDirectDonationMutation = () =>
  useMutation({ mutationKey: ["INITIATE_TIKSAYARI_DIRECT_DONATION"], mutationFn: api.initiateDirectDonation });
export const useInitiateCampaignDonationMutation = () =>
  useMutation({ mutationKey: ["INITIATE_TIKSAYARI_CAMPAIGN_DONATION"], mutationFn: api.initiateCampaignDonation });

/** The amounts that a page of gifts offers: its own, else those that hold everywhere. */
export function useQuickAmounts(own: number[] = []) {
  const common = useConfig()?.charity?.quickAmounts ?? [];
  return own.length > 0 ? own : common;
}
