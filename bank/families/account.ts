/*
 * Answers requests about the customer's account: its details and balance, filling it from an
 * account elsewhere, and paid text messages for transactions. Balances at this bank are read from
 * the ledger at each request, while the account elsewhere lives in a map made when the routes are
 * registered. What costs or brings money moves it in the ledger first and writes a receipt last,
 * whose id is the answer.
 */
import type * as api from "@/screens/account/api";
import type { Bank } from "../bank";
import { Refusal, Reply, type Router } from "../http";
import { OUTSIDE } from "../ledger";
import { iconUrl } from "../pictures";
import { rials } from "../receipts";

const ACCOUNT = "/gw/v1/banking/account";
const SMS = `${ACCOUNT}/sms/subscription`;
const SMS_FEE = 150_000;

/** The customer's account at this bank, and one at another that may fill it. */
export function account(router: Router, bank: Bank) {
  // Each customer gets an object of their own, so filling one account lowers only that customer's
  // balance elsewhere, and the change lasts between requests.
  const elsewhere = new Map(
    bank.customers.map(({ userId }) => [
      userId,
      { title: "حساب بانک ملی", depositNumber: "0108-334455-2", ibanNumber: "", balance: 90_000_000, creationDate: "" },
    ]),
  );

  router.on<typeof api.getAccounts>("GET", ACCOUNT, ({ customer }) => {
    const other = elsewhere.get(customer.userId);
    return { accounts: other ? [other] : [] };
  });

  router.on<typeof api.getTiksaBankAccount>("GET", `${ACCOUNT}/tiksa-bank`, ({ customer }) => ({
    depositNumber: customer.depositNumber,
    ibanNumber: customer.ibanNumber,
    balance: bank.ledger.holding(customer.depositNumber).balance,
    creationDate: "۱۴۰۳/۰۲/۱۵",
    title: "حساب تیکسابانک",
  }));

  router.on<typeof api.getAccountBalance>("GET", `${ACCOUNT}/balance`, ({ customer }) => ({
    balance: bank.ledger.holding(customer.depositNumber).balance,
  }));

  router.on<typeof api.chargeAccount>("POST", `${ACCOUNT}/charge`, ({ body, customer }) => {
    const source = elsewhere.get(customer.userId);
    // The number has to be written as the list gives it, dashes included.
    if (source?.depositNumber !== body.accountNumber) {
      throw new Refusal("حساب مبدا پیدا نشد.", 400, "ACCOUNT_NOT_FOUND");
    }
    const amount = Number(body.amount);
    if (source.balance < amount) throw new Refusal("موجودی کافی نیست.", 400, "INSUFFICIENT_BALANCE");
    // Moved before the other balance goes down, so a throw here leaves that balance as it was.
    // Charging 2,000,000 for the first time leaves 88,000,000 of the 90,000,000 there.
    bank.ledger.move(OUTSIDE, customer.depositNumber, amount, "شارژ حساب");
    source.balance -= amount;
    const receiptId = bank.receipts.write({
      owner: customer.userId,
      service: "TIKSA_BANK_ACCOUNT",
      type: "DEPOSIT",
      title: "شارژ حساب",
      amount,
      rows: [{ persianName: "از حساب", value: source.depositNumber }],
    });
    return { receiptId };
  });

  router.on<typeof api.getAccountSmsSubscription>("GET", SMS, ({ customer }) => ({
    status: customer.smsAlerts ? "ACTIVE" : "INACTIVE",
  }));
  router.on<typeof api.activateSmsSubscription>("POST", SMS, ({ customer }) => {
    // Without this a repeated request would take the fee a second time.
    if (customer.smsAlerts) throw new Refusal("پیامک تراکنش فعال است.", 409, "ALREADY_ACTIVE");
    // The flag is set only after the fee has moved; if the move throws, the messages stay off.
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
  router.on("DELETE", SMS, ({ customer }) => {
    // Repeating this changes nothing. The fee isn't returned, and turning the messages on again
    // costs it anew.
    customer.smsAlerts = false;
    return new Reply(null, "پیامک تراکنش غیرفعال شد.");
  });
  router.on<typeof api.getAccountSmsSubscriptionIntro>("GET", `${SMS}/intro`, () => ({
    intro: [{ title: "", description: "برای هر برداشت و واریز یک پیامک دریافت کنید.", order: 1 }],
  }));
  // Shows the same constant that activation charges, so the price the customer sees and the one
  // they pay can't drift apart.
  router.on<typeof api.getAccountSmsSubscriptionSummary>("GET", `${SMS}/summary`, () => ({
    title: "پیامک تراکنش",
    iconUrl: iconUrl("phone"),
    sections: [[{ persianName: "مدت", value: "یک سال" }]],
    items: [{ persianName: "هزینه", ...rials(SMS_FEE) }],
  }));
}
