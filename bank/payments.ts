import { randomUUID } from "node:crypto";
import type { Bank } from "./bank";
import type { Customer } from "./customers";
import { Refusal } from "./http";
import { OUTSIDE } from "./ledger";

export interface Payment {
  id: string;
  owner: string;
  title: string;
  amount: number;
  discount: number;
  rows: { persianName: string; value: string }[];
  expiresAt: number;
  isPaid: boolean;
}

/** What services ask their customers to pay, until it is paid once or runs out. */
export class Payments {
  private open = new Map<string, Payment>();

  constructor(private bank: Bank) {}

  request(payment: Pick<Payment, "owner" | "title" | "amount" | "rows"> & Partial<Payment>): Payment {
    const made = { id: randomUUID(), discount: 0, expiresAt: Date.now() + 15 * 60_000, isPaid: false, ...payment };
    this.open.set(made.id, made);
    return made;
  }

  find(customer: Customer, id: string | undefined): Payment {
    const payment = this.open.get(id ?? "");
    if (payment?.owner !== customer.userId) throw new Refusal("این پرداخت پیدا نشد.", 404, "PAYMENT_NOT_FOUND");
    return payment;
  }

  /** Takes the money from a holding of the customer, or from a card at the gateway (`OUTSIDE`). */
  settle(customer: Customer, payment: Payment, source: string): string {
    if (payment.isPaid) throw new Refusal("این پرداخت پیش از این انجام شده است.", 409, "ALREADY_PAID");
    if (payment.expiresAt < Date.now()) throw new Refusal("مهلت این پرداخت به پایان رسیده است.", 400, "EXPIRED");
    const amount = payment.amount - payment.discount;
    if (source !== OUTSIDE) this.bank.ledger.move(source, OUTSIDE, amount, payment.title);
    payment.isPaid = true;
    const { title, rows } = payment;
    return this.bank.receipts.write({ owner: customer.userId, service: "BILL", type: "WITHDRAWAL", title, amount, rows });
  }
}
