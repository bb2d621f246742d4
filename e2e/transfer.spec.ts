import type { Page } from "@playwright/test";
import type { BankServer } from "../bank/server";
import { allAnswered, button, CODE, expect, field, holdAnswer, signIn, test, toast } from "./test";

const TRANSFER = "/gw/v1/banking/transfer";
const AMOUNT = 2_000_000;

const next = (page: Page) => button(page, "ثبت و ادامه").click();

/** Both the screens before and after it have the same button, so the new screen must be there. */
async function chooseMethod(page: Page, method: string) {
  await button(page, new RegExp(`^${method}`)).click();
  await expect(field(page, "شرح تراکنش")).toBeVisible();
}

/** The sender, the receiver, and what their accounts and wallets hold. */
function people({ bank }: BankServer) {
  const [sender, receiver] = bank.customers;
  if (!sender || !receiver) throw new Error("The bank has no customers.");
  const held = () =>
    [sender, receiver].flatMap(({ depositNumber, wallets }) =>
      [depositNumber, ...wallets.map(({ id }) => id)].map((id) => bank.ledger.holding(id).balance),
    );
  return { sender, receiver, held };
}

async function open(page: Page, path: string) {
  await signIn(page, path);
}

/** As far as the code screen of a transfer to the second customer's account. */
async function confirmTransfer(page: Page, bank: BankServer) {
  await open(page, "/smart-transfer/banking");
  await field(page, "مقصد انتقال").fill(people(bank).receiver.depositNumber);
  await field(page, "مبلغ انتقال").fill(String(AMOUNT));
  await next(page);
  await chooseMethod(page, "حساب به حساب");
  await next(page);
  await button(page, "تایید و انتقال").click();
  await expect(field(page, "کد")).toBeFocused();
}

const ways = [
  { by: "card", method: "کارت به کارت", fee: 9_000, fill: (page: Page) => field(page, "CVV2*").fill("482") },
  {
    by: "IBAN",
    method: "پایا",
    fee: 3_000,
    fill: async (page: Page) => {
      await page.getByRole("combobox", { name: "بابت*" }).click();
      await page.getByRole("option", { name: "اجاره‌بها" }).click();
    },
  },
  { by: "account", method: "حساب به حساب", fee: 0, fill: async () => {} },
] as const;

for (const { by, method, fee, fill } of ways) {
  test(`by ${by}: the owner shows, the money arrives, and nothing secret stands in an address`, async ({
    page,
    bank,
  }) => {
    const { receiver, held } = people(bank);
    const [account = 0, wallet, otherAccount = 0, ...others] = held();
    const number = { card: receiver.pan ?? "", IBAN: receiver.ibanNumber, account: receiver.depositNumber }[by];
    const addresses: string[] = [];
    page.on("framenavigated", (frame) => addresses.push(frame.url()));

    await open(page, "/smart-transfer");
    await next(page);
    await field(page, "مقصد انتقال").fill(number);
    await expect(page.getByText("بانک کلواز - امیر کریمی")).toBeVisible();
    await field(page, "مبلغ انتقال").fill(String(AMOUNT));
    await expect(page.getByText("دویست هزار تومان")).toBeVisible();
    await next(page);
    await chooseMethod(page, method);
    await fill(page);
    await next(page);
    await expect(page.getByText("امیر کریمی").last()).toBeVisible();
    await button(page, "تایید و انتقال").click();
    await expect(field(page, "کد")).toBeFocused();
    await page.keyboard.type(CODE);
    await expect(page).toHaveURL(/\/archive\/[^/?]+$/);

    expect(held()).toEqual([account - AMOUNT - fee, wallet, otherAccount + AMOUNT, ...others]);
    expect(addresses.join()).not.toMatch(new RegExp(`[/=](${number}|${CODE}|482)\\b`));

    await page.goBack();
    await expect(page).toHaveURL(/\/home$/);
    await expect(page.getByRole("tab", { name: "خانه" })).toBeVisible();
  });
}

