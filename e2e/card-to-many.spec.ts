import type { Page } from "@playwright/test";
import type { BankServer } from "../bank/server";
import { button, CODE, doubleTap, expect, field, signIn, test, toast } from "./test";

const TIKSA_TRANSFER = "/gw/v1/banking/transfer/group/tiksa-transfer";
const AT_OTHER_BANKS = ["6037991234567893", "6219861900001234"] as const;
const FEE = 5_000;

const sheet = (page: Page) => page.getByRole("dialog", { name: "افزودن مقصد انتقال" });
const row = (page: Page, name: string) => button(page, `حذف ${name}`);

/** The sender, a receiver at the same bank, and what their accounts hold. */
function people({ bank }: BankServer) {
  const [sender, receiver] = bank.customers;
  if (!sender || !receiver?.pan) throw new Error("The bank has no customers.");
  const held = () => [sender, receiver].map(({ depositNumber }) => bank.ledger.holding(depositNumber).balance);
  return { sender, receiver: { ...receiver, pan: receiver.pan }, held };
}

async function fill(page: Page, destination: string, amount: number) {
  await button(page, "افزودن").click();
  await field(page, "مقصد").fill(destination);
  await field(page, "مبلغ پرداخت").fill(String(amount));
  await field(page, "توضیحات").fill("شام دیشب");
}

async function add(page: Page, destination: string, amount: number) {
  await fill(page, destination, amount);
  await button(page, "تایید").click();
  await expect(sheet(page)).toBeHidden();
}

test("three cards are paid at once, and each press counts once", async ({ page, bank }) => {
  const { receiver, held } = people(bank);
  const [account = 0, other = 0] = held();
  await signIn(page);
  await button(page, "کارت به چند کارت").click();
  await button(page, "شروع").click();

  await fill(page, receiver.pan, 3_000_000);
  await doubleTap(page, "تایید");
  await expect(row(page, "امیر کریمی")).toBeVisible();
  await add(page, AT_OTHER_BANKS[0], 1_500_000);

  // The bank has added this one, but only the corrected amount is listed: only that may be paid.
  await fill(page, AT_OTHER_BANKS[1], 5_000_000);
  bank.desk.plan({ path: `${TIKSA_TRANSFER}/add-recipient`, trouble: "timeout" });
  await button(page, "تایید").click();
  await expect(toast(page)).toHaveText("Gateway time-out");
  await field(page, "مبلغ پرداخت").fill("500000");
  await button(page, "تایید").click();
  await expect(sheet(page)).toBeHidden();
  await expect(page.getByText("۵٬۰۰۰٬۰۰۰ ریال")).toBeVisible();

  await button(page, "تایید انتقال").click();
  await expect(page.getByText("۵٬۰۱۰٬۰۰۰ ریال")).toBeVisible();
  await doubleTap(page, "انتقال");
  await expect(field(page, "کد")).toBeFocused();
  expect(bank.desk.requests("POST", `${TIKSA_TRANSFER}/code`)).toHaveLength(1);
  expect(held()).toEqual([account, other]);

  await field(page, "کد").fill(CODE);
  await expect(page).toHaveURL(/\/receipts$/);
  await expect(button(page, /^امیر کریمی.*۳٬۰۰۰٬۰۰۰ ریال.*انتقال موفق/)).toBeVisible();
  await expect(button(page, /۱٬۵۰۰٬۰۰۰ ریال.*در حال پردازش/)).toBeVisible();
  expect(held()).toEqual([account - 5_000_000 - 2 * FEE, other + 3_000_000]);

  await button(page, /^امیر کریمی/).click();
  await expect(page.getByRole("dialog").getByText("شام دیشب")).toBeVisible();
  await button(page, "بستن").click();

  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
  // Without its batch the summary has nothing to say.
  await page.goto("/group-transfer/card/summary");
  await expect(page).toHaveURL(/\/receipts$/);
});

