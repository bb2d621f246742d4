import { getBillLabel, type IBillPhoneType, type IBillUtilityType } from "@/screens/bills/kinds";
import { randomUUID } from "node:crypto";
import type { Bank } from "./bank";
import type { Customer } from "./customers";
import { Refusal } from "./http";
import type { Payment } from "./payments";

interface Term {
  title: string;
  amount: number;
  /** An early one can't be paid yet. */
  state: "open" | "paid" | "early";
  trackingId: string;
}

export interface Bill {
  type: IBillUtilityType | IBillPhoneType;
  /** Under which a customer keeps it. */
  name: string;
  billId: string;
  paymentId: string;
  /** Phone bills are also asked for by their number. */
  phoneNumber?: string;
  terms: Term[];
}

type BillSeed = Pick<Bill, "type" | "name"> & {
  phoneNumber?: (own: string) => string;
  terms: [title: string, amount: number, state?: Term["state"]][];
};

/** What every household gets: a bill of each kind, and one in each state. */
const household: BillSeed[] = [
  { type: "ELECTRICITY", name: "برق خانه", terms: [["دوره آذر", 1_250_000]] },
  { type: "WATER", name: "آب خانه", terms: [["دوره پاییز", 486_000]] },
  { type: "GAS", name: "گاز خانه", terms: [["دوره آذر", 2_140_000, "early"]] },
  {
    type: "PHONE_LANDLINE",
    name: "تلفن خانه",
    phoneNumber: (own) => `0218${own.slice(4)}`,
    terms: [
      ["دوره مرداد", 318_000],
      ["دوره مهر", 275_000],
      ["دوره آذر", 294_000],
    ],
  },
  {
    type: "MOBILE_MCI",
    name: "موبایل من",
    phoneNumber: (own) => own,
    terms: [
      ["پایان‌دوره مهر", 412_000, "paid"],
      ["پایان‌دوره آبان", 538_000],
      ["میان‌دوره آذر", 190_000],
    ],
  },
  {
    type: "MOBILE_MTN",
    name: "مادر",
    phoneNumber: (own) => `0935${own.slice(4)}`,
    terms: [["میان‌دوره آذر", 265_000]],
  },
  {
    type: "MOBILE_RIGHTEL",
    name: "سیم‌کارت تبلت",
    phoneNumber: (own) => `0921${own.slice(4)}`,
    terms: [["پایان‌دوره آبان", 150_000, "paid"]],
  },
];

function makeBill({ type, name, phoneNumber, terms }: BillSeed, subscriber: string, ownPhone: string): Bill {
  return {
    type,
    name,
    billId: `${subscriber}02`,
    paymentId: `${subscriber.slice(-7)}51`,
    phoneNumber: phoneNumber?.(ownPhone),
    terms: terms.map(([title, amount, state = "open"]) => ({ title, amount, state, trackingId: randomUUID() })),
  };
}

const billsOf = ({ userId, phone }: Customer) =>
  household.map((seed, at) => makeBill(seed, `${userId.replaceAll(/\D/g, "")}0014${at + 1}`, phone));

/** What phones owe that no household is known of. */
const strangersBill = (type: IBillPhoneType, phone: string) =>
  makeBill({ type, name: "", phoneNumber: () => phone, terms: [["میان‌دوره آذر", 120_000]] }, phone, phone);

/** Bills belong to nobody: whoever knows one may pay it, but only once. */
export class Bills {
  readonly all: Bill[];
  private households: Map<string, Bill[]>;

  constructor(private bank: Bank) {
    this.households = new Map(bank.customers.map((customer) => [customer.userId, billsOf(customer)]));
    this.all = [...this.households.values()].flat();
  }

  of(customer: Customer): Bill[] {
    return this.households.get(customer.userId) ?? [];
  }

  /** Any phone number may have a bill. */
  learn(type: IBillPhoneType, phone: string) {
    if (!this.all.some(({ phoneNumber }) => phoneNumber === phone)) this.all.push(strangersBill(type, phone));
  }

  requestPayment(customer: Customer, trackingId: string): Payment {
    const bill = this.all.find(({ terms }) => terms.some((term) => term.trackingId === trackingId));
    const term = bill?.terms.find((one) => one.trackingId === trackingId);
    if (!bill || !term) throw new Refusal("این قبض پیدا نشد.", 404, "BILL_NOT_FOUND");
    if (term.state === "paid") throw new Refusal("این قبض پیش از این پرداخت شده است.", 409, "ALREADY_PAID");
    if (term.state === "early") throw new Refusal("این قبض هنوز قابل پرداخت نیست.", 400, "NOT_PAYABLE");

    return this.bank.payments.request({
      // Asked for again, it is the same payment: of two open ones both could be paid.
      id: `bill-${term.trackingId}`,
      owner: customer.userId,
      title: `قبض ${getBillLabel(bill.type)}`,
      amount: term.amount,
      rows: [
        { persianName: "دوره", value: term.title },
        bill.phoneNumber
          ? { persianName: "شماره تلفن", value: bill.phoneNumber }
          : { persianName: "شناسه قبض", value: bill.billId },
      ],
      onPaid: () => {
        term.state = "paid";
      },
    });
  }
}
