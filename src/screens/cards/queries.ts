/*
 * Wraps the card requests in hooks: reads that a screen shows as soon as it opens become queries,
 * and calls that wait for a press or another step become mutations.
 */
import { useMutation } from "@tanstack/react-query";
import { usePayloadQuery } from "@/core/focus-query";
import { HOLDS_BALANCE } from "@/core/query-client";
import * as api from "./api";

/**
 * A constant of its own, unlike the inline keys below, so that other code can name this query
 * without repeating the string.
 */
export const GET_CARD_DETAILS = "GET_CARD_DETAILS";

export const useGetCardListQuery = () =>
  usePayloadQuery({ queryKey: ["GET_CARD_LIST"], queryFn: api.getCardList, meta: HOLDS_BALANCE });
export const useGetCardDetailsQuery = () =>
  usePayloadQuery({ queryKey: [GET_CARD_DETAILS], queryFn: api.getCardDetails, meta: HOLDS_BALANCE });

export const useGetCardTemplatesQuery = () =>
  usePayloadQuery({ queryKey: ["GET_CARD_TEMPLATES"], queryFn: api.getCardTemplates });
/**
 * Only a read, but as a mutation it runs when called and not on mount.
 */
export const useGetEligibilityReissueMutation = () => useMutation({ mutationFn: api.getEligibilityReissue });
export const useCardDeliverySummaryQuery = ({ addressId, enabled = true }: { addressId: string; enabled?: boolean }) =>
  usePayloadQuery({
    queryKey: ["CARD_DELIVERY_SUMMARY", addressId],
    // The address is part of the key, so each one has its own cached summary. An empty addressId
    // keeps the query off even when enabled is true.
    queryFn: () => api.getCardDeliverySummary({ addressId }),
    enabled: enabled && Boolean(addressId),
  });

export const useCardDeliveryTrackingQuery = () =>
  usePayloadQuery({ queryKey: ["CARD_DELIVERY_TRACKING"], queryFn: api.cardDeliveryTracking });

export const useSendOtpForCardOperationMutation = () => useMutation({ mutationFn: api.sendOtpForCardOperation });

export const useInitiateTemporaryDeactivationMutation = () =>
  useMutation({ mutationFn: api.initiateTemporaryDeactivation });
export const useInitiateReactivationMutation = () => useMutation({ mutationFn: api.initiateReactivation });

export const useGetVipCardTemplatesQuery = () =>
  usePayloadQuery({ queryKey: ["GET_VIP_CARD_TEMPLATES"], queryFn: api.getVipCardTemplates });
export const useVipCardSummaryMutation = () => useMutation({ mutationFn: api.getVipCardSummary });
