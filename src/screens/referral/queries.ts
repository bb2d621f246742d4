import { itemsOf } from "@/core/api/error-state";
import { useInfiniteFocusQuery, usePayloadQuery } from "@/core/focus-query";
import * as api from "./api";

const PAGE_SIZE = 10;

export const useGetReferralCodeQuery = () =>
  usePayloadQuery({ queryKey: ["GET_REFERRAL_CODE"], queryFn: api.getReferralCode });

/** A short page may have a next one too: only a page that brings nothing further is the last. */
export const useGetStatsInfiniteQuery = () =>
  useInfiniteFocusQuery({
    queryKey: ["GET_STATS"],
    initialPageParam: "",
    queryFn: async ({ pageParam }) => itemsOf(await api.getStats({ params: { lastId: pageParam, limit: PAGE_SIZE } })),
    getNextPageParam: (page, _pages, from) => (page.at(-1)?.id === from ? undefined : page.at(-1)?.id),
  });

/** Names whoever has invited a new customer. */
export const useGetValidateReferralCodeQuery = ({ code }: { code: string }) =>
  usePayloadQuery({
    queryKey: ["GET_VALIDATE_REFERRAL_CODE", code],
    queryFn: () => api.validateReferralCode({ code }),
  });
