/*
 * Puts a redemption quote into the general summary sheet with the texts for selling. It keeps no
 * state: the quote, the pending flag and both callbacks belong to the caller.
 */
import type { RefObject } from "react";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { SummaryBottomSheet } from "@/design/frames/SummaryBottomSheet";
import type { MetalRedemptionQuote } from "@/screens/investment/api";

interface SellConfirmSheetProps {
  sellSheetRef: RefObject<CommonBottomSheetRef | null>;
  /**
   * Undefined while there is no quote, and passed on as it is.
   */
  redemptionsSummary: MetalRedemptionQuote | undefined;
  isConfirmPending: boolean;
  onConfirm: () => void;
  /**
   * Tells the caller that the sheet closed, where the trade page leaves the quote.
   */
  onClose: () => void;
}

/** What the customer gets for the metal, to be confirmed. */
export function SellConfirmSheet({
  sellSheetRef,
  redemptionsSummary,
  isConfirmPending,
  onConfirm,
  onClose,
}: SellConfirmSheetProps) {
  return (
    <SummaryBottomSheet
      ref={sellSheetRef}
      title="تایید فروش"
      summary={redemptionsSummary}
      confirmText="تایید فروش"
      isConfirming={isConfirmPending}
      onConfirm={onConfirm}
      onClose={onClose}
    />
  );
}
