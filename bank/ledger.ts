import { randomInt, randomUUID } from "node:crypto";
import { Refusal } from "./http";

interface Holding {
  id: string;
  owner: string;
  title: string;
  /** Rials, never negative for customers. */
  balance: number;
}

export interface Entry {
  id: string;
  at: Date;
  from: string;
  to: string;
  amount: number;
  text: string;
  trackingNumber: string;
  /** Paid with the card that belongs to the account. */
  byCard?: boolean;
}

/** Where money comes from and goes to when the other side is no customer of ours. */
export const OUTSIDE = "outside";

/** Every rial moves here and only here: out of one holding, into another, in one step. */
export class Ledger {
  readonly entries: Entry[] = [];
  private holdings = new Map<string, Holding>();

  open(holding: Holding): Holding {
    this.holdings.set(holding.id, holding);
    return holding;
  }

  holding(id: string): Holding {
    const holding = this.holdings.get(id);
    if (!holding) throw new Refusal("حساب پیدا نشد.", 404, "ACCOUNT_NOT_FOUND");
    return holding;
  }

  /** For what moved before today: the balances that the holdings were opened with know it already. */
  write(entry: Omit<Entry, "id" | "trackingNumber">): Entry {
    const written = { ...entry, id: randomUUID(), trackingNumber: String(randomInt(1e11, 1e12)) };
    this.entries.push(written);
    return written;
  }

  move(from: string, to: string, amount: number, text: string): Entry {
    if (!Number.isSafeInteger(amount) || amount <= 0) throw new Refusal("مبلغ معتبر نیست.", 400, "INVALID_AMOUNT");
    if (from === to) throw new Refusal("مبدا و مقصد یکسان است.", 400, "SAME_ACCOUNT");
    const source = from === OUTSIDE ? undefined : this.holding(from);
    const target = to === OUTSIDE ? undefined : this.holding(to);
    if (source && source.balance < amount) throw new Refusal("موجودی کافی نیست.", 400, "INSUFFICIENT_BALANCE");
    if (source) source.balance -= amount;
    if (target) target.balance += amount;
    return this.write({ at: new Date(), from, to, amount, text });
  }
}
