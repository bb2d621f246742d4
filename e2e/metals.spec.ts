import type { Page } from "@playwright/test";
import type { BankServer } from "../bank/server";
import { button, doubleTap, expect, field, holdAnswer, payFromAccount, signIn, test, toast, choice } from "./test";

const ACCOUNT = "1001-100001-1";

/** What the customer has: rials on the account, milligrams of gold and of silver. */
function holdings({ bank }: BankServer) {
  const [customer] = bank.customers;
  if (!customer) throw new Error("The bank has no customers.");
  const { savings, ledger } = bank;
  return {
    account: ledger.holding(ACCOUNT).balance,
    gold: savings.owned(customer, "gold"),
    silver: savings.owned(customer, "silver"),
  };
}

const amount = (page: Page, side = "خرید") => field(page, `مبلغ ${side} طلا`);
const weight = (page: Page) => field(page, "میزان طلا");
/** The switch of the side stands above the button that trades. */
const trade = (page: Page, side: string) => button(page, side).last();

async function chooseUnit(page: Page, unit: RegExp) {
  await button(page, /واحد وزن/).click();
  await page.getByRole("radio", { name: unit }).click();
  await button(page, "تایید").click();
  // Closing, the sheet gives the focus back.
  await expect(button(page, "تایید")).toBeHidden();
}

test("gold is bought by weight and by amount, to the milligram and the rial", async ({ page, bank }) => {
  const before = holdings(bank);
  bank.desk.plan({ path: "/gw/v1/invest/gold/portfolio", status: 500, times: 2 });
  await signIn(page, "/investment/gold");
  await expect(page.getByText("نامشخص").first()).toBeVisible();
  await button(page, "به‌روزرسانی ارزش کل دارایی").click();
  await expect(page.getByText("۱۲۳٬۰۰۰٬۰۰۰ ریال").first()).toBeVisible();

  await button(page, "خرید و فروش").click();
  await trade(page, "خرید").click();
  await expect(page.getByText("وارد کردن مبلغ اجباری است.")).toBeVisible();
  await weight(page).fill("9");
  await expect(page.getByText("حداقل مبلغ باید بیشتر از ۹۸۴٬۰۰۰ ریال باشد.")).toBeVisible();
  await weight(page).fill("1234");
  await expect(amount(page)).toHaveValue("۱۲۱٬۴۲۵٬۶۰۰");
  await trade(page, "خرید").click();
  await expect(page.getByText("۱٫۲۳۴ گرم")).toBeVisible();
  await payFromAccount(page);
  expect(holdings(bank)).toEqual({ ...before, account: before.account - 121_425_600, gold: before.gold + 1_234 });

  await page.goto("/investment/gold/trade");
  await chooseUnit(page, /^گرم/);
  await amount(page).fill("1050000");
  await expect(weight(page)).toHaveValue("0.010");
  await trade(page, "خرید").click();
  await expect(page.getByText("۰٫۰۱ گرم")).toBeVisible();
  await payFromAccount(page);
  expect(holdings(bank)).toEqual({ ...before, account: before.account - 122_409_600, gold: before.gold + 1_244 });
});

test("amount and weight follow each other in both units", async ({ page, bank }) => {
  await signIn(page);
  const priceArrives = await holdAnswer(page, "/gw/v1/invest/gold/price");
  await page.goto("/investment/gold/trade");
  // Without a price nobody knows the least amount.
  await amount(page).fill("983999");
  await amount(page).press("Enter");
  await amount(page).fill("");
  await weight(page).fill("10");
  await expect(amount(page)).toHaveValue("");
  await priceArrives();
  await expect(amount(page)).toHaveValue("۹۸۴٬۰۰۰");
  expect(bank.desk.requests("POST", "/gw/v1/invest/gold/initiate-purchase")).toHaveLength(0);

  await weight(page).fill("");
  await expect(page.getByText("وارد کردن مبلغ اجباری است.")).toBeVisible();
  await chooseUnit(page, /^گرم/);
  await weight(page).fill("0.0");
  await expect(page.getByText("وارد کردن مبلغ اجباری است.")).toBeHidden();
  await weight(page).fill("");
  await weight(page).pressSequentially("۲,۵۰۱۹.");
  await expect(weight(page)).toHaveValue("2.501");
  await expect(amount(page)).toHaveValue("۲۴۶٬۰۹۸٬۴۰۰");

  await button(page, /واحد وزن/).click();
  await page.getByRole("radio", { name: /میلی‌گرم/ }).click();
  await button(page, "بستن").last().click();
  await expect(button(page, "واحد وزن: گرم")).toBeVisible();
  await chooseUnit(page, /میلی‌گرم/);
  await expect(weight(page)).toHaveValue("2501");
  await expect(amount(page)).toHaveValue("۲۴۶٬۰۹۸٬۴۰۰");
  // More than any amount may be.
  await weight(page).fill("999999999");
  await expect(weight(page)).toHaveValue("2501");

  await choice(page, "فروش").click();
  await expect(amount(page, "فروش")).toHaveValue("");
  await expect(weight(page)).toHaveValue("");
});

