import { useMutation } from "@tanstack/react-query";
import type { ApiResponse } from "@/core/api/client";
import { usePayloadQuery } from "@/core/focus-query";
import { isUnreadable } from "@/core/format/records";
import { queryClient } from "@/core/query-client";
import * as api from "./api";
import { payment } from "./gateway-api";

function normalized(response: ApiResponse<unknown>): ApiResponse<api.BankingPaymentRecord> {
  const data = api.normalizeBankingPayment(response.data.data);
  if (isUnreadable(data.methods)) throw new Error("None of the ways to pay can be read.");
  return { ...response, data: { ...response.data, data } };
}

/** Never from the cache: what is owed and who can pay it may have changed since. */
export const useGetBankingPaymentQuery = ({ paymentId, enabled }: { paymentId: string; enabled?: boolean }) =>
  usePayloadQuery({
    queryKey: ["GET_BANKING_PAYMENT", paymentId],
    queryFn: async () => normalized(await api.getBankingPayment({ paymentId })),
    enabled,
    gcTime: 0,
    refetchOnMount: "always",
  });

/** Forgets what the bank has said of a payment, so that it is shown only as the bank tells it next. */
export const askPaymentAnew = (paymentId: string) =>
  queryClient.resetQueries({ queryKey: ["GET_BANKING_PAYMENT", paymentId] });

export const useBankingPaymentApplyCouponMutation = () =>
  useMutation({
    mutationFn: async (request: Parameters<typeof api.bankingPaymentApplyCoupon>[0]) =>
      normalized(await api.bankingPaymentApplyCoupon(request)),
  });

/** Asks the bank gateway for its page. */
export const usePaymentMutation = () => useMutation({ mutationFn: payment });
