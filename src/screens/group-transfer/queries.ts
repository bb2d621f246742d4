import { useIsMutating, useMutation } from "@tanstack/react-query";
import { usePayloadQuery } from "@/core/focus-query";
import * as api from "./api";

const STATUS_POLL_MS = 30_000;
const RECIPIENT_CHANGE = ["GROUP_TRANSFER_RECIPIENT_CHANGE"];

export const useGetTransferGroupTypesQuery = () =>
  usePayloadQuery({ queryKey: ["TRANSFER_GROUP_TYPES"], queryFn: api.getTransferGroupTypes });
export const useGetGroupTransferRecipientsQuery = ({ trackingId }: { trackingId: string }) =>
  usePayloadQuery({
    queryKey: ["GROUP_TRANSFER_RECIPIENTS", trackingId],
    queryFn: () => api.getGroupTransferRecipients({ trackingId }),
    enabled: Boolean(trackingId),
  });
/** Asks again and again as long as the customer looks at it. */
export const useGetGroupTransferStatusQuery = ({ groupId }: { groupId: string }) =>
  usePayloadQuery({
    queryKey: ["GROUP_TRANSFER_STATUS", groupId],
    queryFn: () => api.getGroupTransferStatus({ groupId }),
    refetchInterval: STATUS_POLL_MS,
  });

export const useInitiateGroupTransferMutation = () => useMutation({ mutationFn: api.initiateGroupTransfer });
export const useAddGroupTransferRecipientMutation = () =>
  useMutation({ mutationKey: RECIPIENT_CHANGE, mutationFn: api.addGroupTransferRecipient });
export const useRemoveGroupTransferRecipientMutation = () =>
  useMutation({ mutationKey: RECIPIENT_CHANGE, mutationFn: api.removeGroupTransferRecipient });
/** While recipients come or go, nobody knows what the group costs. */
export const useIsChangingRecipients = () => useIsMutating({ mutationKey: RECIPIENT_CHANGE }) > 0;

export const useGetGroupTransferCodeMutation = () => useMutation({ mutationFn: api.getGroupTransferCode });
