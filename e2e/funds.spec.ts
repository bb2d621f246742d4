/*
 * Covers buying and selling fund units, the price chart and the registration of newcomers. The
 * money and units helpers read the bank's own books, so the tests can compare the page's figures
 * with what was really moved. Amounts are built from one price and one starting holding: 2,000
 * units at 21,375 make the 42,750,000 that the page shows. Several tests hold, lose or fail an
 * answer at a chosen moment, so the order in which these are set up and the buttons are pressed
 * matters.
 */
import type { Page } from "@playwright/test";
import type { BankServer } from "../bank/server";
import {
  button,
  CODE,
  doubleTap,
  expect,
  field,
  holdAnswer,
  loseAnswer,
  payFromAccount,
  open,
  signIn,
  test,
  toast,
  choice,
} from "./test";

const FUNDS = "/gw/v1/invest/funds";
const PRICE = 21_375;
const UNITS = 2_000;
const ACCOUNT = "1001-100001-1";

const money = ({ bank }: BankServer) => bank.ledger.holding(ACCOUNT).balance;
/**
 * Gives undefined if there is no customer at that position, which fails a comparison with a number
 * instead of passing as zero.
 */
const units = ({ bank }: BankServer, at = 0) => {
  const customer = bank.customers[at];
  return customer && bank.savings.owned(customer, "funds");
};

async function openTrade(page: Page, side: "خرید" | "فروش") {
  await open(page, "/investment/funds/trade");
  await choice(page, side).click();
}
const submit = (page: Page, side: "خرید" | "فروش") => button(page, side).click();

test("units are bought at the checkout, as many as the amount makes", async ({ page, bank }) => {
  const before = money(bank);
  await signIn(page, "/investment/funds");
  await expect(page.getByText("۴۲٬۷۵۰٬۰۰۰ ریال").first()).toBeVisible();
  await button(page, "خرید و فروش").click();

  const amount = field(page, "مبلغ سرمایه‌گذاری");
  await submit(page, "خرید");
  await expect(page.getByText("وارد کردن مبلغ اجباری است.")).toBeVisible();
  await amount.fill("99999");
  await submit(page, "خرید");
  await expect(page.getByText("حداقل مبلغ باید بیشتر از ۱۰۰٬۰۰۰ ریال باشد.")).toBeVisible();
  // Both refusals came from the page itself, without asking the bank for an estimate.
  expect(bank.desk.requests("GET", `${FUNDS}/estimate`)).toHaveLength(0);

  // Typed in Persian digits. 1,000,000 / 21,375 is 46.8, so 46 whole units are bought for 46 ×
  // 21,375 = 983,250, and the remaining 16,750 is not charged.
  await amount.fill("۱۰۰۰۰۰۰");
  await expect(page.getByText("۴۶", { exact: true })).toBeVisible();
  await submit(page, "خرید");
  await expect(page.getByText(/مبلغ قابل پرداخت/)).toHaveText(/۹۸۳٬۲۵۰/);
  // Reaching the checkout buys nothing yet; the units arrive with the payment.
  expect(units(bank)).toBe(UNITS);
  await payFromAccount(page);
  expect([money(bank), units(bank)]).toEqual([before - 46 * PRICE, UNITS + 46]);

  // A limit that is still on its way is no zero.
  const limitsArrive = await holdAnswer(page, "/gw/v1/config");
  await openTrade(page, "خرید");
  await amount.fill("99999");
  // Submits while the limits are still held back. An amount one below the minimum must not slip
  // through in the meantime.
  await amount.press("Enter");
  await limitsArrive();
  await submit(page, "خرید");
  await expect(page.getByText("حداقل مبلغ باید بیشتر از ۱۰۰٬۰۰۰ ریال باشد.")).toBeVisible();
  // The one request is that of the purchase above, so neither attempt with 99,999 got through.
  expect(bank.desk.requests("POST", `${FUNDS}/issue`)).toHaveLength(1);
});

