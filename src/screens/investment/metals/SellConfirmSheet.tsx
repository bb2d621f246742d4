import type { RefObject } from "react";
import { PrimaryButton } from "@/design/controls/Button";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { SummaryBottomSheet } from "@/design/frames/SummaryBottomSheet";
import type { MetalRedemptionQuote } from "@/screens/investment/api";

interface SellConfirmSheetProps {
  sellSheetRef: RefObject<CommonBottomSheetRef | null>;
  redemptionsSummary: MetalRedemptionQuote | undefined;
  isConfirmPending: boolean;
  onConfirm: () => void;
  onClose: () => void;
}

/** What the customer gets for the metal, to be confirmed. */
export function SellConfirmSheet({
  sellSheetRef,
  redemptionsSummary: quote,
  isConfirmPending,
  onConfirm,
  onClose,
}: SellConfirmSheetProps) {
  return (
    <SummaryBottomSheet
      ref={sellSheetRef}
      title="تایید فروش"
      serviceTitle={quote?.title}
      serviceImageUrl={quote?.iconUrl}
      sections={quote?.sections}
      hint={quote?.hint}
      items={quote?.items}
      onClose={onClose}
      footer={
        <PrimaryButton isLoading={isConfirmPending} onPress={onConfirm} style={{ width: "100%" }}>
          تایید فروش
        </PrimaryButton>
      }
    />
  );
}
