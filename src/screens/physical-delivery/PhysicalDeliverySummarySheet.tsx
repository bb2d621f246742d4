import type { RefObject } from "react";
import { PrimaryButton } from "@/design/controls/Button";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { SummaryBottomSheet } from "@/design/frames/SummaryBottomSheet";
import type { PhysicalDeliveryOrderSummary } from "./api";

interface PhysicalDeliverySummarySheetProps {
  summarySheetRef: RefObject<CommonBottomSheetRef | null>;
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
  const total = orderSummary?.totalPaymentAmount;
  return (
    <SummaryBottomSheet
      ref={summarySheetRef}
      title="تایید سفارش"
      serviceTitle="درخواست تحویل فیزیکی"
      serviceImageUrl={orderSummary?.iconUrl}
      sections={orderSummary?.summaryItems}
      hint={orderSummary?.hint}
      items={total && [total]}
      footer={
        <PrimaryButton isLoading={isConfirmPending} onPress={onConfirm} style={{ alignSelf: "stretch" }}>
          تایید و پرداخت
        </PrimaryButton>
      }
    />
  );
}
