import type { ComponentType } from "react";
import { formattedDate, formattedTime } from "@/core/format/dates";
import { toFaNum } from "@/core/format/numbers";
import type { Color } from "@/design/styles";
import type { IconProps } from "@/icons/icon";
import { Information } from "@/icons/Information";
import { OK } from "@/icons/OK";
import { Processing } from "@/icons/Processing";
import { Warning } from "@/icons/Warning";
import type { TiksaTransferReceipt } from "./api";

interface ReceiptStatus {
  label: string;
  icon: ComponentType<IconProps>;
  color: Color;
}

const processing: ReceiptStatus = { label: "در حال پردازش", icon: Processing, color: "$B600" };
const failed: ReceiptStatus = { label: "ناموفق", icon: Warning, color: "$error" };
const unknown: ReceiptStatus = { label: "نامشخص", icon: Information, color: "$warning" };

export const statusMapper = new Map([
  ["CREATED", processing],
  ["INITIATED", processing],
  ["PROCESSING", processing],
  ["SUCCEEDED", { label: "انتقال موفق", icon: OK, color: "$success" }],
  ["FAILED", failed],
  ["CANCELLED", failed],
  ["UNKNOWN", unknown],
]);

export const exactTimeOf = ({ createdAt }: TiksaTransferReceipt) =>
  `${formattedDate(createdAt, { year: "numeric" })} ${formattedTime(createdAt, { second: "2-digit" })}`;

/** A receipt as the customer hands it on. */
export const getMessage = (receipt: TiksaTransferReceipt) =>
  [
    receipt.recipientName,
    receipt.bankName,
    `تاریخ و ساعت: ${exactTimeOf(receipt)}`,
    `پرداخت از: ${receipt.sourceDepositNumber}`,
    `پرداخت به: ${receipt.recipientIdentifier}`,
    `مبلغ: ${toFaNum(receipt.amount)} ریال`,
    `وضعیت: ${(statusMapper.get(receipt.status) ?? unknown).label}`,
  ].join("\n");
