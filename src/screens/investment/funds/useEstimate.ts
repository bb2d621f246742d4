import { useEffect, useEffectEvent, useRef } from "react";
import type { UseFormReturn } from "react-hook-form";
import { wholeRials } from "@/core/format/numbers";
import { useGetInvestEstimateMutation } from "@/screens/investment/queries";

const TYPING_PAUSE_MS = 500;

interface EstimateOptions {
  minimum: number;
  unitPrice: string | number | undefined;
  /** What all units come to, in rials, once that is known. */
  holding: string | number | undefined;
}

/**
 * Asks how many units an amount makes, once the customer pauses; only the answer about the latest amount counts. A new
 * price leaves the amount that they have typed as it is, and everything stays everything.
 */
export function useEstimate(
  { getValues, setValue, clearErrors }: UseFormReturn<{ amount: string }>,
  { minimum, unitPrice, holding }: EstimateOptions,
) {
  const { data, isPending, mutate, reset } = useGetInvestEstimateMutation();
  const tookAll = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const estimate = (text: string) => {
    tookAll.current = false;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      const amount = Number(text.replaceAll(",", ""));
      if (amount > 0 && amount >= minimum) mutate({ params: { amount } });
      else reset();
    }, TYPING_PAUSE_MS);
  };
  const takeAll = (worth: string) => {
    clearErrors("amount");
    setValue("amount", worth);
    estimate(worth);
    tookAll.current = true;
  };
  /** For an amount that is gone. */
  const forget = () => {
    clearTimeout(timer.current);
    reset();
  };

  const reckonAnew = useEffectEvent(() => {
    const { amount } = getValues();
    if (!amount) return;
    if (!tookAll.current) estimate(amount);
    else if (holding !== undefined) takeAll(wholeRials(holding));
  });
  useEffect(() => reckonAnew(), [unitPrice, holding]);

  return { units: data?.data.data?.minQty, isEstimating: isPending, estimate, takeAll, forget };
}
