import type { ApiResponse } from "@/core/api/client";
import { leaveArchiveDetail, navigateToArchiveDetail } from "@/core/navigation";
import type { ReceiptAnswer } from "@/screens/archive/api";

/** Waits for the call that moves the money, and opens its receipt. */
export async function finishTransfer(verification: Promise<ApiResponse<ReceiptAnswer>>) {
  const { data } = await verification;
  if (data.data?.receiptId) void navigateToArchiveDetail(data.data.receiptId);
  else leaveArchiveDetail();
  // The press ends only with its screen: until the receipt has taken that place, nothing may be sent again.
  await new Promise(() => {});
}
