import { useMutation } from "@tanstack/react-query";
import { usePayloadQuery } from "@/core/focus-query";
import { queryClient } from "@/core/query-client";
import * as api from "./api";
import { payment } from "./gateway-api";

const paymentQuery = (paymentId: string) => ({
  queryKey: ["GET_BANKING_PAYMENT", paymentId],
  queryFn: () => api.getBankingPayment({ paymentId }),
});

/** Never from the cache: what is owed and who can pay it may have changed since. */
export const useGetBankingPaymentQuery = ({ paymentId, enabled }: { paymentId: string; enabled?: boolean }) =>
  usePayloadQuery({
    ...paymentQuery(paymentId),
    enabled,
    gcTime: 0,
    refetchOnMount: "always",
  });

/** Forgets what the bank has said of a payment: a checkout in front shows it only as the bank tells it next. */
export const forgetPayment = (paymentId: string) =>
  void queryClient.resetQueries({ queryKey: paymentQuery(paymentId).queryKey });

/** The same for whoever wants to know the answer too. It is asked for only once. */
export function askPaymentAnew(paymentId: string) {
  forgetPayment(paymentId);
  return queryClient.fetchQuery({ ...paymentQuery(paymentId), gcTime: 0 });
}

export const useBankingPaymentApplyCouponMutation = () => useMutation({ mutationFn: api.bankingPaymentApplyCoupon });

/** Asks the bank gateway for its page. */
export const usePaymentMutation = () => useMutation({ mutationFn: payment });
