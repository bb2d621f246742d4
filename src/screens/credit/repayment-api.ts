import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import {
  normalizeConfigAction,
  normalizeHint,
  normalizeRow,
  normalizeRowParts,
  normalizeRows,
} from "@/core/config-rows";
import {
  asBoolean,
  asNumber,
  asOptionalString,
  asString,
  extrasOf,
  named,
  oneOf,
  orNull,
  type Read,
  type Reader,
  recordOf,
} from "@/core/format/records";
import { CREDIT } from "./api";
import { anyOf, only, orNone, someOf } from "./readers";

/* Loans that have been taken, and how they are paid back. */

const repaymentStatus = oneOf("UPCOMING", "OVERDUE", "PROCESSING", "PAID", "PAID_FROM_COLLATERAL");
export type CreditRepaymentStatus = Read<typeof repaymentStatus>;

const sentRepayment = recordOf(
  {
    id: asOptionalString,
    /** The loan that it belongs to. */
    creditId: asOptionalString,
    status: repaymentStatus,
    action: normalizeConfigAction,
    statusRow: normalizeRow,
    title: asString,
    installmentTitle: asString,
    /** The heading under which it stands in a list. */
    group: asString,
    rows: normalizeRows,
    amount: normalizeRowParts,
    dueDate: asString,
    selectable: asBoolean,
  },
  "id",
  "creditId",
  "status",
);
/** One installment. */
export type CreditRepayment = Read<typeof sentRepayment>;

const isPayable = (status: CreditRepaymentStatus) => status === "UPCOMING" || status === "OVERDUE";

const repayment: Reader<CreditRepayment> = (value) => {
  const sent = sentRepayment(value);
  return sent && { ...sent, selectable: sent.selectable && isPayable(sent.status) };
};

const sentLoan = recordOf(
  {
    id: asOptionalString,
    status: oneOf("PENDING_DISBURSEMENT", "DISBURSED"),
    hint: normalizeHint,
    /** The button while the money is on its way. */
    acknowledgeTitle: asString,
    acknowledgeAction: normalizeConfigAction,
    title: asString,
    canPay: asBoolean,
    canSettle: asBoolean,
    settlementRows: normalizeRows,
    collateralRow: normalizeRow,
    rows: normalizeRows,
    collaterals: normalizeRows,
    nextInstallment: repayment,
    installments: anyOf(repayment),
  },
  "id",
);
export type CreditLoan = Read<typeof sentLoan>;

/** Before its money has arrived, nothing of a loan can be paid, whatever the server sends. */
const loan: Reader<CreditLoan> = (value) => {
  const sent = sentLoan(value);
  if (!sent || sent.status === "DISBURSED") return sent;
  return {
    ...sent,
    canPay: false,
    canSettle: false,
    settlementRows: [],
    nextInstallment: undefined,
    installments: [],
  };
};

const repayments = recordOf({
  title: asString,
  emptyMessage: asString,
  /** The warning when installments are chosen out of their order. */
  selectionOrderMessage: asString,
  items: anyOf(repayment),
  /** Types of loans; "ALL" stands for every one. */
  filters: orNone(extrasOf(recordOf({ key: asOptionalString, title: asOptionalString }, "key", "title"))),
});
export type CreditRepayments = Read<typeof repayments>;

const detailItem = recordOf({ rows: someOf(normalizeRow), action: normalizeConfigAction }, "rows");

const installmentDetail = recordOf({
  title: asString,
  header: normalizeRow,
  rows: normalizeRows,
  installmentsTitle: asString,
  installments: anyOf(detailItem),
  notesTitle: asString,
  notes: normalizeRows,
});
export type CreditInstallmentDetail = Read<typeof installmentDetail>;

const paymentSummary = recordOf({ total: normalizeRow, submitTitle: asString });

const paymentPreview = only(
  recordOf({ paymentId: asOptionalString, expiresAt: asNumber, action: normalizeConfigAction }, "paymentId"),
  ({ expiresAt }) => expiresAt > 0,
);
export type CreditPaymentPreview = Read<typeof paymentPreview>;

/** Chosen installments, or all that is left of a loan. */
export type CreditPaymentPayload = { installmentIds: string[] } | { creditId: string; settle: true };

export interface CreditRepaymentsParams {
  paid: boolean;
  /** None stands for all. */
  typeId?: string;
}

export const getCreditLoan = ({ creditId }: { creditId: string }) =>
  apiClient.get(`${CREDIT}/loans/${pathSegment(creditId)}`, { read: named(creditId, loan) });
export const getCreditRepayments = (params: CreditRepaymentsParams) =>
  apiClient.get(`${CREDIT}/installments`, { params, read: repayments });
export const getCreditInstallmentDetail = ({ installmentId }: { installmentId: string }) =>
  apiClient.get(`${CREDIT}/installments/${pathSegment(installmentId)}`, { read: installmentDetail });
export const getCreditPaymentSummary = ({
  payload,
  signal,
}: {
  payload: { installmentIds: string[] };
  signal?: AbortSignal;
}) => apiClient.post(`${CREDIT}/installments/summary`, payload, { signal, onlyAsks: true, read: paymentSummary });
/** Nothing when the answer lacks what a payment needs; who starts one says so. */
export const createCreditPayment = ({ payload }: { payload: CreditPaymentPayload }) =>
  apiClient.post(`${CREDIT}/payments`, payload, {
    read: orNull(paymentPreview),
  });
