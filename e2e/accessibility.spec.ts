import { readdirSync } from "node:fs";
import type { Locator, Page } from "@playwright/test";
import type { Bank } from "../bank/bank";
import { DEMO_PASSWORD } from "../bank/customers";
import { findBarriers } from "./axe";
import { allAnswered, button, CODE, expect, field, signIn, test, toast } from "./test";

/** Goes on by the tab key until it is there. */
async function tabTo(target: Locator) {
  await expect(target).toBeVisible();
  const page = target.page();
  for (let stops = 0; stops < 60; stops++) {
    if (await target.evaluate((element) => element === document.activeElement)) return;
    await page.keyboard.press("Tab");
  }
  throw new Error(`${target} can't be reached by the tab key`);
}

async function press(target: Locator, key = "Enter") {
  await tabTo(target);
  await target.page().keyboard.press(key);
}

async function type(target: Locator, text: string) {
  await tabTo(target);
  await target.page().keyboard.type(text);
}

/** The page says its name: to whoever reads the window's title, and by the focus to whoever hears it. */
async function hear(page: Page, name: string) {
  await expect(page).toHaveTitle(`${name} | تیکسابانک`);
  await expect(page.getByRole("heading", { name, exact: true, level: 1 })).toBeFocused();
}

test("money is sent by keyboard alone, and each page on the way tells its name", async ({ page, bank }) => {
  const [, receiver] = bank.bank.customers;
  await page.goto("/");
  await expect(page).toHaveTitle("ورود به حساب کاربری | تیکسابانک");
  await type(field(page, "شماره همراه/ کد ملی"), "09120000001");
  await type(field(page, "رمز عبور"), DEMO_PASSWORD);
  await press(button(page, "ورود"));
  await hear(page, "خانه");

  await press(button(page, "انتقال هوشمند"));
  await press(page.getByRole("dialog", { name: "انتقال هوشمند" }).getByRole("button", { name: "شروع" }));
  await hear(page, "انتقال هوشمند");
  // The sources are one stop, in which the arrow keys choose.
  await expect(page.getByRole("radio").nth(1)).toBeVisible();
  await press(page.getByRole("radio").first(), "ArrowDown");
  await expect(page.getByRole("radio").nth(1)).toBeChecked();
  await page.keyboard.press("ArrowUp");
  await page.keyboard.press("Tab");
  await expect(button(page, "ثبت و ادامه")).toBeFocused();
  await page.keyboard.press("Enter");

  await type(field(page, "مقصد انتقال"), receiver?.depositNumber ?? "");
  await type(field(page, "مبلغ انتقال"), "2000000");
  await press(button(page, "ثبت و ادامه"));
  await press(button(page, /^حساب به حساب/));
  await expect(field(page, "شرح تراکنش")).toBeVisible();
  await press(button(page, "ثبت و ادامه"));
  await press(button(page, "تایید و انتقال"));
  await expect(field(page, "کد")).toBeFocused();
  await page.keyboard.type(CODE.slice(0, 3));
  await page.keyboard.press("Enter");
  await expect(field(page, "کد")).toHaveAccessibleDescription(/^کد باید/);
  await page.keyboard.type(CODE.slice(3));
  // An impatient customer presses on, also while home stands below the receipt for a moment.
  while (!page.url().includes("/archive/")) await page.keyboard.press("Enter");
  await hear(page, "انتقال وجه");

  await press(button(page, "بازگشت"));
  await expect(page).toHaveTitle("خانه | تیکسابانک");
  await expect(button(page, "انتقال هوشمند")).toBeFocused();
});

test("at the checkout arrow keys only choose, and a refused coupon leaves the customer where they were", async ({
  page,
  bank,
}) => {
  await signIn(page);
  await press(button(page, "قبض پرداخت‌نشده"));
  await hear(page, "پرداخت");
  await type(field(page, "کد تخفیف دارید؟"), "NOTHING");
  await press(button(page, "استعلام"));
  await expect(toast(page)).toHaveText("کد تخفیف معتبر نیست.");
  await expect(button(page, "استعلام")).toBeFocused();
  await press(page.getByRole("radio").first(), "ArrowDown");
  await expect(page.getByRole("radio").nth(1)).toBeChecked();
  await allAnswered(page);
  expect(bank.desk.requests("POST", "/gw/v1/banking/payment")).toHaveLength(0);
});

