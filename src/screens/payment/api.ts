import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import { asOptionalNumber, asOptionalString, asString, isRecord, parseArray } from "@/core/format/records";
import { type SummaryItem, summaryItem } from "@/core/summary";
import type { ServiceAction } from "@/core/service-actions";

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

export interface BankingPaymentResult {
  receiptId: string;
  isMerchantReceipt?: boolean;
  /** Runs instead of opening the receipt. */
  action?: Pick<ServiceAction, "actionType" | "url">;
}

const PAYMENT = "/gw/v1/banking/payment";

export const getBankingPayment = ({ paymentId }: { paymentId: string }) =>
  apiClient.get<unknown>(`${PAYMENT}/${pathSegment(paymentId)}`);
export const bankingPaymentApplyCoupon = ({ payload }: { payload: { paymentId: string; couponCode: string } }) =>
  apiClient.post<unknown>(`${PAYMENT}/apply-coupon`, payload);
export const bankingPayment = ({ payload }: { payload: { paymentId: string; paymentMethodId: string } }) =>
  apiClient.post<BankingPaymentResult>(PAYMENT, payload);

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
    methods: parseArray(record.methods, normalizeMethod),
    expireDateTime: asOptionalNumber(record.expireDateTime),
  };
}
