import { apiClient } from "@/core/api/client";
import type { ReceiptRow } from "@/screens/archive/api";

/** What names a bill; members without a value stay away. */
export interface BillInquiryRequest {
  /** The kind, where the customer has chosen one. */
  type?: string;
  billId?: string;
  /** The payment identifier printed on the bill, not that of a checkout. */
  paymentId?: string;
  phoneNumber?: string;
}

/** One period of a bill. */
export interface BillTerm {
  /** Its title and amount, as the server words them. */
  item: Pick<ReceiptRow, "persianName" | "value">;
  payable?: boolean;
  /** Names the period when it is paid. */
  trackingId?: string;
}

export interface BillInquiryResult {
  items?: ReceiptRow[];
  terms?: BillTerm[];
}

const BILL = "/gw/v1/banking/bill";

export const billGeneralInquiry = ({ payload }: { payload: BillInquiryRequest }) =>
  apiClient.post<BillInquiryResult>(`${BILL}/general/inquiry`, payload);
export const billInitiatePayment = ({ payload }: { payload: { trackingId: string; name: string } }) =>
  apiClient.post<{ paymentId: string }>(`${BILL}/initiate-payment`, payload);
