import { useRef } from "react";
import type { Id } from "@/core/format/records";
import { openPayment } from "@/core/navigation";
import { usePress } from "@/core/press";
import { useSendOnce } from "@/core/send-once";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { confirmPhysicalDelivery } from "./api";
import { ORDERS_PAGE } from "./orders-page";
import { refreshPhysicalDeliveries, useSelectPhysicalDeliveryBranchMutation } from "./queries";

/** The bank prices the order for a branch; the customer confirms that in a sheet, and goes on to pay. */
export function useSelectBranch({ trackingId }: { trackingId: Id }) {
  const summarySheetRef = useRef<CommonBottomSheetRef>(null);
  const select = useSelectPhysicalDeliveryBranchMutation();
  const { sendOnce, isSending } = useSendOnce(confirmPhysicalDelivery, {
    done: ({ paymentId }) => {
      summarySheetRef.current?.dismiss();
      openPayment(paymentId);
    },
    isDone: "again",
    doneText: "سفارش شما ثبت شد، اما پرداخت نشده است. برای پرداخت، آن را لغو و دوباره ثبت کنید.",
    wayOn: "برای پرداخت سفارشی که در انتظار پرداخت است، آن را لغو و دوباره ثبت کنید.",
    shownAt: ORDERS_PAGE,
  });
  const { onePress, nextStep } = usePress();

  const handleSelectBranch = (branchId: Id) =>
    void onePress(async () => {
      await select.mutateAsync({ payload: { trackingId, branchId } });
      nextStep(() => summarySheetRef.current?.present());
    });

  const handleConfirmPayment = async () => {
    await sendOnce({ payload: { trackingId } });
    // From here on the order is in the list, paid or not.
    await refreshPhysicalDeliveries();
  };

  return {
    summarySheetRef,
    orderSummary: select.data?.data.data,
    handleSelectBranch,
    handleConfirmPayment,
    isSelectingBranch: select.isPending,
    isConfirmingPayment: isSending,
  };
}
