import type { ArchiveDetail, ArchiveServiceTypeEnum, ArchiveTypeEnum, ReceiptRow } from "@/screens/archive/api";
import { randomUUID } from "node:crypto";

interface Operation {
  owner: string;
  service: keyof typeof ArchiveServiceTypeEnum;
  type: ArchiveTypeEnum;
  title: string;
  description?: string;
  amount: number;
  rows: ReceiptRow[];
  extraRows?: ReceiptRow[];
}

export interface Receipt extends Operation {
  id: string;
  at: Date;
}

export const rials = (amount: number) => ({ value: amount.toLocaleString("fa-IR"), unit: "ریال" });

const moment = new Intl.DateTimeFormat("fa-IR", { dateStyle: "long", timeStyle: "short", timeZone: "Asia/Tehran" });

/** Every operation leaves a receipt, newest first. */
export class Receipts {
  private kept: Receipt[] = [];

  write(operation: Operation): string {
    const id = randomUUID();
    this.kept.unshift({ ...operation, id, at: new Date() });
    return id;
  }

  of(owner: string): Receipt[] {
    return this.kept.filter((receipt) => receipt.owner === owner);
  }

  detail(owner: string, id: string): ArchiveDetail | undefined {
    const receipt = this.of(owner).find((one) => one.id === id);
    if (!receipt) return undefined;
    const lines = [receipt.title, ...receipt.rows.map((row) => `${row.persianName}: ${row.value} ${row.unit ?? ""}`.trim())];
    return {
      title: receipt.title,
      status: "SUCCEEDED",
      statusItem: { persianName: "وضعیت", value: "موفق" },
      mainItems: [{ persianName: "مبلغ", ...rials(receipt.amount) }, ...receipt.rows],
      extraItems: [
        { persianName: "زمان", value: moment.format(receipt.at) },
        { persianName: "شماره پیگیری", value: receipt.id.slice(0, 8).toUpperCase(), copiable: true },
        ...(receipt.extraRows ?? []),
      ],
      shareText: lines.join("\n"),
    };
  }
}