test("a key that stays down presses once, also when its button can be pressed again", async ({ page, bank }) => {
  const CHARGE = "/gw/v1/banking/wallet/wallet-100001/deposit/from-account";
  await signIn(page, "/wallet/charge/wallet-100001");
  await press(page.getByRole("radio", { checked: true }), "ArrowUp");
  await type(field(page, "مبلغ"), "10000");
  bank.desk.plan({ method: "POST", path: CHARGE, status: 400 });
  await tabTo(button(page, "ادامه"));
  await page.keyboard.down("Enter");
  await expect(toast(page)).toHaveText("خطای سرور");
  await expect(button(page, "ادامه")).toBeFocused();
  await page.keyboard.down("Enter");
  await allAnswered(page);
  expect(bank.desk.requests("POST", CHARGE)).toHaveLength(1);
});

/** What the bank knows, for the addresses that name it. */
const NAMES: Record<string, string | ((bank: Bank) => string | undefined)> = {
  "tiksayari/campaign/[id]": "campaign-1",
  "tiksayari/charity/[id]": "charity-1",
  "bill/[type]": "electricity",
  "payment/[id]": "bill-100001",
  "ai/[chatId]/text": "long",
  "inbox/[dialogId]": "news",
  "wallet/charge/[id]": "wallet-100001",
  "wallet/charge/[id]/gift-card": "wallet-100001",
  "wallet/withdraw/[id]": "wallet-100001",
  "group-transfer/[type]": "card",
  "credit/types/[typeId]": "COLLATERAL_CREDIT",
  "credit/[creditId]": ({ loans, customers }) => loans.of(customers[0]!)[0]?.id,
  "credit/installment/[installmentId]": ({ loans, customers }) => loans.of(customers[0]!)[0]?.installments[0]?.id,
  "archive/[id]": ({ receipts, customers }) => receipts.of(customers[0]!.userId)[0]?.id,
  "layout/[key]": "investment",
};
/** Pages of what begins on another one. */
const LATER =
  /^(credit\/request|group-transfer\/(\[type\]\/confirmation|status)|investment\/physical-delivery|web-view)/;

/** Pages that only show to who has no account yet. */
const OPENING = /^account\/(?!charge|sms|success)/;

/** Every page that can be opened by its address. */
const pages = readdirSync("app", { recursive: true, encoding: "utf8" })
  .filter((file) => file.endsWith(".tsx") && !/_layout|\+|gallery/.test(file))
  .map((file) => file.replace(/\.tsx$|\([^)]*\)\/|\/?index(?=\.tsx$)/g, ""))
  .filter((path) => !path.includes("[") || !LATER.test(path));

function addressOf(path: string, bank: Bank): string {
  const name = NAMES[path];
  const known = typeof name === "function" ? name(bank) : name;
  if (path.includes("[") && !known) throw new Error(`NAMES lacks what "${path}" can be opened with.`);
  return `/${path.replace(/\[\w+\]/, known ?? "")}`;
}

const PARTS = 6;
for (let part = 0; part < PARTS; part++) {
  test(`every page has a name and can be used without a mouse and without sight (${part + 1})`, async ({
    page,
    bank,
  }) => {
    const barriers: Record<string, string[]> = {};
    const [outside, inside] = [true, false].map((isOutside) =>
      pages.filter((path, at) => at % PARTS === part && path.startsWith("auth") === isOutside),
    );
    const visit = async (path: string) => {
      const address = addressOf(path, bank.bank);
      // Nothing more comes by itself: neither the page's own code nor what it asks the bank.
      await page.goto(address, { waitUntil: "networkidle" });
      await expect(page).toHaveTitle(/. \| تیکسابانک$/);
      const found = await findBarriers(page);
      if (found.length > 0) barriers[address] = found;
    };
    for (const path of outside ?? []) await visit(path);
    await signIn(page);
    for (const path of inside ?? []) if (!OPENING.test(path)) await visit(path);
    bank.bank.customers[0]!.profile.step = "SIGNATURE";
    await page.goto("/account");
    await expect(page).toHaveURL(/\/account\/esign$/);
    for (const path of inside ?? []) if (OPENING.test(path)) await visit(path);
    expect(barriers).toEqual({});
  });
}
