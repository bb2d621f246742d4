import type { Page } from "@playwright/test";
import type { BankServer } from "../bank/server";
import { drawSignature } from "./signature";
import { button, doubleTap, expect, holdAnswer, open, signIn, test, choice } from "./test";

const REQUESTS = "/gw/v1/banking/credit/requests";

const customerOf = ({ bank }: BankServer, at: number) => bank.customers[at]!;
const savingsOf = ({ bank }: BankServer, at: number) => {
  const customer = bank.customers[at]!;
  return {
    money: bank.ledger.holding(customer.depositNumber).balance,
    gold: bank.savings.free(customer, "gold"),
    silver: bank.savings.free(customer, "silver"),
    funds: bank.savings.free(customer, "funds"),
  };
};

/** Begins a request on the page of its type. */
async function ask(page: Page) {
  await open(page, "/credit/types/COLLATERAL_CREDIT");
  await button(page, "درخواست وام").click();
  await expect(page).toHaveURL(/collateral$/);
}

async function pledge(page: Page, category: RegExp, asset: string, amount: string) {
  await button(page, category).click();
  await page.getByRole("checkbox", { name: asset }).click();
  await page.getByLabel(`میزان وثیقه ${asset}`).fill(amount);
  await button(page, "تأیید").click();
  await expect(button(page, "تأیید")).toBeHidden();
}

const stepOf = (page: Page) => /request\/([^/]+)/.exec(page.url())?.[1] ?? "";

test("a loan against gold and fund units, from the first page to the money in the account", async ({ page, bank }) => {
  const before = savingsOf(bank, 0);
  await signIn(page, "/credit");
  await button(page, "شروع").click();
  await button(page, "وام تازه").click();
  await page.getByText("وام با وثیقه", { exact: true }).click();
  await button(page, "درخواست وام").click();

  await pledge(page, /طلا و نقره/, "طلا", "1");
  await pledge(page, /صندوق/, "صندوق ورساک", "۱۵۰۰");
  await expect(page.getByText("۱٬۵۰۰ واحد")).toBeVisible();
  await doubleTap(page, "ادامه");

  // Nothing is asked while the thumb moves, and once when it is let go.
  const slider = page.getByRole("slider", { name: "مبلغ تسهیلات" });
  await expect(slider).toHaveAttribute("aria-valuenow", "107000000");
  const path = `${REQUESTS}/${stepOf(page)}`;
  const estimates = () => bank.desk.requests("GET", `${path}/amount/estimate`).map(({ query }) => query);
  const box = (await slider.boundingBox())!;
  await page.mouse.move(box.x + box.width - 10, box.y + box.height / 2);
  await page.mouse.down();
  await page.mouse.move(box.x, box.y + box.height / 2, { steps: 8 });
  await expect(slider).toHaveAttribute("aria-valuenow", "20000000");
  expect(estimates()).toEqual([""]);
  await page.mouse.up();
  // So small a loan isn't lent for so long.
  await expect(choice(page, "۲۴ ماه")).toBeDisabled();
  await choice(page, "۶ ماه").click();
  await expect(page.getByText("۶ قسط ماهانه")).toBeVisible();
  expect(estimates()).toEqual(["", "?amount=20000000&option=12", "?amount=20000000&option=6"]);
  await button(page, "ادامه").click();

  await expect(page).toHaveURL(/summary$/);
  await button(page, "تأیید و ادامه").click();
  await button(page, "امضای قرارداد").click();
  expect(savingsOf(bank, 0)).toEqual(before);
  await drawSignature(page);
  await button(page, "ثبت و ادامه").click();

  await expect(page).toHaveURL(/\/credit\/[^/]+$/);
  await expect(page.getByText("اقساط پیش رو")).toBeVisible();
  expect(savingsOf(bank, 0)).toEqual({
    ...before,
    money: before.money + 20_000_000,
    gold: before.gold - 1_000,
    funds: before.funds - 1_500,
  });
  expect(bank.desk.requests("POST", `${path}/collateral`)).toHaveLength(1);
});