test("everything is sold once, and the money goes to the account; a failure takes nothing", async ({ page, bank }) => {
  const before = money(bank);
  await openTrade(page, "فروش");
  await button(page, "انتخاب کل دارایی").click();
  await expect(field(page, "مبلغ برای فروش")).toHaveValue("۴۲٬۷۵۰٬۰۰۰");

  const confirm = button(page, "تایید و فروش");
  const today = page.getByRole("dialog").getByRole("radio").first();
  await submit(page, "فروش");
  // The sale can't be confirmed until a day for the payout is chosen.
  await expect(confirm).toBeDisabled();
  await today.click();
  const repair = bank.desk.plan({ path: `${FUNDS}/redemptions`, status: 400 });
  await confirm.click();
  await expect(toast(page)).toBeVisible();
  // The failure closes the sheet. The second attempt therefore starts anew, with no day chosen.
  await expect(confirm).toBeHidden();
  expect(units(bank)).toBe(UNITS);
  repair();

  await submit(page, "فروش");
  await expect(confirm).toBeDisabled();
  await today.click();
  // The bank is read after the archive page has opened, when the sale is done. The account must
  // have gained 2,000 × 21,375 once, despite two taps.
  await doubleTap(page, "تایید و فروش");
  await expect(page).toHaveURL(/\/archive\//);
  await expect(page.getByText("۴۲٬۷۵۰٬۰۰۰ ریال").first()).toBeVisible();
  expect([money(bank), units(bank)]).toEqual([before + UNITS * PRICE, 0]);
});

test("a sale whose answer gets lost shows what is left, and a quote that comes too late opens nothing", async ({
  page,
  bank,
}) => {
  await signIn(page, "/investment/funds");
  await button(page, "خرید و فروش").click();
  await choice(page, "فروش").first().click();
  // Worth exactly ten units: 10 × 21,375.
  await field(page, "مبلغ برای فروش").fill("213750");
  await submit(page, "فروش");
  await page.getByRole("dialog").getByRole("radio").last().click();
  await loseAnswer(page, `${FUNDS}/redemptions`);
  await button(page, "تایید و فروش").click();
  await button(page, "متوجه شدم").click();
  await expect(field(page, "مبلغ برای فروش")).toHaveValue("");
  // One request in all, and the last of the offered days is sent as index 1, counted from zero.
  expect(bank.desk.requests("POST", `${FUNDS}/redemptions`).map(({ body }) => body)).toMatchObject([
    { selectedIndex: 1 },
  ]);
  await button(page, "انتخاب کل دارایی").click();
  // The bank did sell ten units although its answer was lost, so 1,990 remain: 42,750,000 −
  // 213,750 = 42,536,250.
  await expect(field(page, "مبلغ برای فروش")).toHaveValue("۴۲٬۵۳۶٬۲۵۰");
  expect(units(bank)).toBe(UNITS - 10);

  // As after a fall of the price, the holding is no longer worth what the page says.
  const [customer] = bank.bank.customers;
  if (customer) bank.bank.savings.take(customer, "funds", 990);
  // Of 1,990 units 1,000 are left, while the field still asks for the worth of all 1,990. The
  // bank's holding decides, and the field is brought down to 1,000 × 21,375 = 21,375,000.
  await submit(page, "فروش");
  await expect(toast(page)).toHaveText("موجودی کافی نیست.");
  await expect(field(page, "مبلغ برای فروش")).toHaveValue("۲۱٬۳۷۵٬۰۰۰");

  // The quote is held until the customer has gone back. Arriving then, it must not open the
  // confirmation over another page.
  const arrive = await holdAnswer(page, `${FUNDS}/withdrawal-date-price`);
  await submit(page, "فروش");
  await button(page, "بازگشت").click();
  await expect(page.getByText("۱٬۰۰۰ سهم")).toBeVisible();
  await arrive();
  await expect(page.getByText("تأیید فروش")).toBeHidden();
});

test("a finger on the chart reads its prices; a chart that failed can be asked for again", async ({ page, bank }) => {
  const repair = bank.desk.plan({ path: `${FUNDS}/instrument`, status: 500, times: 2 });
  await signIn(page, "/investment/funds");
  await button(page, "تلاش دوباره").click();
  repair();

  // The points of the chart are buttons whose names begin with a price in Persian digits.
  const prices = button(page, /^[۰-۹٬]+ ریال/);
  await prices.first().click();
  await expect(page.getByText("۱۷٬۲۱۳ ریال", { exact: true })).toBeVisible();
  // Another point replaces the first reading, and a tap on the reading itself closes it.
  await prices.nth(8).click();
  await expect(page.getByText("۱۷٬۲۱۳ ریال", { exact: true })).toBeHidden();
  const tooltip = page.getByText(/^۱۹٬[۰-۹]+ ریال$/);
  await tooltip.click();
  await expect(tooltip).toBeHidden();
});

test("a newcomer is registered by code; whoever the registry doesn't know is sent there", async ({ page, bank }) => {
  await signIn(page, "/investment", "09120000002");
  await button(page, "ورساک").click();
  await button(page, "شروع").click();
  // Three characters are turned down for their length. The six that follow have a valid length and
  // are refused as a wrong code.
  await field(page, "کد").fill("123");
  await button(page, "تایید").click();
  await expect(page.getByText("کد باید بین 4 تا 16 کاراکتر باشد.")).toBeVisible();
  await field(page, "کد").fill("999999");
  await button(page, "تایید").click();
  await expect(toast(page)).toHaveText("کد تایید نادرست است.");
  await field(page, "کد").fill(CODE);
  await button(page, "تایید").click();
  await expect(page).toHaveURL(/\/investment\/funds$/);
  // Back leads to the overview of investments and not into the steps of the registration.
  await button(page, "بازگشت").click();
  await expect(page).toHaveURL(/\/investment$/);

  // Ends the first customer's sessions before another one signs in on the same page.
  bank.bank.endSessions();
  await signIn(page, "/investment", "09120000003");
  await button(page, "ورساک").click();
  await expect(button(page, "ثبت‌نام در سجام")).toBeEnabled();
  // The offer has to survive a reload, when the page must find out about the registration again.
  await page.reload();
  await expect(button(page, "ثبت‌نام در سجام")).toBeEnabled();
});
