import { useRef } from "react";
import { openPayment, useNextStep } from "@/core/navigation";
import { useOnePress } from "@/core/one-press";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { useConfirmPhysicalDeliveryMutation, useSelectPhysicalDeliveryBranchMutation } from "./queries";

/** The bank prices the order for a branch; the customer confirms that in a sheet, and goes on to pay. */
export function useSelectBranch({ trackingId }: { trackingId: string }) {
  const summarySheetRef = useRef<CommonBottomSheetRef>(null);
  const select = useSelectPhysicalDeliveryBranchMutation();
  const confirm = useConfirmPhysicalDeliveryMutation();
  const onePress = useOnePress();
  const nextStep = useNextStep();

  const handleSelectBranch = (branchId: string) =>
    void onePress(async () => {
      await select.mutateAsync({ payload: { trackingId, branchId } });
      nextStep(() => summarySheetRef.current?.present());
    });

  const handleConfirmPayment = () =>
    void onePress(async () => {
      const { data } = await confirm.mutateAsync({ payload: { trackingId } });
      nextStep(() => {
        summarySheetRef.current?.dismiss();
        openPayment(data.data.paymentId, data);
      });
    });

  return {
    summarySheetRef,
    orderSummary: select.data?.data.data,
    handleSelectBranch,
    handleConfirmPayment,
    isSelectingBranch: select.isPending,
    isConfirmingPayment: confirm.isPending,
  };
}