test("a request that is cancelled half-way binds nothing and can't be entered again", async ({ page, bank }) => {
  bank.bank.savings.add(customerOf(bank, 1), "silver", 40_000);
  const before = savingsOf(bank, 1);
  await signIn(page, "/", "09120000002");
  await ask(page);
  await pledge(page, /طلا و نقره/, "نقره", "40");
  await button(page, "ادامه").click();
  // The next step has the same button.
  await expect(page).toHaveURL(/amount$/);
  await button(page, "ادامه").click();
  await button(page, "تأیید و ادامه").click();
  await expect(button(page, "امضای قرارداد")).toBeVisible();
  const contract = page.url();
  await button(page, "لغو درخواست").click();
  await expect(page).toHaveURL(/\/credit\/home$/);
  expect(savingsOf(bank, 1)).toEqual(before);

  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
  await page.goto(contract);
  await expect(button(page, "تلاش دوباره")).toBeVisible();

  // Who has gone back before the answer sees it there.
  await ask(page);
  await pledge(page, /طلا و نقره/, "نقره", "40");
  await button(page, "ادامه").click();
  await expect(page).toHaveURL(/amount$/);
  await button(page, "ادامه").click();
  await button(page, "تأیید و ادامه").click();
  const answer = await holdAnswer(page, "/cancel", { isSlow: true });
  await button(page, "لغو درخواست").click();
  await page.goBack();
  await expect(button(page, "تأیید و ادامه")).toBeVisible();
  await answer();
  await expect(button(page, "تلاش دوباره")).toBeVisible();
});

test("what can't be pledged is told, and a pledge can be taken back", async ({ page }) => {
  await ask(page);
  await expect(button(page, "ادامه")).toBeDisabled();
  await button(page, /طلا و نقره/).click();
  await page.getByRole("checkbox", { name: "طلا" }).click();
  const amount = page.getByLabel("میزان وثیقه طلا");
  await expect(button(page, "تأیید")).toBeDisabled();
  for (const [typed, message] of [
    ["0", "میزان وثیقه را وارد کنید"],
    ["1٫2511", "میزان وثیقه بیشتر از موجودی در دسترس است"],
  ] as const) {
    await amount.fill(typed);
    await expect(page.getByText(message)).toBeVisible();
    await expect(button(page, "تأیید")).toBeDisabled();
  }
  await button(page, "انتخاب کل موجودی طلا").click();
  await expect(amount).toHaveValue("1.25");
  await expect(page.getByText("۱۲۳٬۰۰۰٬۰۰۰")).toBeVisible();
  await button(page, "تأیید").click();

  // Left by a long press on "back" and entered again, the step knows what it has saved.
  await button(page, "ادامه").click();
  await expect(page.getByRole("slider")).toBeVisible();
  await page.evaluate(() => history.go(-2));
  await expect(button(page, "درخواست وام")).toBeVisible();
  await page.goForward();
  await button(page, /طلا و نقره/).click();
  await expect(amount).toHaveValue("1.25");
  await page.getByRole("checkbox", { name: "طلا" }).click();
  await button(page, "تأیید").click();
  await expect(page.getByText("طلا یا نقره خود را وثیقه کنید")).toBeVisible();
  await expect(button(page, "ادامه")).toBeDisabled();
});

test("a choice whose answer fails stays, and nothing goes on before the bank has answered it", async ({
  page,
  bank,
}) => {
  await ask(page);
  await pledge(page, /طلا و نقره/, "طلا", "1");
  await button(page, "ادامه").click();
  await expect(choice(page, "۶ ماه")).toBeEnabled();
  const path = `${REQUESTS}/${stepOf(page)}`;
  const mend = bank.desk.plan({ path: `${path}/amount/estimate`, status: 500, times: Infinity });
  await choice(page, "۶ ماه").click();
  await expect(button(page, "تلاش دوباره")).toBeVisible();
  await expect(button(page, "ادامه")).toBeDisabled();
  await expect(choice(page, "۶ ماه")).toBeChecked();
  mend();
  await button(page, "تلاش دوباره").click();
  await button(page, "ادامه").click();
  await expect(page).toHaveURL(/summary$/);
  expect(bank.desk.requests("POST", `${path}/amount`)[0]?.body).toEqual({ amount: 78_000_000, option: "6" });
});
