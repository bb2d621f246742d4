import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import { withBiometricConfirmation } from "@/core/biometric-confirmation";
import {
  asOptionalBoolean,
  asOptionalNumber,
  asOptionalString,
  asString,
  extrasOf,
  listOf,
  oneOf,
  type Read,
  recordOf,
} from "@/core/format/records";
import { asActionType } from "@/core/service-layout";
import { summaryItem } from "@/core/summary";

const paymentMethod = recordOf(
  {
    id: asOptionalString,
    type: oneOf("ACCOUNT", "WALLET", "IPG"),
    title: asString,
    /** Rials that can be drawn from this source. */
    balance: asOptionalString,
  },
  "id",
  "type",
);
export type BankingPaymentMethod = Read<typeof paymentMethod>;

/** What is being paid, and by which means it can be. */
export const checkout = recordOf({
  receipt: extrasOf(summaryItem),
  /** The totals: without them nothing can be paid. */
  items: extrasOf(summaryItem),
  methods: listOf(paymentMethod),
  /** Epoch seconds. */
  expireDateTime: asOptionalNumber,
});

const paymentAnswer = recordOf({
  receiptId: asString,
  isMerchantReceipt: asOptionalBoolean,
  /** Runs instead of opening the receipt. */
  action: recordOf({ actionType: asActionType, url: asOptionalString }, "actionType"),
});
export type BankingPaymentResult = Read<typeof paymentAnswer>;

/** Without a receipt or what follows nobody knows whether the payment went through. */
function paymentResult(answer: unknown): BankingPaymentResult | undefined {
  const result = paymentAnswer(answer);
  return result?.receiptId || result?.action ? result : undefined;
}

const PAYMENT = "/gw/v1/banking/payment";

export const getBankingPayment = ({ paymentId }: { paymentId: string }) =>
  apiClient.get(`${PAYMENT}/${pathSegment(paymentId)}`, { read: checkout });
export const bankingPaymentApplyCoupon = ({ payload }: { payload: { paymentId: string; couponCode: string } }) =>
  apiClient.post(`${PAYMENT}/apply-coupon`, payload, { read: checkout });
export const bankingPayment = withBiometricConfirmation(
  ({ payload }: { payload: { paymentId: string; paymentMethodId: string } }) =>
    apiClient.once("post", PAYMENT, payload, { read: paymentResult }),
);
