import { useState } from "react";
import { usePress } from "@/core/press";
import type { CreditCollateralCategory, CreditCollateralForm } from "@/screens/credit/request-api";
import {
  useEstimateCreditCollateralMutation,
  useGetCreditCollateralFormQuery,
  useSaveCreditCollateralMutation,
} from "@/screens/credit/request-queries";
import { creditRequestPath } from "@/screens/credit/rules";
import { type PledgeAmounts, toCollateralItems } from "./pledge";

const pledgedBefore = ({ categories }: CreditCollateralForm): PledgeAmounts =>
  new Map(
    categories
      .flatMap(({ assets }) => assets)
      .flatMap(({ id, selectedAmount }) => (selectedAmount ? [[id, selectedAmount] as const] : [])),
  );

/** What the customer pledges, and what the bank says about it. */
export function useCreditCollateral({ requestId }: { requestId: string | undefined }) {
  const formQuery = useGetCreditCollateralFormQuery({ requestId });
  const estimate = useEstimateCreditCollateralMutation();
  const save = useSaveCreditCollateralMutation();
  const { onePress, nextStep } = usePress();
  /** The customer's choice since the page was opened. It stands also when the bank couldn't value it. */
  const [chosenAmounts, setChosenAmounts] = useState<PledgeAmounts>();

  const form = formQuery.data ?? undefined;
  const valued = estimate.data?.data.data;
  const amounts = chosenAmounts ?? (form ? pledgedBefore(form) : new Map<string, number>());
  const summary = valued?.summary ?? form?.summary;
  /** A form that was kept from an earlier visit may lack what has been pledged since. */
  const isReadingPledge = !chosenAmounts && formQuery.isFetching;
  const isBusy = isReadingPledge || estimate.isPending || save.isPending;

  return {
    formQuery,
    form,
    summary,
    amounts,
    isEstimating: estimate.isPending,
    isBusy,
    canContinue: Boolean(summary?.canContinue) && !isBusy,

    selectionOf: ({ key, selection }: CreditCollateralCategory) =>
      valued ? valued.selections.find((one) => one.key === key)?.selection : selection,

    commitCategory: ({ assets }: CreditCollateralCategory, chosen: PledgeAmounts) => {
      if (!requestId) return;
      const others = [...amounts].filter(([id]) => assets.every((asset) => asset.id !== id));
      const pledge = new Map([...others, ...chosen]);
      setChosenAmounts(pledge);
      estimate.mutate({ requestId, payload: { collaterals: toCollateralItems(pledge) } });
    },

    handleSubmit: () =>
      onePress(async () => {
        if (!requestId || !summary?.canContinue || isBusy) return;
        await save.mutateAsync({ requestId, payload: { collaterals: toCollateralItems(amounts) } });
        nextStep(creditRequestPath(requestId, "amount"));
      }),
  };
}
