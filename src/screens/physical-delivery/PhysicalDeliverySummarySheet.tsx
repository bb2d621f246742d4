/*
 * Maps the summary of a new order onto the shared summary sheet and passes the confirm action
 * through. The parent opens it by the ref and owns the pending flag.
 */
import type { RefObject } from "react";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { SummaryBottomSheet } from "@/design/frames/SummaryBottomSheet";
import type { PhysicalDeliveryOrderSummary } from "./api";

interface PhysicalDeliverySummarySheetProps {
  summarySheetRef: RefObject<CommonBottomSheetRef | null>;
  /**
   * Undefined until there is a summary, so the sheet can already be mounted, with its ref
   * attached, before it has anything to show.
   */
  orderSummary?: PhysicalDeliveryOrderSummary;
  isConfirmPending: boolean;
  onConfirm: () => void;
}

/** What is ordered, where it can be fetched, and what that costs. */
export function PhysicalDeliverySummarySheet({
  summarySheetRef,
  orderSummary,
  isConfirmPending,
  onConfirm,
}: PhysicalDeliverySummarySheetProps) {
  // The sheet takes a list of items, so the single total is wrapped in one; a missing total stays
  // undefined instead of becoming a list with an empty entry.
  const total = orderSummary?.totalPaymentAmount;
  return (
    <SummaryBottomSheet
      ref={summarySheetRef}
      title="تایید سفارش"
      summary={{
        title: "درخواست تحویل فیزیکی",
        iconUrl: orderSummary?.iconUrl,
        sections: orderSummary?.summaryItems,
        hint: orderSummary?.hint,
        items: total && [total],
      }}
      confirmText="تایید و پرداخت"
      isConfirming={isConfirmPending}
      onConfirm={onConfirm}
    />
  );
}
