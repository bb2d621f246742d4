import { useState } from "react";
import { useNextStep } from "@/core/navigation";
import { useOnePress } from "@/core/one-press";
import type {
  CreditCollateralCategory,
  CreditCollateralEstimate,
  CreditCollateralForm,
} from "@/screens/credit/request-api";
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
  const onePress = useOnePress();
  const next = useNextStep();
  const [amounts, setAmounts] = useState<PledgeAmounts>();
  /** Stays while the next one is on its way, so that no choice seems to be lost. */
  const [latest, setLatest] = useState<CreditCollateralEstimate>();

  const form = formQuery.data ?? undefined;
  // Only once: from then on the customer's own choice counts, whatever a refreshed form says.
  // One that was kept from an earlier visit may lack what has been pledged since.
  if (form && !amounts && formQuery.isFetchedAfterMount) setAmounts(pledgedBefore(form));

  const summary = latest?.summary ?? form?.summary;
  const canContinue = Boolean(summary?.canContinue) && !estimate.isPending;

  return {
    formQuery,
    form,
    summary,
    amounts: amounts ?? new Map(),
    isEstimating: estimate.isPending,
    /** Nothing can be chosen before it is known what was pledged, nor while that is saved. */
    isLocked: !amounts || save.isPending,
    isBusy: !amounts || estimate.isPending || save.isPending,
    canContinue,

    selectionOf: ({ key, selection }: CreditCollateralCategory) =>
      latest ? latest.selections.find((one) => one.key === key)?.selection : selection,

    commitCategory: ({ assets }: CreditCollateralCategory, chosen: PledgeAmounts) => {
      if (!requestId) return;
      const others = [...(amounts ?? [])].filter(([id]) => assets.every((asset) => asset.id !== id));
      const pledge = new Map([...others, ...chosen]);
      setAmounts(pledge);
      estimate.mutate(
        { requestId, payload: { collaterals: toCollateralItems(pledge) } },
        { onSuccess: ({ data }) => setLatest(data.data), onError: () => setLatest(undefined) },
      );
    },

    handleSubmit: () =>
      onePress(async () => {
        if (!requestId || !amounts || !canContinue) return;
        await save.mutateAsync({ requestId, payload: { collaterals: toCollateralItems(amounts) } });
        next(creditRequestPath(requestId, "amount"));
      }),
  };
}
