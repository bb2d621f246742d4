import { useRef, useState } from "react";
import { useDeadline } from "@/core/countdown";
import { useNextStep, useShowReceipt } from "@/core/navigation";
import { useStandsHere } from "@/core/place";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import type { useGoldRedemptionsMutation, useInitiateGoldRedemptionMutation } from "@/screens/investment/queries";

export interface SellMutations {
  initiateRedemption: ReturnType<typeof useInitiateGoldRedemptionMutation>;
  redemptions: ReturnType<typeof useGoldRedemptionsMutation>;
}

/** Sells metal at a quoted price. The quote's sheet closes when the price runs out, unless it is being confirmed. */
export function useSellFlow({ initiateRedemption, redemptions }: SellMutations) {
  const sellSheetRef = useRef<CommonBottomSheetRef>(null);
  const [expiresAt, setExpiresAt] = useState(0);
  const nextStep = useNextStep();
  const showReceipt = useShowReceipt();
  const standsHere = useStandsHere();
  const redemptionsSummary = initiateRedemption.data?.data.data;

  const clearTimer = () => setExpiresAt(0);
  useDeadline(expiresAt, () => sellSheetRef.current?.dismiss());

  const handleInitiateSell = async (amount: number) => {
    const { data } = await initiateRedemption.mutateAsync({ payload: { amount } });
    nextStep(() => {
      setExpiresAt((data.data.expireDateTime ?? 0) * 1000);
      sellSheetRef.current?.present();
    });
  };

  const handleConfirmSell = async () => {
    if (!redemptionsSummary) return;
    clearTimer();
    try {
      const { data } = await redemptions.mutateAsync({ payload: { trackingId: redemptionsSummary.trackingId } });
      await showReceipt(data.data.receiptId);
    } catch (error) {
      // Closed by hand, it may have made room for the sheet of another quote.
      if (standsHere()) sellSheetRef.current?.dismiss();
      throw error;
    }
  };

  return { sellSheetRef, redemptionsSummary, handleInitiateSell, handleConfirmSell, clearTimer };
}
