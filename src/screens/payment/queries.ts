import { useMutation } from "@tanstack/react-query";
import type { ApiResponse } from "@/core/api/client";
import { withBiometricConfirmation } from "@/core/biometric-confirmation";
import { useFocusQuery } from "@/core/focus-query";
import { queryClient } from "@/core/query-client";
import * as api from "./api";
import { payment } from "./gateway-api";

const normalized = (response: ApiResponse<unknown>): ApiResponse<api.BankingPaymentRecord> => ({
  ...response,
  data: { ...response.data, data: api.normalizeBankingPayment(response.data.data) },
});

/** Never from the cache: what is owed and who can pay it may have changed since. */
export const useGetBankingPaymentQuery = ({ paymentId, enabled }: { paymentId: string; enabled?: boolean }) =>
  useFocusQuery({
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

const pay = withBiometricConfirmation(api.bankingPayment);
/** A loan's installment may be what was paid. */
const changedByPayment = ["GET_CREDIT_REPAYMENT", "GET_CREDIT_HOME", "GET_CREDIT_TYPES"];

export const useBankingPaymentMutation = () =>
  useMutation({
    mutationFn: pay,
    onSuccess: () => changedByPayment.forEach((key) => void queryClient.invalidateQueries({ queryKey: [key] })),
  });

/** Asks the bank gateway for its page. */
export const usePaymentMutation = () => useMutation({ mutationFn: payment });