test("from a wallet into another customer's wallet, and back home", async ({ page, bank }) => {
  const [account, wallet = 0, otherAccount, otherWallet = 0, ...others] = people(bank).held();
  await signIn(page);
  await button(page, "انتقال هوشمند").click();
  await button(page, "شروع").click();
  await page.getByRole("radio", { name: /^کیف پول/ }).click();
  await next(page);
  await button(page, "انتخاب کل دارایی").click();
  await expect(field(page, "مبلغ انتقال")).toHaveValue("۱۸٬۵۰۰٬۰۰۰");
  await field(page, "مقصد انتقال").fill("۰۹۱۲۰۰۰۰۰۰۲");
  await next(page);
  await field(page, "شرح تراکنش").fill("شام");
  await next(page);
  await expect(page.getByText("امیر کریمی")).toBeVisible();
  await button(page, "تایید و انتقال").click();
  await expect(field(page, "کد")).toBeFocused();
  await page.keyboard.type(CODE);
  await expect(page).toHaveURL(/\/archive\//);
  expect(bank.bank.ledger.entries.at(-1)?.text).toBe("شام");
  expect(people(bank).held()).toEqual([account, 0, otherAccount, otherWallet + wallet, ...others]);
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
});

test("each of two wallets shows and gives its own money, also to a number saved with its country", async ({
  page,
  bank,
}) => {
  const sister = { type: "phone", value: "989120000001", description: "خواهرم" } as const;
  bank.bank.favorites.add(people(bank).receiver.userId, sister);
  await signIn(page, "/", "09120000002");
  await button(page, "نمایش موجودی").click();
  await expect(page.getByText("۲٬۰۰۰٬۰۰۰")).toBeInViewport();
  await button(page, "کیف بعدی").click();
  await expect(page.getByText("۷۵۰٬۰۰۰")).toBeInViewport();

  await page.goto("/smart-transfer");
  await page.getByRole("radio", { name: /^کیف پول سفر/ }).click();
  await next(page);
  await button(page, "انتخاب کل دارایی").click();
  await expect(field(page, "مبلغ انتقال")).toHaveValue("۷۵۰٬۰۰۰");
  await button(page, "علاقه‌مندی‌ها").click();
  await button(page, /^خواهرم/).click();
  await expect(field(page, "مقصد انتقال")).toHaveValue("09120000001");
});

test("the sixth digit, the return key and the button at once move the money once, however slow the answer", async ({
  page,
  bank,
}) => {
  const [account = 0] = people(bank).held();
  await confirmTransfer(page, bank);
  await page.keyboard.type("654321");
  await expect(field(page, "کد")).toHaveAccessibleDescription("کد تایید نادرست است.");
  expect(people(bank).held()[0]).toBe(account);

  const arrive = await holdAnswer(page, `${TRANSFER}/verify`);
  const submit = await button(page, "تایید").elementHandle();
  await field(page, "کد").fill(CODE);
  await submit?.dispatchEvent("click");
  await submit?.dispatchEvent("click");
  await page.keyboard.press("Enter");
  await arrive();
  await expect(page).toHaveURL(/\/archive\//);
  await expect(toast(page)).toBeHidden({ timeout: 3000 });
  expect(bank.desk.requests("POST", `${TRANSFER}/verify`)).toHaveLength(2);
  expect(people(bank).held()[0]).toBe(account - AMOUNT);
});

test("while the bank can't be reached the customer can only ask again, and that moves the money once", async ({
  page,
  bank,
}) => {
  const [account = 0] = people(bank).held();
  await confirmTransfer(page, bank);
  await page.route(`**${TRANSFER}/verify`, (route) => route.abort());
  await page.keyboard.type(CODE);
  await button(page, "بررسی نتیجه").click();
  await allAnswered(page);
  await page.unroute(`**${TRANSFER}/verify`);
  expect(people(bank).held()[0]).toBe(account);
  await button(page, "بررسی نتیجه").click();
  await expect(page).toHaveURL(/\/archive\//);
  expect(people(bank).held()[0]).toBe(account - AMOUNT);
});

test("a reload of the code screen sends nothing by itself, and the code still serves", async ({ page, bank }) => {
  await confirmTransfer(page, bank);
  await page.reload();
  await expect(field(page, "کد")).toHaveValue("");
  expect(bank.desk.requests("POST", `${TRANSFER}/verify`)).toHaveLength(0);
  await field(page, "کد").fill(CODE);
  await expect(page).toHaveURL(/\/archive\//);
});

for (const { path, initiate } of [
  { path: "banking", initiate: `${TRANSFER}/initiate` },
  { path: "wallet?walletId=wallet-100001", initiate: "/gw/v1/banking/wallet/transfer/initiate" },
]) {
  test(`on ${path} what was sent is what stands there, digit by digit`, async ({ page, bank }) => {
    // A bank without a limit for amounts.
    await page.route("**/gw/v1/config", async (route) => {
      const response = await route.fetch();
      const config = await response.json();
      delete config.data.common.maxInputValue;
      await route.fulfill({ response, json: config });
    });
    await open(page, `/smart-transfer/${path}`);
    await field(page, "مقصد انتقال").fill("09120000002");
    await field(page, "مبلغ انتقال").fill("9007199254740993");
    const arrive = await holdAnswer(page, initiate);
    await next(page);
    for (const label of ["مقصد انتقال", "مبلغ انتقال"]) {
      await field(page, label).click({ force: true });
      await page.keyboard.type("5");
    }
    await arrive();
    expect(bank.desk.requests("POST", initiate)).toMatchObject([
      { body: { recipientIdentifier: "09120000002", amount: "9007199254740993" } },
    ]);
    await expect(field(page, "مقصد انتقال")).toHaveValue("09120000002");
    await expect(field(page, "مبلغ انتقال")).toHaveValue("۹٬۰۰۷٬۱۹۹٬۲۵۴٬۷۴۰٬۹۹۳");
  });
}

test("more than there is goes nowhere, and the form stays as it was", async ({ page, bank }) => {
  const before = people(bank).held();
  await open(page, "/smart-transfer/banking");
  await field(page, "مقصد انتقال").fill(people(bank).receiver.depositNumber);
  await field(page, "مبلغ انتقال").fill("9000000000");
  await next(page);
  await expect(toast(page)).toHaveText("موجودی کافی نیست.");
  await expect(field(page, "مبلغ انتقال")).toHaveValue("۹٬۰۰۰٬۰۰۰٬۰۰۰");
  expect(people(bank).held()).toEqual(before);
});

test("a copied destination is offered with its owner, once; its message can be pasted whole", async ({
  page,
  bank,
}) => {
  const { sender, receiver } = people(bank);
  const copy = (text: string) => page.evaluate((copied) => navigator.clipboard.writeText(copied), text);
  const comeBack = () => page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));
  const offer = page.getByRole("dialog", { name: "انتقال به مقصد کپی‌شده" });
  await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
  await page.clock.install();

  await open(page, "/home");
  await copy(`سلام، ۲۰۰ هزار تومان به ${sender.pan} بزن`);
  await page.goto("/smart-transfer/banking");
  await expect(offer.getByText("سارا رضایی")).toBeVisible();
  await button(page, "الان نه").click();
  // While it still slides away, nothing else is offered.
  await expect(page.getByText("انتقال به مقصد کپی‌شده")).toHaveCount(0);
  await comeBack();
  await page.clock.runFor(1000);
  // By the time that this has read the clipboard, so has the app.
  await page.evaluate(() => navigator.clipboard.readText());
  await allAnswered(page);
  await expect(offer).toBeHidden();

  await field(page, "مقصد انتقال").press("Control+V");
  await expect(field(page, "مقصد انتقال")).toHaveValue(sender.pan ?? "");
  await expect(page.getByText("بانک کلواز - سارا رضایی")).toBeVisible();

  await copy(`شماره کارتم ${receiver.pan} است`);
  await comeBack();
  await expect(offer.getByText("امیر کریمی")).toBeVisible();
  await button(page, "تایید و ادامه").click();
  await expect(field(page, "مقصد انتقال")).toHaveValue(receiver.pan ?? "");
  await expect(page.getByText("بانک کلواز - امیر کریمی")).toBeVisible();
});

test("a favourite fills in the destination, also by keyboard", async ({ page, bank }) => {
  const mother = { type: "card", value: "6219861900001234", description: "مادر" } as const;
  bank.bank.favorites.add(people(bank).sender.userId, mother);
  await open(page, "/smart-transfer/banking");
  await field(page, "مقصد انتقال").focus();
  await page.keyboard.press("Tab");
  await page.keyboard.press("Enter");
  const found = page.waitForResponse(/favorite.*search=/);
  await field(page, "جستجو").fill("مادر");
  await found;
  await button(page, /^مادر/).click();
  await expect(field(page, "مقصد انتقال")).toHaveValue(mother.value);
  await expect(page.getByText(/^بانک سامان - ./)).toBeVisible();

  await button(page, "علاقه‌مندی‌ها").click();
  await expect(field(page, "جستجو")).toHaveValue("مادر");
});
