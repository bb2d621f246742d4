import { formattedDate, formattedTime } from "@/core/format/dates";
import { toFaNum } from "@/core/format/numbers";
import type { TransactionRecord } from "./api";

export const isDeposit = ({ transferAmount }: TransactionRecord) => Number(transferAmount) > 0;

/** Without its sign, which the direction tells. */
export const shownAmount = ({ transferAmount }: TransactionRecord) => toFaNum(Math.abs(Number(transferAmount)));

export const shownMoment = ({ date }: TransactionRecord) =>
  `${formattedDate(date, { year: "numeric" })} ${formattedTime(date, { second: "2-digit" })}`;

/** What others are sent: the bank's own words, or the facts line by line. */
export function buildShareMessage(transaction: TransactionRecord): string {
  const { shareText, description, referenceNumber } = transaction;
  if (shareText) return shareText;
  const lines = [
    "تیکسابانک",
    `رسید تراکنش ${isDeposit(transaction) ? "واریز" : "برداشت"}`,
    description,
    `مبلغ: ${shownAmount(transaction)} ریال`,
    `تاریخ: ${shownMoment(transaction)}`,
    `کد رهگیری: ${referenceNumber}`,
  ];
  return lines.filter(Boolean).join("\n");
}
