import type {
  ArchiveDetail,
  ArchiveServiceTypeEnum,
  ArchiveStatusEnum,
  ArchiveTypeEnum,
  ReceiptRow,
} from "@/screens/archive/api";
import { randomInt, randomUUID } from "node:crypto";

export interface Operation {
  owner: string;
  service: keyof typeof ArchiveServiceTypeEnum;
  type: ArchiveTypeEnum;
  title: string;
  description?: string;
  amount: number;
  rows: ReceiptRow[];
  extraRows?: ReceiptRow[];
  /** Without one it has succeeded. */
  status?: ArchiveStatusEnum;
  /** Operations that were one to the customer share it. */
  record?: string;
}

export interface Receipt extends Operation {
  id: string;
  status: ArchiveStatusEnum;
  record: string;
  trackingNumber: string;
  at: Date;
}

export const rials = (amount: number) => ({ value: amount.toLocaleString("fa-IR"), unit: "ریال" });
/** Where the unit has no place of its own. */
export const inRials = (amount: number) => `${rials(amount).value} ریال`;

const moment = new Intl.DateTimeFormat("fa-IR", { dateStyle: "long", timeStyle: "short", timeZone: "Asia/Tehran" });

const statusTexts: Record<ArchiveStatusEnum, string> = {
  SUCCEEDED: "موفق",
  FAILED: "ناموفق",
  IN_PROGRESS: "در حال انجام",
  REGISTER_SUCCEEDED: "ثبت شده",
  NOTIFIED: "اطلاع‌رسانی",
};

/** Every operation leaves a receipt, newest first. */
export class Receipts {
  private kept: Receipt[] = [];

  write(operation: Operation, at = new Date()): string {
    const id = randomUUID();
    const trackingNumber = String(randomInt(1e11, 1e12));
    this.kept.unshift({ status: "SUCCEEDED", record: `record-${id}`, ...operation, id, trackingNumber, at });
    return id;
  }

  of(owner: string): Receipt[] {
    return this.kept.filter((receipt) => receipt.owner === owner);
  }

  detail(owner: string, id: string): ArchiveDetail | undefined {
    const receipt = this.of(owner).find((one) => one.id === id);
    if (!receipt) return undefined;
    const statusItem = { persianName: "وضعیت", value: statusTexts[receipt.status] };
    const mainItems = [{ persianName: "مبلغ", ...rials(receipt.amount) }, ...receipt.rows];
    const extraItems = [
      { persianName: "زمان", value: moment.format(receipt.at) },
      { persianName: "شماره پیگیری", value: receipt.trackingNumber, copiable: true },
      ...(receipt.extraRows ?? []),
    ];
    const lines = [statusItem, ...mainItems, ...extraItems].map(({ persianName, value, unit = "" }: ReceiptRow) =>
      `${persianName}: ${value} ${unit}`.trim(),
    );
    return {
      title: receipt.title,
      status: receipt.status,
      statusItem,
      mainItems,
      extraItems,
      shareText: [receipt.title, ...lines, "تیکسابانک"].join("\n"),
    };
  }
}
