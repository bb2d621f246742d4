import type { Page } from "@playwright/test";
import { FIRST_PIN } from "../bank/cards";
import { DEMO_PASSWORD } from "../bank/customers";
import type { BankServer } from "../bank/server";
import { button, enter, enterCode, expect, field, loseAnswer, open, test } from "./test";

const CARD = "/gw/v1/banking/card";
const IAM = "/gw/v1/banking/iam";

interface Press {
  what: string;
  method: "POST" | "PATCH";
  path: string;
  /** Goes to where it can be pressed, with everything filled in. */
  prepare: (page: Page, bank: BankServer) => Promise<unknown>;
  press: string;
  /** What the customer reads once the answer is lost; what "may" have been done stands in a dialog. */
  reads: string;
  /** Where they stand then. */
  at: RegExp;
  /** What tells there that nothing waits to be sent a second time. */
  then?: (page: Page) => Promise<unknown>;
}

const presses: Press[] = [
  {
    what: "a card's first PIN",
    method: "PATCH",
    path: `${CARD}/passwords/first`,
    prepare: async (page) => {
      await open(page, "/cards/change-pass?passwordType=first");
      await field(page, "رمز اول کارت").fill(FIRST_PIN);
      await field(page, "رمز اول جدید کارت").fill("7777");
      await field(page, "تکرار رمز اول جدید کارت").fill("7777");
      await button(page, "تغییر رمز اول").click();
      await field(page, "شماره همراه/ کد ملی").fill("09120000001");
      await field(page, "رمز عبور").fill(DEMO_PASSWORD);
    },
    press: "تایید و ادامه",
    reads: "ممکن است رمز اول کارت شما تغییر کرده باشد.",
    at: /change-pass/,
    then: (page) => expect(field(page, "رمز اول کارت")).toHaveValue(""),
  },
  {
    what: "a PIN that is sent by SMS",
    method: "POST",
    path: `${CARD}/passwords/second/reset`,
    prepare: (page) => open(page, "/cards/change-pass?passwordType=second"),
    press: "رمز دوم کارت خود را فراموش کرده‌ام",
    reads: "ممکن است درخواست شما انجام و نتیجه آن پیامک شده باشد.",
    at: /sourceType=CARD$/,
  },
  {
    what: "the arrival of a card",
    method: "POST",
    path: `${CARD}/delivery/confirm`,
    prepare: async (page, bank) => {
      Object.assign(bank.bank.cards.of(bank.bank.customers[0]!).delivery!, { orderedAt: 0, hasArrived: false });
      await open(page, "/cards/tracking");
    },
    press: "کارتم را دریافت کردم",
    reads: "دریافت کارت شما ثبت شد.",
    at: /sourceType=CARD$/,
  },
  {
    what: "the end of a card",
    method: "POST",
    path: `${CARD}/close`,
    prepare: async (page) => {
      await open(page, "/cards/deactivate/permanent");
      await button(page, "تایید و ادامه").click();
    },
    press: "تایید حذف",
    reads: "کارت شما به صورت دائمی غیرفعال شد.",
    at: /sourceType=CARD$/,
    then: (page) => expect(button(page, /درخواست کارت/)).toBeVisible(),
  },
  {
    what: "an address",
    method: "POST",
    path: `${IAM}/addresses`,
    prepare: async (page) => {
      await open(page, "/issue-card/shipment");
      await button(page, "افزودن آدرس جدید").click();
      await expect(field(page, "کدپستی")).toHaveValue("1434864531");
      await button(page, "استعلام").click();
      await page.getByRole("combobox", { name: "استان" }).click();
      await page.getByRole("option", { name: "تهران" }).click();
      await page.getByRole("combobox", { name: "شهر" }).click();
      await page.getByRole("option", { name: "ری", exact: true }).click();
    },
    press: "افزودن",
    reads: "ممکن است آدرس شما ثبت شده باشد.",
    at: /shipment/,
    then: (page) => expect(page.getByRole("radio", { name: /ری/ })).toBeVisible(),
  },
  {
    what: "an invitation",
    method: "POST",
    path: "/gw/v1/referral/sms",
    prepare: async (page) => {
      await open(page, "/settings/invite");
      await field(page, "دعوت با شماره").fill("09121112233");
    },
    press: "ارسال",
    reads: "ممکن است دعوت‌نامه ارسال شده باشد.",
    at: /invite$/,
    then: (page) => expect(field(page, "دعوت با شماره")).toHaveValue(""),
  },
];

for (const { what, method, path, prepare, press, reads, at, then } of presses) {
  test(`what has happened isn't called wrong: ${what}`, async ({ page, bank }) => {
    await prepare(page, bank);
    await loseAnswer(page, path);
    await button(page, press).click();
    if (path.endsWith("/reset")) await enterCode(page);
    await expect(page.getByText(reads)).toBeVisible();
    if (reads.startsWith("ممکن است")) await button(page, "متوجه شدم").click();
    await expect(page).toHaveURL(at);
    await then?.(page);
    expect(bank.desk.requests(method, path)).toHaveLength(1);
  });
}

test("who opens an account goes on with the step that the bank has reached, whatever became of its answers", async ({
  page,
  bank,
}) => {
  const [customer] = bank.bank.customers;
  customer!.profile.step = "REFERRAL";
  await enter(page, customer!.phone, /referral$/);
  await loseAnswer(page, `${IAM}/referral`);
  await button(page, "کد معرف ندارم").click();
  await expect(page).toHaveURL(/identity$/);

  await page.getByRole("combobox", { name: "تاریخ تولد" }).click();
  await button(page, "تایید").click();
  await field(page, "سریال کارت ملی").fill("9G12345678");
  await button(page, "ثبت و ادامه").click();

  // The profile can't be asked either: the next press is refused, as the password has been set.
  await field(page, "کلمه عبور").fill("Tiksa@1406");
  await field(page, "تکرار کلمه عبور").fill("Tiksa@1406");
  await loseAnswer(page, `${IAM}/init-password`);
  await loseAnswer(page, `${IAM}/profile`);
  await button(page, "ثبت").click();
  await expect(page.getByText("مشکل در برقراری ارتباط")).toBeVisible();
  await button(page, "ثبت").click();
  await expect(page).toHaveURL(/set-preferences$/);
  expect(customer!.password).toBe("Tiksa@1406");
});
