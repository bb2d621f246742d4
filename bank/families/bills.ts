import type * as api from "@/screens/bills/api";
import { getBillLabel, type IBillPhoneType, type IBillUtilityType } from "@/screens/bills/kinds";
import { randomUUID } from "node:crypto";
import type { Bank } from "../bank";
import type { Customer } from "../customers";
import { Refusal, type Router } from "../http";
import { rials } from "../receipts";

const BILL = "/gw/v1/banking/bill";

interface Term {
  title: string;
  amount: number;
  /** An early one can't be paid yet. */
  state: "open" | "paid" | "early";
  trackingId: string;
}

interface Bill {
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

function billsOf({ userId, phone }: Customer): Bill[] {
  const subscriber = userId.replaceAll(/\D/g, "");
  return household.map(({ type, name, phoneNumber, terms }, at) => ({
    type,
    name,
    billId: `${subscriber}001402${at + 1}`,
    paymentId: `${subscriber}${at + 1}51`,
    phoneNumber: phoneNumber?.(phone),
    terms: terms.map(([title, amount, state = "open"]) => ({ title, amount, state, trackingId: randomUUID() })),
  }));
}

const stateInWords = { open: "", paid: " (پرداخت‌شده)", early: " (هنوز صادر نشده)" };

const describe = ({ type, billId, paymentId, phoneNumber, terms }: Bill): api.BillInquiryResult => ({
  items: [
    { persianName: "نوع قبض", value: getBillLabel(type) },
    ...(phoneNumber ? [{ persianName: "شماره تلفن", value: phoneNumber }] : []),
    { persianName: "شناسه قبض", value: billId, copiable: true },
    { persianName: "شناسه پرداخت", value: paymentId, copiable: true },
    {
      persianName: "بدهی",
      ...rials(terms.reduce((sum, { state, amount }) => sum + (state === "paid" ? 0 : amount), 0)),
    },
  ],
  terms: terms.map(({ title, amount, state, trackingId }) => ({
    item: { persianName: title + stateInWords[state], value: `${rials(amount).value} ریال` },
    payable: state === "open",
    trackingId,
  })),
});

/** Bills belong to nobody: whoever knows one may pay it, but only once. */
export function bills(router: Router, bank: Bank) {
  const all = bank.customers.flatMap(billsOf);

  /** The first customer keeps many bills, the second a few, the others none. */
  const keep = ({ userId }: Customer, kept: Bill[]) => {
    for (const { type, name, billId, phoneNumber } of kept.toReversed()) {
      const value = phoneNumber ?? billId;
      // Numbers are often kept without saying whose network they are in.
      if (type === "MOBILE_MTN") bank.favourites.add(userId, { type: "phone", value, description: name });
      else bank.favourites.add(userId, { type: "bill", subType: type, value, description: name });
    }
  };
  const [first, second] = bank.customers;
  if (first) {
    // Its meter is gone, and the bank finds it no more.
    const closed = { type: "bill", subType: "ELECTRICITY", value: "1000010014099", description: "مغازه قبلی" } as const;
    bank.favourites.add(first.userId, closed);
    keep(first, billsOf(first));
  }
  if (second) keep(second, billsOf(second).slice(0, 2));

  router.on<typeof api.billGeneralInquiry>("POST", `${BILL}/general/inquiry`, ({ body, customer }) => {
    const { type, billId, paymentId, phoneNumber } = body;
    const found = all.find(
      (bill) =>
        (!type || type === bill.type) &&
        (phoneNumber ? phoneNumber === bill.phoneNumber : billId === bill.billId) &&
        (!paymentId || paymentId === bill.paymentId),
    );
    if (!found || !customer) throw new Refusal("قبضی با این مشخصات پیدا نشد.", 404, "BILL_NOT_FOUND");
    return describe(found);
  });

  router.on<typeof api.billInitiatePayment>("POST", `${BILL}/initiate-payment`, ({ body, customer }) => {
    const bill = all.find(({ terms }) => terms.some(({ trackingId }) => trackingId === body.trackingId));
    const term = bill?.terms.find(({ trackingId }) => trackingId === body.trackingId);
    if (!bill || !term) throw new Refusal("این قبض پیدا نشد.", 404, "BILL_NOT_FOUND");
    if (term.state === "paid") throw new Refusal("این قبض پیش از این پرداخت شده است.", 409, "ALREADY_PAID");
    if (term.state === "early") throw new Refusal("این قبض هنوز قابل پرداخت نیست.", 400, "NOT_PAYABLE");

    const payment = bank.payments.request({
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
    return { paymentId: payment.id };
  });
}
