import { randomUUID } from "node:crypto";
import type { CreditPaymentPayload, CreditRepaymentStatus } from "@/screens/credit/repayment-api";
import type { Bank } from "./bank";
import type { Customer } from "./customers";
import { DAY_MS } from "./days";
import { Refusal } from "./http";
import { OUTSIDE } from "./ledger";
import { installmentOf, loanTypes, type LoanType } from "./loan-types";
import type { Payment } from "./payments";
import { rials } from "./receipts";
import { figure } from "./rows";
import type { Asset } from "./savings";

const MONTH_DAYS = 30;

/** Units of the fund, or milligrams. */
export interface Pledge {
  asset: Asset;
  quantity: number;
}

export interface Installment {
  id: string;
  /** From 1. */
  number: number;
  dueAt: number;
  amount: number;
  /** Nothing until the customer or the bank has done something about it. */
  state?: "PROCESSING" | "PAID" | "PAID_FROM_COLLATERAL";
  paidAt?: number;
}

export interface Loan {
  id: string;
  owner: string;
  type: LoanType;
  amount: number;
  grantedAt: number;
  /** False while the money is on its way. */
  isDisbursed: boolean;
  /** Without any, the customer has signed a promissory note. */
  pledges: Pledge[];
  installments: Installment[];
}

type Terms = Pick<Loan, "type" | "amount" | "pledges" | "isDisbursed"> & { months: number; daysAgo?: number };

/** Customer, type, amount, months, days ago, and what has become of the first installments. */
const past: [number, LoanType["id"], number, number, number, Installment["state"][]][] = [
  [0, "FAN_CREDIT", 60_000_000, 6, 400, Array(6).fill("PAID")],
  [0, "TIKSA_BANK_CREDIT", 400_000_000, 12, 125, Array(4).fill("PAID")],
  [1, "TIKSA_BANK_CREDIT", 80_000_000, 6, 100, ["PAID", "PAID_FROM_COLLATERAL"]],
  [1, "FAN_CREDIT", 50_000_000, 6, 40, ["PROCESSING"]],
];

export const isPaid = ({ state }: Installment) => state === "PAID" || state === "PAID_FROM_COLLATERAL";
export const leftOf = ({ installments }: Loan) => installments.filter((one) => !isPaid(one));
export const statusOf = ({ state, dueAt }: Installment): CreditRepaymentStatus =>
  state ?? (dueAt < Date.now() ? "OVERDUE" : "UPCOMING");

export const sumOf = (installments: Installment[]) => installments.reduce((sum, { amount }) => sum + amount, 0);

/** Whoever pays all at once owes no profit for the months that are still to come. */
export function settlementOf(loan: Loan): number {
  const withoutProfit = Math.ceil(loan.amount / loan.installments.length);
  return leftOf(loan).reduce(
    (sum, { amount, dueAt }, at) => sum + (at === 0 || dueAt < Date.now() ? amount : withoutProfit),
    0,
  );
}

/** What customers have borrowed, and how they pay it back. */
export class Loans {
  private all: Loan[] = [];

  constructor(private bank: Bank) {
    for (const [at, typeId, amount, months, daysAgo, states] of past) {
      const type = this.typeOf(typeId);
      const loan = this.open(bank.customers[at]!, { type, amount, months, daysAgo, pledges: [], isDisbursed: true });
      states.forEach((state, number) => {
        const installment = loan.installments[number]!;
        Object.assign(installment, { state, paidAt: state === "PROCESSING" ? undefined : installment.dueAt });
      });
    }
    const type = this.typeOf("COLLATERAL_CREDIT");
    this.open(bank.customers[1]!, { type, amount: 200_000_000, months: 12, pledges: [], isDisbursed: false });
  }

  typeOf(id: string | undefined): LoanType {
    const type = loanTypes.find((one) => one.id === id);
    if (!type) throw new Refusal("این وام پیدا نشد.", 404, "LOAN_TYPE_NOT_FOUND");
    return type;
  }

  /** Newest first. */
  of({ userId }: Customer): Loan[] {
    return this.all.filter(({ owner }) => owner === userId);
  }

  find(customer: Customer, id: string | undefined): Loan {
    const loan = this.of(customer).find((one) => one.id === id);
    if (!loan) throw new Refusal("این وام پیدا نشد.", 404, "LOAN_NOT_FOUND");
    return loan;
  }

