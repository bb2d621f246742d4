import { useMutation } from "@tanstack/react-query";
import { usePayloadQuery } from "@/core/focus-query";
import { queryClient } from "@/core/query-client";
import * as api from "./api";

export const GET_CARD_DETAILS = "GET_CARD_DETAILS";
const GET_CARD_LIST = "GET_CARD_LIST";

/** Also after a failure: when only its answer got lost, the bank has changed the card all the same. */
const changesCard = {
  onSettled: () => {
    for (const key of [GET_CARD_DETAILS, GET_CARD_LIST]) {
      void queryClient.resetQueries({ queryKey: [key] });
    }
  },
};

export const useGetCardListQuery = () => usePayloadQuery({ queryKey: [GET_CARD_LIST], queryFn: api.getCardList });
export const useGetCardDetailsQuery = () =>
  usePayloadQuery({ queryKey: [GET_CARD_DETAILS], queryFn: api.getCardDetails });

export const useGetCardTemplatesQuery = () =>
  usePayloadQuery({ queryKey: ["GET_CARD_TEMPLATES"], queryFn: api.getCardTemplates });
export const useGetEligibilityReissueMutation = () => useMutation({ mutationFn: api.getEligibilityReissue });
export const useIssueCardMutation = () => useMutation({ mutationFn: api.issueCard, ...changesCard });
export const useReIssueCardMutation = () => useMutation({ mutationFn: api.reIssueCard, ...changesCard });
export const useActivateCardMutation = () => useMutation({ mutationFn: api.activateCard, ...changesCard });
export const useCardDeliverySummaryQuery = ({ addressId, enabled = true }: { addressId: string; enabled?: boolean }) =>
  usePayloadQuery({
    queryKey: ["CARD_DELIVERY_SUMMARY", addressId],
    queryFn: () => api.getCardDeliverySummary({ addressId }),
    enabled: enabled && Boolean(addressId),
  });
export const useCardOrderMutation = () => useMutation({ mutationFn: api.initiateCardOrder });

export const useCardDeliveryTrackingQuery = () =>
  usePayloadQuery({ queryKey: ["CARD_DELIVERY_TRACKING"], queryFn: api.cardDeliveryTracking });
export const useConfirmCardDeliveryTrackingMutation = () =>
  useMutation({ mutationFn: api.confirmCardDeliveryTracking, ...changesCard });

export const useChangeFirstCardPasswordMutation = () => useMutation({ mutationFn: api.changeFirstPassword });
export const useChangeSecondCardPasswordMutation = () => useMutation({ mutationFn: api.changeSecondPassword });
export const useSendOtpForCardOperationMutation = () => useMutation({ mutationFn: api.sendOtpForCardOperation });
export const useResetFirstCardPasswordMutation = () => useMutation({ mutationFn: api.resetFirstPassword });
export const useResetSecondCardPasswordMutation = () => useMutation({ mutationFn: api.resetSecondPassword });
export const useSendCvv2BySmsMutation = () => useMutation({ mutationFn: api.sendCvv2BySms });

export const useInitiateTemporaryDeactivationMutation = () =>
  useMutation({ mutationFn: api.initiateTemporaryDeactivation });
export const useInitiateReactivationMutation = () => useMutation({ mutationFn: api.initiateReactivation });
export const useCloseCardMutation = () => useMutation({ mutationFn: api.closeCard, ...changesCard });

export const useGetVipCardTemplatesQuery = () =>
  usePayloadQuery({ queryKey: ["GET_VIP_CARD_TEMPLATES"], queryFn: api.getVipCardTemplates });
export const useVipCardSummaryMutation = () => useMutation({ mutationFn: api.getVipCardSummary });
export const useVipCardOrderMutation = () => useMutation({ mutationFn: api.initiateVipCardOrder });
