import { keepPreviousData, useMutation } from "@tanstack/react-query";
import { payloadOf } from "@/core/api/error-state";
import { runConfigAction } from "@/core/config-rows";
import { useFocusQuery } from "@/core/focus-query";
import { usePress } from "@/core/press";
import { toastService } from "@/core/toast";
import { HOLDS_DEBT, queryOf } from "./queries";
import * as api from "./repayment-api";

const GET_CREDIT_REPAYMENT = "GET_CREDIT_REPAYMENT";

export const useGetCreditLoanQuery = ({ creditId }: { creditId: string | undefined }) =>
  useFocusQuery({
    ...HOLDS_DEBT,
    queryKey: [GET_CREDIT_REPAYMENT, "loan", creditId],
    ...queryOf(creditId, (id) => api.getCreditLoan({ creditId: id })),
  });

export const useGetCreditInstallmentDetailQuery = ({ installmentId }: { installmentId: string | undefined }) =>
  useFocusQuery({
    ...HOLDS_DEBT,
    queryKey: [GET_CREDIT_REPAYMENT, "installment", installmentId],
    ...queryOf(installmentId, (id) => api.getCreditInstallmentDetail({ installmentId: id })),
  });

export const useGetCreditRepaymentsQuery = (params: api.CreditRepaymentsParams) =>
  useFocusQuery({
    ...HOLDS_DEBT,
    queryKey: [GET_CREDIT_REPAYMENT, "installments", params],
    queryFn: async () => payloadOf(await api.getCreditRepayments(params)),
  });

/** What the chosen installments cost together; in whatever order they were chosen, it is the same sum. */
export const useGetCreditPaymentSummaryQuery = (installmentIds: string[]) =>
  useFocusQuery({
    queryKey: [GET_CREDIT_REPAYMENT, "summary", [...installmentIds].sort()],
    queryFn: async ({ signal }) =>
      payloadOf(await api.getCreditPaymentSummary({ payload: { installmentIds }, signal })),
    enabled: installmentIds.length > 0,
    placeholderData: keepPreviousData,
  });

export const useCreateCreditPaymentMutation = () => useMutation({ mutationFn: api.createCreditPayment });

/** Asks the bank for a payment, and goes on to where the bank takes it. */
export function useStartCreditPayment() {
  const { mutateAsync: create, isPending } = useCreateCreditPaymentMutation();
  const { onePress, nextStep } = usePress();
  const startPayment = (payload: api.CreditPaymentPayload) =>
    onePress(async () => {
      const preview = (await create({ payload })).data.data;
      if (preview) nextStep(() => runConfigAction(preview.action));
      else toastService.error("اطلاعات پرداخت کامل نیست. لطفاً دوباره تلاش کنید.");
    });
  return { startPayment, isPending };
}
