import type { ApiResponse } from "@/core/api/client";
import { navigateToArchiveDetail } from "@/core/navigation";
import type { ReceiptAnswer } from "@/screens/wallet/api";

/** Waits for the call that moves the money, and opens its receipt. */
export async function finishTransfer(verification: Promise<ApiResponse<ReceiptAnswer>>) {
  const { data } = await verification;
  navigateToArchiveDetail(data.data?.receiptId, { detail: data.detail });
  // The press ends only with its screen: until the receipt has taken that place, nothing may be sent again.
  await new Promise(() => {});
}
