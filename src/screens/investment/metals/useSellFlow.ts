import { useRef, useState } from "react";
import { doubtIfLost } from "@/core/api/client";
import { useOfferEnd } from "@/core/countdown";
import { useNextStep, useShowReceipt } from "@/core/navigation";
import { useStandsHere } from "@/core/place";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import type { Metal } from "@/screens/investment/portfolios";
import { useInitiateMetalRedemptionMutation, useMetalRedemptionsMutation } from "@/screens/investment/queries";

interface SellFlowOptions {
  metal: Metal;
  /** Asks anew for the price and the holding. */
  refresh: () => void;
  /** Empties the form. */
  empty: () => void;
}

/** Sells metal at a quoted price. The quote's sheet closes when the price runs out, unless it is being confirmed. */
export function useSellFlow({ metal, refresh, empty }: SellFlowOptions) {
  const initiateRedemption = useInitiateMetalRedemptionMutation();
  const redemptions = useMetalRedemptionsMutation();
  const sellSheetRef = useRef<CommonBottomSheetRef>(null);
  const [expiresAt, setExpiresAt] = useState(0);
  const nextStep = useNextStep();
  const showReceipt = useShowReceipt();
  const standsHere = useStandsHere();
  const redemptionsSummary = initiateRedemption.data?.data.data;

  const clearTimer = () => setExpiresAt(0);
  const leaveQuote = () => {
    clearTimer();
    refresh();
  };
  useOfferEnd(expiresAt, () => sellSheetRef.current?.dismiss());

  const handleInitiateSell = async (amount: number) => {
    const { data } = await initiateRedemption.mutateAsync(
      { metal, payload: { amount } },
      // Refused when the holding is no longer worth as much.
      { onError: refresh },
    );
    nextStep(() => {
      setExpiresAt((data.data.expireDateTime ?? 0) * 1000);
      sellSheetRef.current?.present();
    });
  };

  const handleConfirmSell = async () => {
    if (!redemptionsSummary) return;
    clearTimer();
    try {
      const payload = { trackingId: redemptionsSummary.trackingId };
      const { data } = await doubtIfLost(redemptions.mutateAsync({ metal, payload }), empty);
      await showReceipt(data.data.receiptId);
    } catch (error) {
      // Closed by hand, it may have made room for the sheet of another quote.
      if (standsHere()) sellSheetRef.current?.dismiss();
      throw error;
    }
  };

  return {
    sellSheetRef,
    redemptionsSummary,
    isAskingQuote: initiateRedemption.isPending,
    isConfirming: redemptions.isPending,
    handleInitiateSell,
    handleConfirmSell,
    leaveQuote,
  };
}
