import type { ApiResponse } from "@/core/api/client";
import { navigateToArchiveDetail, type useNextStep } from "@/core/navigation";
import type { ReceiptAnswer } from "@/screens/archive/api";

/** Waits for the call that moves the money, and opens its receipt. */
export async function finishTransfer(
  verification: Promise<ApiResponse<ReceiptAnswer>>,
  nextStep: ReturnType<typeof useNextStep>,
  openReceipt: (receiptId: string) => unknown = navigateToArchiveDetail,
) {
  const { data } = await verification;
  nextStep(() => openReceipt(data.data.receiptId));
  // The press ends only with its screen: until the receipt has taken that place, nothing may be sent again.
  await new Promise(() => {});
}
