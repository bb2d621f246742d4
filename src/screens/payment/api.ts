import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import { withBiometricConfirmation } from "@/core/biometric-confirmation";
import {
  asOptionalBoolean,
  asOptionalNumber,
  asOptionalString,
  asString,
  isRecord,
  listOf,
  parseArray,
  type Read,
  recordOf,
} from "@/core/format/records";
import { asActionType } from "@/core/service-layout";
import { type SummaryItem, summaryItem } from "@/core/summary";

export interface BankingPaymentMethod {
  id: string;
  type: "ACCOUNT" | "WALLET" | "IPG";
  title: string;
  /** Rials that can be drawn from this source. */
  balance?: string;
}

/** What is being paid, and by which means it can be. */
export interface BankingPaymentRecord {
  receipt: SummaryItem[];
  items: SummaryItem[];
  methods: BankingPaymentMethod[];
  /** Epoch seconds. */
  expireDateTime?: number;
}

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
  apiClient.get<unknown>(`${PAYMENT}/${pathSegment(paymentId)}`);
export const bankingPaymentApplyCoupon = ({ payload }: { payload: { paymentId: string; couponCode: string } }) =>
  apiClient.post(`${PAYMENT}/apply-coupon`, payload, { read: (answer) => (isRecord(answer) ? answer : undefined) });
export const bankingPayment = withBiometricConfirmation(
  ({ payload }: { payload: { paymentId: string; paymentMethodId: string } }) =>
    apiClient.once("post", PAYMENT, payload, { read: paymentResult }),
);

const isMethodType = (type: unknown): type is BankingPaymentMethod["type"] =>
  type === "ACCOUNT" || type === "WALLET" || type === "IPG";

function normalizeMethod(method: unknown): BankingPaymentMethod | undefined {
  if (!isRecord(method)) return undefined;
  const id = asOptionalString(method.id);
  if (!id || !isMethodType(method.type)) return undefined;
  return { id, type: method.type, title: asString(method.title), balance: asOptionalString(method.balance) };
}

/** Reads the checkout from whatever the server sent; a broken row or method is left out, not drawn. */
export function normalizeBankingPayment(answer: unknown): BankingPaymentRecord {
  const record = isRecord(answer) ? answer : {};
  return {
    receipt: parseArray(record.receipt, summaryItem),
    items: parseArray(record.items, summaryItem),
    methods: listOf(normalizeMethod)(record.methods) ?? [],
    expireDateTime: asOptionalNumber(record.expireDateTime),
  };
}
