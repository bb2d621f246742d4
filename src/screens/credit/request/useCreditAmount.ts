/*
 * Keeps the chosen amount and duration and has every new choice estimated. The choice drives the
 * query, and its last good answer is kept, so that a form remains on show while the next answer is
 * under way. Submitting saves the figures of the current answer and then goes on to the summary
 * step.
 */
import { useState } from "react";
import { usePress } from "@/core/press";
import type { CreditAmountForm, CreditAmountParams } from "@/screens/credit/request-api";
import { useEstimateCreditAmountQuery, useSaveCreditAmountMutation } from "@/screens/credit/request-queries";
import { creditRequestPath } from "@/screens/credit/rules";

/** The customer's choice over the answer to the one before. */
const withChoice = (form: CreditAmountForm, { amount, option }: CreditAmountParams): CreditAmountForm => ({
  ...form,
  amount: { ...form.amount, value: amount ?? form.amount.value },
  durations: { ...form.durations, selected: option ?? form.durations.selected },
});

/** How much is borrowed and for how long; the bank answers to each choice. */
export function useCreditAmount({ requestId }: { requestId: string | undefined }) {
  const [params, setParams] = useState<CreditAmountParams>({});
  const [accepted, setAccepted] = useState<CreditAmountForm>();
  const estimateQuery = useEstimateCreditAmountQuery({ requestId, params });
  const save = useSaveCreditAmountMutation();
  const { onePress, nextStep } = usePress();

  const answer = estimateQuery.isSuccess ? (estimateQuery.data ?? undefined) : undefined;
  // Sets state during render, which React allows if it is guarded: the next pass finds the same
  // object and stops.
  if (answer && answer !== accepted) setAccepted(answer);
  // With 100 accepted and 150 just chosen, the form shows 150 beside the older figures until the
  // answer arrives, and then whatever amount that answer holds.
  const form = answer ?? (accepted && withChoice(accepted, params));
  const isEstimating = estimateQuery.isFetching;
  const isSubmitting = save.isPending;
  const canContinue = Boolean(answer) && !isEstimating && !isSubmitting;

  return {
    estimateQuery,
    form,
    isEstimating,
    isSubmitting,
    isBusy: isEstimating || isSubmitting,
    canContinue,

    setAmount: (amount: number) => {
      // setParams replaces the whole choice, so the selected duration is sent along with the
      // amount.
      if (form && Number.isFinite(amount) && !isSubmitting) setParams({ amount, option: form.durations.selected });
    },
    setOption: (option: string) => {
      const isOffered = form?.durations.options.some(({ key, enabled }) => key === option && enabled);
      if (isOffered && !isSubmitting) setParams({ amount: form?.amount.value, option });
    },

    handleSubmit: () =>
      onePress(async () => {
        // Repeats the button's condition, and without a current answer there would be no figures
        // to save.
        if (!requestId || !answer || !canContinue) return;
        // What the bank has accepted, wherever the slider stands.
        const payload = { amount: answer.amount.value, option: answer.durations.selected };
        // A failed save throws here, so the step forward is not taken.
        await save.mutateAsync({ requestId, payload });
        nextStep(creditRequestPath(requestId, "summary"));
      }),
  };
}
