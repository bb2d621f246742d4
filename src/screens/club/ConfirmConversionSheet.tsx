import type { RefObject } from "react";
import { useOfferEnd } from "@/core/countdown";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { SummaryBottomSheet } from "@/design/frames/SummaryBottomSheet";
import type { ClubInitiateConversionRecord } from "./api";

interface ConfirmConversionSheetProps {
  ref: RefObject<CommonBottomSheetRef | null>;
  quote?: ClubInitiateConversionRecord;
  isConverting: boolean;
  onConfirm: () => void;
}

/** Closes when its quote runs out; the customer then asks for a new one. */
export function ConfirmConversionSheet({ ref, quote, isConverting, onConfirm }: ConfirmConversionSheetProps) {
  // What is being converted no longer runs out.
  useOfferEnd(isConverting ? 0 : (quote?.expireDateTime ?? 0) * 1000, () => ref.current?.dismiss());
  return (
    <SummaryBottomSheet
      ref={ref}
      title="تایید تبدیل"
      summary={quote}
      confirmText="تایید و تبدیل"
      isConfirming={isConverting}
      onConfirm={onConfirm}
    />
  );
}
