/*
 * Wraps the calls of a transfer in query and mutation hooks. The answer to a confirm call is put
 * into the query cache under its tracking id, where useTransferConfirmQuery reads it, so that the
 * screen that shows it needs no second call.
 */
import { useMutation } from "@tanstack/react-query";
import { usePayloadQuery } from "@/core/focus-query";
import { inquireIdentifier } from "@/screens/info/api";
import * as api from "./api";
import { confirmSlot } from "./confirm-slot";

/**
 * Made once, at import, because confirmSlot also sets how long the cache keeps records of this
 * name. The second text is the error for a record that isn't there.
 */
const slot = confirmSlot("TRANSFER_CONFIRM", "Transfer confirm data is missing");
export const transferConfirmQueryKey = slot.keyOf;
export const cacheTransferConfirm = slot.keep;
export const useTransferConfirmQuery = slot.useRecord;

export const useTransferInitiateMutation = () => useMutation({ mutationFn: api.transferInitiate });
export const useTransferTypeMutation = () => useMutation({ mutationFn: api.transferType });
export const useTransferConfirmMutation = () =>
  useMutation({
    mutationFn: api.transferConfirm,
    // The key comes from the request, so the reader must ask with the same tracking id that was
    // sent.
    onSuccess: (response, { payload }) => void cacheTransferConfirm(payload.trackingId, response),
  });
export const useGetTransferCodeMutation = () => useMutation({ mutationFn: api.getTransferCode });
export const useGetTransferReasonsQuery = () =>
  usePayloadQuery({ queryKey: ["TRANSFER_REASONS"], queryFn: api.getTransferReasons });
/** The same, as a field takes them that offers a choice. */
export function useTransferReasonOptions() {
  // Until the reasons have arrived, and when they fail to, the options are an empty list; `query`
  // tells the two apart.
  const query = useGetTransferReasonsQuery();
  const reasons = query.data ?? [];
  return {
    query,
    isLoading: query.isLoading,
    options: reasons.map((one) => ({ value: one.code, label: one.description })),
  };
}

/** Looks up whose destination a copied or typed text names. */
export const useLookupCopiedDestinationMutation = () =>
  useMutation({
    mutationFn: ({ payload }: { payload: { value: string } }) => inquireIdentifier({ identifier: payload.value }),
  });