test("gold is sold at its quoted price only, which runs out", async ({ page, bank }) => {
  const before = holdings(bank);
  await signIn(page, "/investment/gold/trade");
  await choice(page, "فروش").click();
  await button(page, "انتخاب کل دارایی").click();
  await expect(weight(page)).toHaveValue("1250");

  const confirm = button(page, "تایید فروش");
  await page.clock.install();
  await trade(page, "فروش").click();
  await expect(confirm).toBeVisible();
  bank.bank.savings.movePrice("gold", 80_000_000);
  await page.clock.fastForward("01:01");
  await expect(confirm).toBeHidden();
  await expect(toast(page)).toHaveText("مهلت تایید به پایان رسید و درخواست شما انجام نشد.");
  // All of it is still all of it, at the new price.
  await expect(amount(page, "فروش")).toHaveValue("۱۰۰٬۰۰۰٬۰۰۰");
  await expect(weight(page)).toHaveValue("1250");

  // By now the phone's clock is a minute ahead: what it takes for a spent quote is none to the bank.
  bank.desk.plan({ path: "/gw/v1/invest/gold/redemptions", status: 400 });
  await trade(page, "فروش").click();
  await confirm.click();
  await expect(toast(page)).toHaveText("خطای سرور");
  await expect(confirm).toBeHidden();
  expect(holdings(bank)).toEqual(before);

  await expect(amount(page, "فروش")).toHaveValue("۱۰۰٬۰۰۰٬۰۰۰");
  await trade(page, "فروش").click();
  await expect(confirm).toBeVisible();
  await doubleTap(page, "تایید فروش");
  await expect(page).toHaveURL(/\/archive\//);
  await expect(confirm).toBeHidden();
  expect(holdings(bank)).toEqual({ ...before, account: before.account + 100_000_000, gold: 0 });
});

test("a gift card becomes silver once the customer has seen what it is worth, and silver becomes money", async ({
  page,
  bank,
}) => {
  const before = holdings(bank);
  await signIn(page, "/investment/silver/trade");
  await button(page, "خرید با کارت هدیه").click();
  const code = field(page, "کارت هدیه");
  const buy = button(page, "تایید خرید");
  await code.fill("SILVER-GIFT-1404");
  await button(page, "استعلام").click();
  await expect(page.getByText("استفاده‌شده")).toBeVisible();
  await expect(buy).toBeDisabled();

  await code.fill(" SILVER-GIFT- 1405 ");
  await button(page, "استعلام").click();
  await expect(buy).toBeEnabled();
  await code.fill("SILVER-GIFT-1406");
  await expect(buy).toBeDisabled();
  await button(page, "استعلام").click();
  await expect(toast(page)).toBeVisible();
  await code.fill("SILVER-GIFT-1405");
  await expect(toast(page)).toHaveCount(0);
  await button(page, "استعلام").click();
  await expect(buy).toBeEnabled();
  await doubleTap(page, "تایید خرید");
  await expect(page).toHaveURL(/\/archive\//);
  expect(holdings(bank)).toEqual({ ...before, silver: before.silver + 5_000 });

  await page.goto("/investment/silver/trade");
  await choice(page, "فروش").click();
  await field(page, "مبلغ فروش نقره").fill("1350000");
  await trade(page, "فروش").click();
  await button(page, "تایید فروش").click();
  await expect(page).toHaveURL(/\/archive\//);
  expect(holdings(bank)).toEqual({ ...before, account: before.account + 1_350_000, silver: before.silver + 4_000 });
});
