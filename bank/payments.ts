import type { ArchiveServiceTypeEnum } from "@/screens/archive/api";
import { randomUUID } from "node:crypto";
import type { Bank } from "./bank";
import type { Customer } from "./customers";
import { Refusal } from "./http";
import { OUTSIDE } from "./ledger";
import { rials } from "./receipts";

export interface Payment {
  id: string;
  owner: string;
  title: string;
  amount: number;
  discount: number;
  rows: { persianName: string; value: string }[];
  expiresAt: number;
  isPaid: boolean;
  /** Under which the receipt is filed. */
  service: keyof typeof ArchiveServiceTypeEnum;
  /** Whether the customer can still get it: two payments may have been asked for one thing. */
  isDue?: () => boolean;
  /** What the customer gets for the money: the bill counts as paid, the card is ordered. */
  onPaid?: (receiptId: string) => void;
}

/** What services ask their customers to pay, until it is paid once or runs out. */
export class Payments {
  private open = new Map<string, Payment>();

  constructor(private bank: Bank) {}

  request(payment: Pick<Payment, "owner" | "title" | "amount" | "rows"> & Partial<Payment>): Payment {
    const before = this.open.get(payment.id ?? "");
    const made: Payment = {
      id: randomUUID(),
      // A checkout that is open in another tab shows the price with its coupon.
      discount: before?.owner === payment.owner ? before.discount : 0,
      expiresAt: Date.now() + 15 * 60_000,
      isPaid: false,
      service: "BILL",
      ...payment,
    };
    this.open.set(made.id, made);
    return made;
  }

  /** A payment of this very customer that can still be paid. */
  find(customer: Customer, id: string | undefined): Payment {
    const payment = this.open.get(id ?? "");
    if (payment?.owner !== customer.userId) throw new Refusal("این پرداخت پیدا نشد.", 404, "PAYMENT_NOT_FOUND");
    if (payment.isPaid) throw new Refusal("این پرداخت پیش از این انجام شده است.", 409, "ALREADY_PAID");
    if (payment.isDue?.() === false) throw new Refusal("این پرداخت دیگر معتبر نیست.", 409, "NOT_DUE");
    if (payment.expiresAt < Date.now()) throw new Refusal("مهلت این پرداخت به پایان رسیده است.", 400, "EXPIRED");
    return payment;
  }

  /** Takes the money from a holding of the customer, or from a card at the gateway (`OUTSIDE`). */
  settle(customer: Customer, id: string | undefined, source: string): string {
    const payment = this.find(customer, id);
    const { title, discount } = payment;
    const amount = payment.amount - discount;
    if (source !== OUTSIDE) this.bank.ledger.move(source, OUTSIDE, amount, title);
    payment.isPaid = true;
    const rows = [
      ...payment.rows,
      ...(discount ? [{ persianName: "تخفیف", ...rials(discount) }] : []),
      { persianName: "روش پرداخت", value: source === OUTSIDE ? "درگاه بانکی" : this.bank.ledger.holding(source).title },
    ];
    const owner = customer.userId;
    const receiptId = this.bank.receipts.write({
      owner,
      service: payment.service,
      type: "WITHDRAWAL",
      title: `پرداخت ${title}`,
      amount,
      rows,
    });
    payment.onPaid?.(receiptId);
    return receiptId;
  }
}
