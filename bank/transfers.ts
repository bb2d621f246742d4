import type { TransferTypeEnum } from "@/screens/smart-transfer/api";
import { randomUUID } from "node:crypto";
import type { Bank } from "./bank";
import type { Destination } from "./directory";
import { Refusal } from "./http";
import { OUTSIDE } from "./ledger";
import { rials } from "./receipts";

export interface Transfer {
  trackingId: string;
  owner: string;
  from: string;
  to: Destination;
  amount: number;
  fee: number;
  type?: TransferTypeEnum;
  description: string;
  expiresAt: number;
  state: "OPEN" | "CONFIRMED" | "DONE";
}

const OPEN_FOR_MS = 10 * 60_000;
/** Smaller transfers need no one-time code. */
const FREE_OF_CODE = 500_000;

/** The amount of these calls is a text of digits. */
export const amountOf = (text: string) => (/^\d+$/.test(text) ? Number(text) : 0);

type Move = Pick<Transfer, "owner" | "from" | "to" | "amount" | "fee" | "description">;

/** The one place where a transfer's money moves; it leaves a receipt at both ends and gives the sender's. */
export function moveMoney({ ledger, receipts }: Bank, { owner, from, to, amount, fee, description }: Move): string {
  ledger.move(from, to.holding, amount, description);
  if (fee > 0) ledger.move(from, OUTSIDE, fee, "کارمزد انتقال");
  const isWallet = from.startsWith("wallet");
  const service = isWallet ? "WALLET" : "SMART_TRANSFER";
  const rows = [
    { persianName: "به", value: to.ownerName },
    { persianName: to.kind === "phone" ? "کیف پول مقصد" : "بانک مقصد", value: to.bankName },
    { persianName: "شماره مقصد", value: to.identifier, copiable: true },
    ...(fee > 0 ? [{ persianName: "کارمزد", ...rials(fee) }] : []),
  ];
  if (to.holding !== OUTSIDE) {
    const receiver = ledger.holding(to.holding).owner;
    receipts.write({ owner: receiver, service, type: "DEPOSIT", title: "دریافت وجه", description, amount, rows: [] });
  }
  return receipts.write({ owner, service, type: "WITHDRAWAL", title: "انتقال وجه", description, amount, rows });
}

/** Transfers on their way from the first step to the receipt, from an account or a wallet. */
export class Transfers {
  private started = new Map<string, Transfer>();

  constructor(private bank: Bank) {}

  start(owner: string, from: string, to: Destination, amount: number): Transfer {
    if (!Number.isSafeInteger(amount) || amount <= 0) throw new Refusal("مبلغ معتبر نیست.", 400, "INVALID_AMOUNT");
    if (to.holding === from) throw new Refusal("مبدا و مقصد یکسان است.", 400, "SAME_ACCOUNT");
    this.requireMoney(from, amount);
    const trackingId = randomUUID();
    const expiresAt = Date.now() + OPEN_FOR_MS;
    const transfer: Transfer = {
      trackingId,
      owner,
      from,
      to,
      amount,
      fee: 0,
      description: "",
      expiresAt,
      state: "OPEN",
    };
    this.started.set(trackingId, transfer);
    return transfer;
  }

  find(owner: string, trackingId: string): Transfer {
    const transfer = this.started.get(trackingId);
    if (transfer?.owner !== owner) throw new Refusal("این انتقال پیدا نشد.", 404, "TRANSFER_NOT_FOUND");
    if (transfer.state === "DONE") throw new Refusal("این انتقال پیش از این انجام شده است.", 409, "ALREADY_DONE");
    if (transfer.expiresAt < Date.now()) throw new Refusal("مهلت این انتقال به پایان رسیده است.", 400, "EXPIRED");
    return transfer;
  }

  /** What was confirmed before no longer holds. */
  choose(transfer: Transfer, type: TransferTypeEnum, fee: number) {
    this.requireMoney(transfer.from, transfer.amount + fee);
    Object.assign(transfer, { type, fee, state: "OPEN" });
  }

  private requireMoney(holding: string, amount: number) {
    if (this.bank.ledger.holding(holding).balance >= amount) return;
    throw new Refusal("موجودی کافی نیست.", 400, "INSUFFICIENT_BALANCE");
  }

  /** False when the transfer goes without a code. */
  sendCode(owner: string, trackingId: string, phone: string): boolean {
    const transfer = this.find(owner, trackingId);
    if (transfer.state !== "CONFIRMED") throw new Refusal("ابتدا انتقال را تایید کنید.", 400, "NOT_CONFIRMED");
    if (transfer.amount <= FREE_OF_CODE) return false;
    this.bank.sendCode(trackingId, phone);
    return true;
  }

  /** Sends the money on its way; it can't happen twice. */
  execute(owner: string, trackingId: string, code: unknown): string {
    const transfer = this.find(owner, trackingId);
    const { from, amount, fee, state } = transfer;
    if (state !== "CONFIRMED") throw new Refusal("ابتدا انتقال را تایید کنید.", 400, "NOT_CONFIRMED");
    if (amount > FREE_OF_CODE) this.bank.checkCode(trackingId, code);
    this.requireMoney(from, amount + fee);
    transfer.state = "DONE";
    return moveMoney(this.bank, transfer);
  }
}
