import type { Bank } from "./bank";
import { DAY_MS } from "./days";
import { OUTSIDE } from "./ledger";
import type { Operation } from "./receipts";

type Place = "account" | "card" | "wallet" | "friend" | typeof OUTSIDE;
type Service = Operation["service"];

/**
 * What the first customer does again and again: every so many days, how many days ago last, at what hour, from where to
 * where. What was done without the app left no receipt, and so belongs to no service.
 */
const habits: [number, number, number, Place, Place, number, string, Service?][] = [
  [30, 6, 9, OUTSIDE, "account", 96_000_000, "واریز حقوق"],
  [30, 5, 11, "account", OUTSIDE, 37_487_000, "قسط تسهیلات"],
  [4, 1, 18, "card", OUTSIDE, 1_840_000, "خرید از فروشگاه افق"],
  [9, 2, 13, "card", OUTSIDE, 3_275_000, "خرید از رستوران نارنج"],
  [7, 1, 20, "account", "friend", 1_500_000, "سهم زمین فوتبال", "SMART_TRANSFER"],
  [21, 10, 12, "friend", "account", 800_000, "سهم شام دوستانه", "SMART_TRANSFER"],
  [15, 4, 10, "account", "wallet", 2_000_000, "شارژ کیف پول", "WALLET"],
  [10, 3, 8, "wallet", OUTSIDE, 500_000, "شارژ همراه اول", "MOBILE_CHARGE"],
  [20, 8, 22, "wallet", OUTSIDE, 1_190_000, "بسته اینترنت ۳۰ روزه", "INTERNET_PACKAGE"],
  [12, 2, 17, "account", OUTSIDE, 2_460_000, "قبض گاز", "BILL"],
  [28, 13, 19, "account", OUTSIDE, 1_000_000, "کمک به کودکان کار", "CHARITY"],
  [9, 3, 21, "wallet", OUTSIDE, 350_000, "بلیت سینما", "WALLET"],
];

/** What moved no money, or none yet; what happened on one day was one to the customer. */
const events: [number, Pick<Operation, "title" | "description" | "type" | "status" | "service" | "amount">][] = [
  [33, event("ابطال کارت قبلی", "NOTIFIED", "NOTIFIED", "PERMANENT_CARD_DEACTIVATION")],
  [33, event("سفارش کارت تازه", "NOTIFIED", "REGISTER_SUCCEEDED", "TIKSA_BANK_ACCOUNT")],
  [4, event("جایزه ماموریت‌ها", "DEPOSIT_REGISTERED", "REGISTER_SUCCEEDED", "CLUB", 250_000)],
  [2, event("انتقال وجه", "WITHDRAWAL", "FAILED", "SMART_TRANSFER", 4_000_000, "حساب مقصد مسدود است.")],
  [1, event("انتقال وجه پایا", "WITHDRAWAL_REGISTERED", "IN_PROGRESS", "SMART_TRANSFER", 12_500_000)],
];

function event(
  title: string,
  type: Operation["type"],
  status: Operation["status"],
  service: Service,
  amount = 0,
  description?: string,
) {
  return { title, type, status, service, amount, description };
}

const PAST_DAYS = 120;
const HOUR_MS = 3_600_000;
const TEHRAN_MS = 3.5 * HOUR_MS;

/** Four months of the first customer's life, up to yesterday; the balances of today stay as they are. */
export function recallPast({ customers: [customer, friend], ledger, receipts }: Bank) {
  if (!customer || !friend) return;
  const owner = customer.userId;
  const account = customer.depositNumber;
  const wallet = customer.wallets[0]?.id ?? OUTSIDE;
  const holdings = { account, card: account, wallet, friend: friend.depositNumber, [OUTSIDE]: OUTSIDE };
  const today = Math.floor((Date.now() + TEHRAN_MS) / DAY_MS) * DAY_MS - TEHRAN_MS;

  for (let daysAgo = PAST_DAYS; daysAgo > 0; daysAgo--) {
    const at = (hour: number) => new Date(today - daysAgo * DAY_MS + hour * HOUR_MS + daysAgo * 17_000);
    const due = habits.filter(([every, latest]) => daysAgo >= latest && (daysAgo - latest) % every === 0);
    for (const [, , hour, from, to, amount, text, service] of due.sort((a, b) => a[2] - b[2])) {
      ledger.write({
        at: at(hour),
        from: holdings[from],
        to: holdings[to],
        amount,
        text,
        byCard: from === "card",
      });
      const type = to === "account" ? "DEPOSIT" : "WITHDRAWAL";
      if (service) receipts.write({ owner, service, type, title: text, amount, rows: [] }, at(hour));
    }
    for (const [day, what] of events) {
      if (day === daysAgo) receipts.write({ owner, rows: [], record: `day-${day}`, ...what }, at(23));
    }
  }
}
