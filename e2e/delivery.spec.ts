import type { Page } from "@playwright/test";
import type { BankServer } from "../bank/server";
import { button, doubleTap, expect, payFromAccount, signIn, test, toast } from "./test";

const DELIVERY = "/gw/v1/invest/physical-delivery";
const LIST = "/investment/physical-delivery";

function customerOf({ bank }: BankServer) {
  const customer = bank.customers[0];
  if (!customer) throw new Error("The bank has no customers.");
  return {
    gold: () => bank.savings.owned(customer, "gold"),
    silver: () => bank.savings.owned(customer, "silver"),
    money: () => bank.ledger.holding(customer.depositNumber).balance,
  };
}

/** Leads to the branches with one card of a gram. */
async function chooseOneGram(page: Page) {
  await signIn(page, `${LIST}?commodity=GOLD`);
  await expect(page.getByText("۱٫۲۵ گرم")).toBeVisible();
  await button(page, "ثبت درخواست").click();
  await button(page, "یک کارت طلای یک‌گرمی بیشتر").click();
  await button(page, "تایید و ادامه").click();
}

async function confirmAt(page: Page, branch: string) {
  await page.getByRole("radio", { name: branch }).click();
  await button(page, "تایید و ادامه").click();
  await expect(page.getByText("۱٬۳۵۰٬۰۰۰").last()).toBeVisible();
  await doubleTap(page, "تایید و پرداخت");
  await expect(page).toHaveURL(/\/payment\//);
}

test("a card of gold is ordered to a branch, paid, found by its state, and cancelled", async ({ page, bank }) => {
  const { gold, money } = customerOf(bank);
  const before = { gold: gold(), money: money() };
  await chooseOneGram(page);
  await confirmAt(page, "شعبه بازار بزرگ");
  await page.goBack();
  // The order waits for its payment; the customer goes on with it at another branch.
  await confirmAt(page, "شعبه احمدآباد");
  expect(gold()).toBe(before.gold - 1000);
  await payFromAccount(page);
  expect(money()).toBe(before.money - 1_350_000);

  await page.goto(`${LIST}?commodity=GOLD`);
  await expect(page.getByText("۰٫۲۵ گرم")).toBeVisible();
  await button(page, "فیلترها").click();
  await button(page, "در حال آماده‌سازی").click();
  await button(page, "تایید و نمایش").click();
  await expect(page).toHaveURL(/statuses=PREPARING/);
  const orders = page.getByRole("button", { name: /کد رهگیری/ });
  await expect(orders).toHaveCount(2);
  await orders.filter({ hasText: "شعبه احمدآباد" }).click();

  await button(page, "لغو سفارش").click();
  await expect(page.getByText("وزن برگشتی")).toBeVisible();
  // The answer says how the order stands now: the page needs no other read for it.
  const { pathname } = new URL(page.url());
  bank.desk.plan({ method: "GET", path: pathname.slice(LIST.length), status: 500, times: 2 });
  await button(page, "لغو سفارش").last().click();
  await expect(page.getByText("لغو شده")).toBeVisible();
  await button(page, "متوجه شدم").click();
  await expect(orders).toHaveCount(1);
  await expect(page.getByText("۱٫۲۵ گرم")).toBeVisible();
  expect({ gold: gold(), money: money() }).toEqual(before);
});

test("a card of silver is cut from the silver", async ({ page, bank }) => {
  const { gold, silver } = customerOf(bank);
  const before = [gold(), silver()];
  await signIn(page, `${LIST}?commodity=SILVER`);
  await button(page, "ثبت درخواست").click();
  await button(page, "یک کارت نقرهٔ پنج‌گرمی بیشتر").click();
  await button(page, "تایید و ادامه").click();
  await page.getByRole("radio").first().click();
  await button(page, "تایید و ادامه").click();
  await button(page, "تایید و پرداخت").click();
  await expect(page).toHaveURL(/\/payment\//);
  expect([gold(), silver()]).toEqual([before[0], before[1]! - 5000]);
});

test("what the bank names by a number is named so to it", async ({ page, bank }) => {
  const answer = (step: string, data: object) =>
    bank.desk.plan({ path: `${DELIVERY}/${step}`, body: { status: 200, success: true, data } });
  answer("initiate", { trackingId: 5, products: [{ id: 7, name: "کارت" }] });
  answer("evaluate", { totalGrams: 1, totalValue: 1 });
  answer("select-items", { branches: [{ id: 0, name: "شعبه صفر" }] });
  answer("select-branch", {});
  answer("confirm", { paymentId: "1" });
  await signIn(page, `${LIST}/new/select-weight`);
  await button(page, "یک کارت بیشتر").click();
  await button(page, "تایید و ادامه").click();
  await page.getByRole("radio", { name: "شعبه صفر" }).click();
  await button(page, "تایید و ادامه").click();
  await button(page, "تایید و پرداخت").click();
  await expect(page).toHaveURL(/\/payment\/1/);
  const sent = ["select-items", "select-branch", "confirm"].map(
    (step) => bank.desk.requests("POST", `${DELIVERY}/${step}`)[0]?.body,
  );
  expect(sent).toEqual([
    { trackingId: 5, items: [{ productTypeId: 7, count: 1 }] },
    { trackingId: 5, branchId: 0 },
    { trackingId: 5 },
  ]);
});

test("several quick presses are priced once, and an order beyond the holding stays where it is", async ({
  page,
  bank,
}) => {
  await chooseOneGram(page);
  await expect(page).toHaveURL(/select-branch/);
  await page.goBack();
  const before = bank.desk.requests("POST", `${DELIVERY}/evaluate`).length;
  const more = button(page, "یک کارت طلای نیم‌گرمی بیشتر");
  await more.evaluate(async (element: HTMLElement) => {
    for (let press = 0; press < 3; press++) {
      element.click();
      await new Promise((drawn) => setTimeout(drawn));
    }
  });
  await expect(page.getByText("۲٫۵ گرم")).toBeVisible();
  await expect(page.getByText("۲۴۶٬۰۰۰٬۰۰۰ ریال")).toBeVisible();
  expect(bank.desk.requests("POST", `${DELIVERY}/evaluate`)).toHaveLength(before + 1);
  await button(page, "تایید و ادامه").click();
  await expect(toast(page)).toContainText("موجودی شما از طلا");
  await expect(page).toHaveURL(/select-weight/);
});

test("an old list loads on, and an address that nobody wrote right opens all the same", async ({ page, bank }) => {
  bank.desk.plan({ path: DELIVERY, status: 500, times: 2 });
  await signIn(page, LIST);
  await button(page, "تلاش دوباره").click();
  await expect(page.getByRole("button", { name: /کد رهگیری/ }).first()).toBeVisible();
  await expect(async () => {
    await page.mouse.move(150, 500);
    await page.mouse.wheel(0, 3000);
    expect(bank.desk.requests("GET", DELIVERY).some(({ query }) => query.includes("lastId"))).toBe(true);
  }).toPass();

  // Only the bank says where its branches are.
  await page.goto(`${LIST}/new/select-branch?order={"trackingId":"x","branches":[{"id":7,"name":"شعبه هفت"}]}`);
  await expect(page.getByRole("button", { name: /کد رهگیری/ }).first()).toBeVisible();
});
