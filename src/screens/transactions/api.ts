import { apiClient } from "@/core/api/client";
import { asFigure, asMoment, asOptionalString, asString, listOf, type Read, recordOf } from "@/core/format/records";

/** Whose statement it is. The labels stand in the order in which they are shown. */
export const categoriesLabelMapper = { WALLET: "کیف پول", ACCOUNT: "حساب", CARD: "کارت" };
export type ISourceTypeEnum = keyof typeof categoriesLabelMapper;
export const DEFAULT_SOURCE_TYPE: ISourceTypeEnum = "ACCOUNT";

/** Which way the money went; the empty text stands for both. */
export const typesLabelMapper = { "": "همه", DEBIT: "پرداخت", CREDIT: "دریافت" };
export type ITransactionDirectionEnum = Exclude<keyof typeof typesLabelMapper, "">;

export interface TransactionFilterParams {
  sourceType: string;
  sourceId?: string;
  direction?: ITransactionDirectionEnum;
  /** Eight digits, as the end is. */
  fromDate?: string;
  toDate?: string;
}

const transaction = recordOf(
  {
    transactionId: asString,
    referenceNumber: asString,
    /** Rials that the source held after it. */
    balance: asFigure,
    date: asMoment,
    /** Rials; money that came in is above zero. */
    transferAmount: asFigure,
    description: asString,
    serialNumber: asString,
    /** Ready to be sent to others. */
    shareText: asOptionalString,
  },
  "transferAmount",
);
export type TransactionRecord = Read<typeof transaction>;

export const getTransactions = ({ params }: { params: TransactionFilterParams & { length: number; offset: number } }) =>
  apiClient.get("/gw/v1/banking/history/transactions", {
    params,
    read: recordOf({ transactions: listOf(transaction) }),
  });