  /** Once the contract is signed: keeps the pledges, and pays the money into the customer's account. */
  grant(
    customer: Customer,
    { type: typeId, amount, months, pledges }: { type: string; amount: number; months: number; pledges: Pledge[] },
  ): Loan {
    const { ledger, receipts, savings } = this.bank;
    const type = this.typeOf(typeId);
    if (type.closed) throw new Refusal(type.closed, 409, "LOAN_CLOSED");
    if (!(amount >= type.least && amount <= type.most && type.months.includes(months))) {
      throw new Refusal("مبلغ یا مدت وام معتبر نیست.", 400, "INVALID_LOAN");
    }
    if (pledges.some(({ asset, quantity }) => savings.free(customer, asset) < quantity)) {
      throw new Refusal("موجودی وثیقه کافی نیست.", 400, "NOT_ENOUGH");
    }
    for (const { asset, quantity } of pledges) savings.pledge(customer, asset, quantity);

    const title = `واریز ${type.title}`;
    ledger.move(OUTSIDE, customer.depositNumber, amount, title);
    receipts.write({
      owner: customer.userId,
      service: "TIKSA_BANK_ACCOUNT",
      type: "DEPOSIT",
      title,
      amount,
      rows: [
        { persianName: "تعداد اقساط", value: figure(months) },
        { persianName: "مبلغ هر قسط", ...rials(installmentOf(type, amount, months)) },
      ],
    });
    return this.open(customer, { type, amount, months, pledges, isDisbursed: true });
  }

  /** What is to be paid for these installments, or to end a loan. */
  requestPayment(customer: Customer, what: CreditPaymentPayload): Payment {
    const loan = "settle" in what ? this.find(customer, what.creditId) : undefined;
    const chosen = loan
      ? loan.isDisbursed
        ? leftOf(loan)
        : []
      : this.chosenOf(customer, "settle" in what ? [] : what.installmentIds);
    if (chosen.length === 0 || chosen.some(({ state }) => state)) {
      throw new Refusal("این قسط قابل پرداخت نیست.", 409, "NOT_PAYABLE");
    }

    return this.bank.payments.request({
      owner: customer.userId,
      title: loan ? `تسویه ${loan.type.title}` : "اقساط وام",
      amount: loan ? settlementOf(loan) : sumOf(chosen),
      rows: this.of(customer).flatMap(({ type, installments }) => {
        const count = installments.filter((one) => chosen.includes(one)).length;
        return count > 0 ? [{ persianName: type.title, value: `${figure(count)} قسط` }] : [];
      }),
      service: "TIKSA_BANK_ACCOUNT",
      // Of two open ones both could be paid. Whoever isn't told why would pay the next installment, which looks the same.
      isDue: () => {
        if (chosen.some(isPaid)) throw new Refusal("این قسط پیش از این پرداخت شده است.", 409, "ALREADY_PAID");
        return true;
      },
      onPaid: () => {
        for (const installment of chosen) Object.assign(installment, { state: "PAID", paidAt: Date.now() });
        this.release(customer);
      },
    });
  }

  /** They must be the next ones of their loans, without a gap. */
  chosenOf(customer: Customer, ids: string[]): Installment[] {
    const chosen = this.of(customer).flatMap((loan) => {
      const left = loan.isDisbursed ? leftOf(loan) : [];
      const wanted = left.filter(({ id }) => ids.includes(id));
      if (wanted.some((one, at) => one !== left[at])) {
        throw new Refusal("اقساط هر وام را به ترتیب سررسید پرداخت کنید.", 400, "OUT_OF_ORDER");
      }
      return wanted;
    });
    if (chosen.length !== ids.length) throw new Refusal("این قسط قابل پرداخت نیست.", 409, "NOT_PAYABLE");
    return chosen;
  }

  /** Gives back what was pledged for loans that are paid back. */
  private release(customer: Customer) {
    for (const loan of this.of(customer)) {
      if (leftOf(loan).length > 0) continue;
      for (const { asset, quantity } of loan.pledges) this.bank.savings.release(customer, asset, quantity);
      loan.pledges = [];
    }
  }

  private open({ userId: owner }: Customer, { months, daysAgo = 0, ...terms }: Terms): Loan {
    const grantedAt = Date.now() - daysAgo * DAY_MS;
    const amount = installmentOf(terms.type, terms.amount, months);
    const installments = Array.from({ length: months }, (_, at) => ({
      id: randomUUID(),
      number: at + 1,
      dueAt: grantedAt + (at + 1) * MONTH_DAYS * DAY_MS,
      amount,
    }));
    const loan: Loan = { id: randomUUID(), owner, grantedAt, installments, ...terms };
    this.all.unshift(loan);
    return loan;
  }
}
