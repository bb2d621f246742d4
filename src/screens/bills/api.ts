import { apiClient } from "@/core/api/client";
import { asId, asString, type Id, listOf, type Read, recordOf } from "@/core/format/records";
import { summaryItem, summaryItems } from "@/core/summary";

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
const billTerm = recordOf({
  /** Its title and amount, as the server words them. */
  item: summaryItem,
  payable: Boolean,
  /** Names the period when it is paid. */
  trackingId: asId,
});
export type BillTerm = Read<typeof billTerm>;

const billInquiryResult = recordOf({ items: summaryItems, terms: listOf(billTerm) });
export type BillInquiryResult = Read<typeof billInquiryResult>;

const BILL = "/gw/v1/banking/bill";

export const billGeneralInquiry = ({ payload }: { payload: BillInquiryRequest }) =>
  apiClient.post(`${BILL}/general/inquiry`, payload, { onlyAsks: true, read: billInquiryResult });
export const billInitiatePayment = ({ payload }: { payload: { trackingId: Id; name: string } }) =>
  apiClient.post(`${BILL}/initiate-payment`, payload, { read: recordOf({ paymentId: asString }) });
