import { QueryObserver, useMutation } from "@tanstack/react-query";
import { router } from "expo-router";
import { useEffect } from "react";
import type { ApiResponse } from "@/core/api/client";
import { usePayloadQuery } from "@/core/focus-query";
import type { Id } from "@/core/format/records";
import { openPayment } from "@/core/navigation";
import { usePress } from "@/core/press";
import { HOLDS_BALANCE, queryClient } from "@/core/query-client";
import * as api from "./api";
import { canAutoRedirectToPayment } from "./terms";

const FRESH_FOR_MS = 300_000;

export const generalBillInquiryQueryKey = (request: api.BillInquiryRequest) => ["GET_GENERAL_BILL_INQUIRY", request];

const inquiryOptions = (payload: api.BillInquiryRequest) => ({
  queryKey: generalBillInquiryQueryKey(payload),
  queryFn: () => api.billGeneralInquiry({ payload }),
  staleTime: FRESH_FOR_MS,
  refetchOnMount: false,
  meta: HOLDS_BALANCE,
});

/** Only the members that have a value: what is absent must be so in the body, in the cache key and in the address. */
export const buildBillGeneralInquiryParams = (request: api.BillInquiryRequest): api.BillInquiryRequest =>
  Object.fromEntries(Object.entries(request).filter(([, value]) => value));

let letGo = () => {};

/**
 * Opens the page of a bill. The answer about it, or the call for one that starts here, is held until that page stands,
 * however slow the phone.
 */
export function openBillResult(request: api.BillInquiryRequest, answer?: ApiResponse<api.BillInquiryResult>) {
  const payload = buildBillGeneralInquiryParams(request);
  letGo();
  if (answer) queryClient.setQueryData(generalBillInquiryQueryKey(payload), answer);
  letGo = new QueryObserver(queryClient, inquiryOptions(payload)).subscribe(() => {});
  router.navigate({ pathname: "/bill/response", params: { ...payload } });
}

export function useBillGeneralInquiryQuery({
  payload,
  enabled = true,
}: {
  payload: api.BillInquiryRequest;
  enabled?: boolean;
}) {
  const query = usePayloadQuery({ ...inquiryOptions(payload), enabled });
  useEffect(() => letGo(), []);
  return query;
}

export const initiateBillPayment = (trackingId: Id) => api.billInitiatePayment({ payload: { trackingId, name: "" } });
export const useBillInitiatePaymentMutation = () => useMutation({ mutationFn: initiateBillPayment });

/** Asks for a bill, and resolves to what opens next: its payment when there is nothing to choose, or else the result. */
async function submitBillGeneralInquiry(filledIn: api.BillInquiryRequest): Promise<() => void> {
  const request = buildBillGeneralInquiryParams(filledIn);
  const response = await api.billGeneralInquiry({ payload: request });
  const result = response.data.data ?? {};
  const trackingId = canAutoRedirectToPayment(result) && result.terms?.[0]?.trackingId;
  if (trackingId) {
    const { data } = await initiateBillPayment(trackingId);
    return () => openPayment(data.data?.paymentId, data);
  }
  return () => openBillResult(request, response);
}

export function useSubmitBillGeneralInquiry() {
  const { nextStep } = usePress();
  const { mutateAsync, isPending } = useMutation({ mutationFn: submitBillGeneralInquiry });
  return {
    isPending,
    // Given with the call, `onSuccess` stays away once the form is gone, which a change of tab is enough for.
    submit: (request: api.BillInquiryRequest) => mutateAsync(request, { onSuccess: nextStep }),
  };
}
