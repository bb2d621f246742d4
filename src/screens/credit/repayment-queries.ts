import { keepPreviousData, useMutation } from "@tanstack/react-query";
import { isRefusal } from "@/core/api/client";
import { payloadOf } from "@/core/api/error-state";
import { runConfigAction } from "@/core/config-rows";
import { useFocusQuery } from "@/core/focus-query";
import { usePress } from "@/core/press";
import { HOLDS_BALANCE, KEPT_FOR_RETURN, queryClient } from "@/core/query-client";
import { toastService } from "@/core/toast";
import { queryOf } from "./queries";
import * as api from "./repayment-api";

const GET_CREDIT_REPAYMENT = "GET_CREDIT_REPAYMENT";

export const useGetCreditLoanQuery = ({ creditId }: { creditId: string | undefined }) =>
  useFocusQuery({
    queryKey: [GET_CREDIT_REPAYMENT, "loan", creditId],
    ...queryOf(creditId, (id) => api.getCreditLoan({ creditId: id })),
    meta: HOLDS_BALANCE,
  });

export const useGetCreditInstallmentDetailQuery = ({ installmentId }: { installmentId: string | undefined }) =>
  useFocusQuery({
    queryKey: [GET_CREDIT_REPAYMENT, "installment", installmentId],
    ...queryOf(installmentId, (id) => api.getCreditInstallmentDetail({ installmentId: id })),
    meta: HOLDS_BALANCE,
  });

export const useGetCreditRepaymentsQuery = (params: api.CreditRepaymentsParams) =>
  useFocusQuery({
    // Its tabs take each other's place.
    ...KEPT_FOR_RETURN,
    queryKey: [GET_CREDIT_REPAYMENT, "installments", params],
    queryFn: async () => payloadOf(await api.getCreditRepayments(params)),
    meta: HOLDS_BALANCE,
  });

/** What the chosen installments cost together; in whatever order they were chosen, it is the same sum. */
export const useGetCreditPaymentSummaryQuery = (installmentIds: string[]) =>
  useFocusQuery({
    queryKey: [GET_CREDIT_REPAYMENT, "summary", [...installmentIds].sort()],
    queryFn: async ({ signal }) =>
      payloadOf(await api.getCreditPaymentSummary({ payload: { installmentIds }, signal })),
    enabled: installmentIds.length > 0,
    meta: HOLDS_BALANCE,
    placeholderData: keepPreviousData,
  });

export const useCreateCreditPaymentMutation = () => useMutation({ mutationFn: api.createCreditPayment });

/** Asks the bank for a payment, and goes on to where the bank takes it. */
export function useStartCreditPayment() {
  const { mutateAsync: create, isPending } = useCreateCreditPaymentMutation();
  const { onePress, nextStep } = usePress();
  const startPayment = (payload: api.CreditPaymentPayload) =>
    onePress(async () => {
      // Refused when it has been paid elsewhere: the next installment looks just like it.
      const onError = (error: Error) =>
        isRefusal(error) && void queryClient.invalidateQueries({ queryKey: [GET_CREDIT_REPAYMENT] });
      const preview = (await create({ payload }, { onError })).data.data;
      if (preview) nextStep(() => runConfigAction(preview.action));
      else toastService.error("اطلاعات پرداخت کامل نیست. لطفاً دوباره تلاش کنید.");
    });
  return { startPayment, isPending };
}
