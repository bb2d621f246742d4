import { useMutation } from "@tanstack/react-query";
import { usePayloadQuery } from "@/core/focus-query";
import { queryClient } from "@/core/query-client";
import * as api from "./api";
import { payment } from "./gateway-api";

/** Never from the cache: what is owed and who can pay it may have changed since. */
export const useGetBankingPaymentQuery = ({ paymentId, enabled }: { paymentId: string; enabled?: boolean }) =>
  usePayloadQuery({
    queryKey: ["GET_BANKING_PAYMENT", paymentId],
    queryFn: () => api.getBankingPayment({ paymentId }),
    enabled,
    gcTime: 0,
    refetchOnMount: "always",
  });

/** Forgets what the bank has said of a payment, so that it is shown only as the bank tells it next. */
export const askPaymentAnew = (paymentId: string) =>
  queryClient.resetQueries({ queryKey: ["GET_BANKING_PAYMENT", paymentId] });

export const useBankingPaymentApplyCouponMutation = () => useMutation({ mutationFn: api.bankingPaymentApplyCoupon });

/** Asks the bank gateway for its page. */
export const usePaymentMutation = () => useMutation({ mutationFn: payment });
