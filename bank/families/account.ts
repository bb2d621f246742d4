import type * as api from "@/screens/account/api";
import type { Bank } from "../bank";
import type { Answered, Sent } from "../contract";
import { Refusal, Reply } from "../http";
import { OUTSIDE } from "../ledger";
import { rials } from "../receipts";
import type { BankRouter } from "../server";

const ACCOUNT = "/gw/v1/banking/account";
const SMS_FEE = 150_000;

/** The customer's account at this bank, and those at others that may fill it. */
export function account(router: BankRouter, bank: Bank) {
  const others = new Map(
    bank.customers.map((customer) => [
      customer,
      { title: "حساب بانک ملی", depositNumber: "0108-334455-2", ibanNumber: "", balance: 90_000_000, creationDate: "" },
    ]),
  );

  router.on("GET", ACCOUNT, ({ session }) => ({ accounts: [others.get(session.customer)] }));

  router.on<object, Answered<typeof api.getTiksaBankAccount>>(
    "GET",
    `${ACCOUNT}/tiksa-bank`,
    ({ session: { customer } }) => ({
      depositNumber: customer.depositNumber,
      ibanNumber: customer.ibanNumber,
      balance: bank.ledger.holding(customer.depositNumber).balance,
      creationDate: "۱۴۰۳/۰۲/۱۵",
      title: "حساب تیکسابانک",
    }),
  );

  router.on("GET", `${ACCOUNT}/balance`, ({ session }) => ({
    balance: bank.ledger.holding(session.customer.depositNumber).balance,
  }));

  router.on<Sent<typeof api.chargeAccount>>("POST", `${ACCOUNT}/charge`, ({ body, session: { customer } }) => {
    const source = others.get(customer);
    if (source?.depositNumber !== body.accountNumber)
      throw new Refusal("حساب مبدا پیدا نشد.", 400, "ACCOUNT_NOT_FOUND");
    const amount = Number(body.amount);
    if (source.balance < amount) throw new Refusal("موجودی کافی نیست.", 400, "INSUFFICIENT_BALANCE");
    bank.ledger.move(OUTSIDE, customer.depositNumber, amount, "شارژ حساب");
    source.balance -= amount;
    const rows = [{ persianName: "از حساب", value: source.depositNumber }];
    const receiptId = bank.receipts.write({
      owner: customer.userId,
      service: "TIKSA_BANK_ACCOUNT",
      type: "DEPOSIT",
      title: "شارژ حساب",
      amount,
      rows,
    });
    return { receiptId };
  });

  const sms = `${ACCOUNT}/sms/subscription`;
  router.on<object, Answered<typeof api.getAccountSmsSubscription>>("GET", sms, ({ session }) => ({
    status: session.customer.smsAlerts ? "ACTIVE" : "INACTIVE",
  }));
  router.on("POST", sms, ({ session: { customer } }) => {
    if (customer.smsAlerts) throw new Refusal("پیامک تراکنش فعال است.", 409, "ALREADY_ACTIVE");
    bank.ledger.move(customer.depositNumber, OUTSIDE, SMS_FEE, "پیامک تراکنش");
    customer.smsAlerts = true;
    const receiptId = bank.receipts.write({
      owner: customer.userId,
      service: "TIKSA_BANK_ACCOUNT",
      type: "WITHDRAWAL",
      title: "فعال‌سازی پیامک تراکنش",
      amount: SMS_FEE,
      rows: [],
    });
    return { receiptId };
  });
  router.on("DELETE", sms, ({ session }) => {
    session.customer.smsAlerts = false;
    return new Reply(null, "پیامک تراکنش غیرفعال شد.");
  });
  router.on("GET", `${sms}/intro`, () => ({
    intro: [{ title: "", description: "برای هر برداشت و واریز یک پیامک دریافت کنید.", order: 1 }],
  }));
  router.on<object, Answered<typeof api.getAccountSmsSubscriptionSummary>>("GET", `${sms}/summary`, ({ origin }) => ({
    title: "پیامک تراکنش",
    iconUrl: `${origin}/icons/services/phone.svg`,
    sections: [[{ persianName: "مدت", value: "یک سال" }]],
    items: [{ persianName: "هزینه", ...rials(SMS_FEE) }],
  }));
}