test("what the bank refuses stays in the form, and a recipient can be taken out again", async ({ page, bank }) => {
  await signIn(page, "/group-transfer/card");
  await fill(page, people(bank).sender.pan ?? "", 999);
  await button(page, "تایید").click();
  await expect(page.getByText("حداقل مبلغ باید بیشتر از ۱٬۰۰۰ ریال باشد.")).toBeVisible();
  await field(page, "مبلغ پرداخت").fill("1000");
  await button(page, "تایید").click();
  await expect(toast(page)).toHaveText("مبدا و مقصد یکسان است.");
  await field(page, "مقصد").fill(AT_OTHER_BANKS[0]);
  await button(page, "تایید").click();
  await row(page, "علی نوری").click();
  await expect(page.getByText(/تا حداکثر ۴ مقصد/)).toBeVisible();
  await expect(button(page, "تایید انتقال")).toBeHidden();

  await add(page, AT_OTHER_BANKS[1], 2_000);
  await button(page, "تایید انتقال").click();
  await expect(page.getByText("۷٬۰۰۰ ریال")).toBeVisible();
  expect(bank.desk.requests("POST", `${TIKSA_TRANSFER}/initiate`)).toHaveLength(1);
});

test("a summary that could not be read confirms nothing", async ({ page, bank }) => {
  await signIn(page, "/group-transfer/card");
  await add(page, AT_OTHER_BANKS[0], 2_000_000);
  await page.route("**/summery", (route) => route.fulfill({ json: { success: true, status: 200, data: {} } }));
  await button(page, "تایید انتقال").click();
  await expect(button(page, "تلاش دوباره")).toBeVisible();
  await expect(button(page, "انتقال")).toBeHidden();
  await expect(page.getByText("۰ ریال", { exact: true })).toBeHidden();

  await page.unroute("**/summery");
  await button(page, "تلاش دوباره").click();
  await expect(page.getByText("۲٬۰۰۵٬۰۰۰ ریال")).toBeVisible();
  await expect(button(page, "انتقال")).toBeVisible();
  expect(bank.desk.requests("POST", `${TIKSA_TRANSFER}/code`)).toHaveLength(0);
});

test("whoever goes back before the summary has come, and adds somebody, reads the new sum", async ({ page, bank }) => {
  await signIn(page, "/group-transfer/card");
  await add(page, AT_OTHER_BANKS[0], 2_000_000);
  const release = bank.desk.plan({ path: "/summery", trouble: "late" });
  await button(page, "تایید انتقال").click();
  await expect(page).toHaveURL(/\/summary/);
  await page.goBack();
  await add(page, AT_OTHER_BANKS[1], 1_000_000);
  await button(page, "تایید انتقال").click();
  await expect(page.getByText("۳٬۰۱۰٬۰۰۰ ریال")).toBeVisible();
  release();
});

test("the receipts go on page by page, and one transfer can be asked for again", async ({ page, bank }) => {
  await page.route("**/receipts?*", (route) => route.abort());
  await signIn(page, "/group-transfer/card/receipts");
  await expect(button(page, "تلاش دوباره")).toBeVisible();
  await expect(page.getByText(/انتقالی برای شما ثبت نشده است/)).toBeHidden();
  await page.unroute("**/receipts?*");
  await button(page, "تلاش دوباره").click();

  const first = button(page, /^علی نوری.*۵۰۰٬۰۰۰ ریال/).first();
  await expect(first).toHaveText(/انتقال موفق/);
  await page.route("**/receipts/past-0", async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    json.data.receipts[0].status = "CANCELLED";
    await route.fulfill({ response, json });
  });
  await button(page, /^به‌روزرسانی/)
    .first()
    .click();
  await expect(first).toHaveText(/ناموفق/);

  await first.hover();
  await expect(async () => {
    await page.mouse.wheel(0, 4000);
    const asked = bank.desk.requests("GET", `${TIKSA_TRANSFER}/receipts`).map(({ query }) => query);
    expect(asked.at(-1)).toContain("lastId=past-19");
  }).toPass();
});
