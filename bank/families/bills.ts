import type * as api from "@/screens/bills/api";
import { normalizeMobileNumber } from "@/core/format/numbers";
import {
  getBillLabel,
  type IBillPhoneType,
  type IBillUtilityType,
  isMobileBillType,
  isPhoneBillType,
} from "@/screens/bills/kinds";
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

const toFavourite = ({ type, name, billId, phoneNumber }: Bill) => {
  const kept = { value: phoneNumber ?? billId, description: name };
  // Numbers are often kept without saying whose network they are in.
  return type === "MOBILE_MTN"
    ? { type: "phone" as const, ...kept }
    : { type: "bill" as const, subType: type, ...kept };
};

/** Bills belong to nobody: whoever knows one may pay it, but only once. */
export function bills(router: Router, bank: Bank) {
  const all = bank.customers.flatMap(billsOf);

  const [first, second] = bank.customers;
  if (first && second) {
    bank.favourites.addOld(first.userId, [
      ...billsOf(first).map(toFavourite),
      // Its meter is gone, and the bank finds it no more.
      { type: "bill", subType: "ELECTRICITY", value: "1000010014802", description: "مغازه قبلی" },
    ]);
    bank.favourites.addOld(second.userId, billsOf(second).slice(0, 2).map(toFavourite));
  }

  router.on<typeof api.billGeneralInquiry>("POST", `${BILL}/general/inquiry`, ({ body, customer }) => {
    const { type, billId, paymentId } = body;
    const phone = normalizeMobileNumber(body.phoneNumber ?? "");
    const isNumber = (isMobileBillType(type) ? /^09\d{9}$/ : /^0[1-8]\d{9}$/).test(phone);
    if (isPhoneBillType(type) && isNumber && !all.some(({ phoneNumber }) => phoneNumber === phone)) {
      all.push(strangersBill(type, phone));
    }
    const found = all.find(
      (bill) =>
        (!type || type === bill.type) &&
        (phone ? phone === bill.phoneNumber : billId === bill.billId) &&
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
