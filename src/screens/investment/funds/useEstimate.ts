import { useEffect, useRef } from "react";
import { useGetInvestEstimateMutation } from "@/screens/investment/queries";

const TYPING_PAUSE_MS = 500;

/** Asks how many units an amount makes, once the customer pauses; only the answer about the latest amount counts. */
export function useEstimate(minimum: number) {
  const { data, isPending, mutate, reset } = useGetInvestEstimateMutation();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const estimate = (text: string) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      const amount = Number(text.replaceAll(",", ""));
      if (amount > 0 && amount >= minimum) mutate({ params: { amount } });
      else reset();
    }, TYPING_PAUSE_MS);
  };
  /** For an amount that is gone. */
  const forget = () => {
    clearTimeout(timer.current);
    reset();
  };
  return { units: data?.data.data?.minQty, isEstimating: isPending, estimate, forget };
}
