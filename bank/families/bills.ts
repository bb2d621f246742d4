/*
 * Looks up bills and starts their payment. An inquiry finds a bill by phone number or bill id and
 * describes its terms, each with the tracking id by which a payment is then requested. Registering
 * the routes also fills the favorites of the first two customers from their bills.
 */
import type * as api from "@/screens/bills/api";
import { normalizeMobileNumber } from "@/core/format/numbers";
import { getBillLabel, isMobileBillType, isPhoneBillType } from "@/screens/bills/kinds";
import type { Bank } from "../bank";
import type { Bill } from "../bills";
import { Refusal, type Router } from "../http";
import { inRials, rials } from "../receipts";

const BILL = "/gw/v1/banking/bill";

const stateInWords = { open: "", paid: " (پرداخت‌شده)", early: " (هنوز صادر نشده)" };

/**
 * The debt counts all terms that aren't paid, including those not issued yet: 200 paid, 300 open
 * and 100 early make 400. Only the open ones are payable, so the debt can be more than what can be
 * paid now.
 */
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
    item: { persianName: title + stateInWords[state], value: inRials(amount) },
    payable: state === "open",
    trackingId,
  })),
});

/**
 * A bill with a phone number is kept under that number, any other under its bill id.
 */
const toFavorite = ({ type, name, billId, phoneNumber }: Bill) => {
  const kept = { value: phoneNumber ?? billId, description: name };
  // Numbers are often kept without saying whose network they are in.
  return type === "MOBILE_MTN"
    ? { type: "phone" as const, ...kept }
    : { type: "bill" as const, subType: type, ...kept };
};

export function bills(router: Router, bank: Bank) {
  const [first, second] = bank.customers;
  if (first && second) {
    bank.favorites.addOld(first.userId, [
      ...bank.bills.of(first).map(toFavorite),
      // Its meter is gone, and the bank finds it no more.
      { type: "bill", subType: "ELECTRICITY", value: "1000010014802", description: "مغازه قبلی" },
    ]);
    bank.favorites.addOld(second.userId, bank.bills.of(second).slice(0, 2).map(toFavorite));
  }

  router.on<typeof api.billGeneralInquiry>("POST", `${BILL}/general/inquiry`, ({ body, customer }) => {
    const { type, billId, paymentId } = body;
    const phone = normalizeMobileNumber(body.phoneNumber ?? "");
    // Both patterns want 11 digits: 09123456789 is a mobile number, 02112345678 a landline. The
    // type decides which pattern applies.
    const isNumber = (isMobileBillType(type) ? /^09\d{9}$/ : /^0[1-8]\d{9}$/).test(phone);
    // Has to run before the search, so that whatever it adds to the bills can be found by this
    // same request.
    if (isPhoneBillType(type) && isNumber) bank.bills.learn(type, phone);
    // The type and the payment id narrow the search only when they are given. Once there is a
    // phone number, the bill id isn't looked at.
    const found = bank.bills.all.find(
      (bill) =>
        (!type || type === bill.type) &&
        (phone ? phone === bill.phoneNumber : billId === bill.billId) &&
        (!paymentId || paymentId === bill.paymentId),
    );
    if (!found || !customer) throw new Refusal("قبضی با این مشخصات پیدا نشد.", 404, "BILL_NOT_FOUND");
    return describe(found);
  });

  // Takes the tracking id of a single term, as describe gives it, and not the id of the bill.
  router.on<typeof api.billInitiatePayment>("POST", `${BILL}/initiate-payment`, ({ body, customer }) => ({
    paymentId: bank.bills.requestPayment(customer, body.trackingId).id,
  }));
}
