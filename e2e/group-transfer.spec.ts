/*
 * Tests a transfer to several recipients, from the empty list through the payment to the status
 * page, and the conversion between IBAN and account number. A group lives at the bank under a
 * tracking id that the page carries in its address, and the tests use that id to make the reading
 * of its list fail. The recurring rule is that the bank's list decides: after a lost answer the
 * page has to read it again before telling what was added or removed. Balances are read from the
 * ledger before and after, which shows a payment made twice or not at all.
 */
import type { Page } from "@playwright/test";
import type { BankServer } from "../bank/server";
import { button, CODE, doubleTap, expect, field, holdAnswer, loseAnswer, signIn, test, toast, choice } from "./test";

const GROUP = "/gw/v1/banking/transfer/group";
const FEE = 3_000;
/** At another bank: one that takes money, and one that was closed. */
const OUTSIDE = "IR320120000000001234567893";
const CLOSED = "IR460170000000000009870000";

/**
 * held() reads the ledger anew at each call and gives the sender's balance first, then the
 * receiver's.
 */
function people({ bank }: BankServer) {
  const [sender, receiver] = bank.customers;
  if (!sender || !receiver) throw new Error("The bank has no customers.");
  const held = () => [sender, receiver].map(({ depositNumber }) => bank.ledger.holding(depositNumber).balance);
  return { receiver, held };
}

/** As far as the list of recipients, which is empty. */
async function startGroup(page: Page) {
  await signIn(page);
  await button(page, "انتقال گروهی").click();
  await page.getByRole("radio", { name: "پایا" }).click();
  // Two taps must open one group, which the first test checks by counting the requests.
  await doubleTap(page, "ادامه");
  await expect(page.getByText("مقصدی انتخاب نشده است.")).toBeVisible();
  await expect(button(page, "ادامه")).toBeDisabled();
}

async function fillIn(page: Page, iban: string, amount: number) {
  await button(page, "افزودن مقصد").click();
  await field(page, "مقصد").fill(iban);
  await field(page, "مبلغ تراکنش").fill(String(amount));
  await page.getByRole("combobox", { name: "بابت*" }).click();
  await page.getByRole("option", { name: "اجاره‌بها" }).click();
  // The leading zeros matter: the bank has to receive this as text, not as the number 42.
  await field(page, "شناسه واریز").fill("0042");
}

/**
 * Works only on steps whose address has the id; elsewhere it gives an empty text.
 */
const trackingId = (page: Page) => new URL(page.url()).searchParams.get("trackingId") ?? "";
const inList = (page: Page, iban: string) => page.getByText(`شماره شبا: ${iban}`);
const sheet = (page: Page) => page.getByRole("dialog", { name: "افزودن مقصد" });

/**
 * Used in place of the shared helper of the same name. The button has to vanish after the code was
 * asked for before the field is filled.
 */
async function enterCode(page: Page) {
  await button(page, "ادامه").click();
  await button(page, "رمز پویا").click();
  await expect(button(page, "رمز پویا")).toBeHidden();
  await field(page, "رمز پویا*").fill(CODE);
}

test("three people at once: double taps pay each of them once, and the customer reads who got it", async ({
  page,
  bank,
}) => {
  const { receiver, held } = people(bank);
  const [mine = 0, theirs = 0] = held();
  // Installed before the page loads, since the status page's timers are moved forward further
  // down.
  await page.clock.install();
  await startGroup(page);
  for (const [iban, amount] of [
    [receiver.ibanNumber, 2_000_000],
    [OUTSIDE, 3_000_000],
    [CLOSED, 4_000_000],
  ] as const) {
    await fillIn(page, iban, amount);
    await expect(button(page, "تایید")).toBeEnabled();
    await doubleTap(page, "تایید");
    await expect(inList(page, iban)).toBeVisible();
    // The sheet has to be gone before the next round opens it again for another recipient.
    await expect(sheet(page)).toBeHidden();
  }
  expect(bank.desk.requests("POST", `${GROUP}/initiate`)).toHaveLength(1);
  // Exactly three additions, although the confirmation was tapped twice for each recipient.
  expect(bank.desk.requests("POST", `${GROUP}/add-recipient`)).toMatchObject(
    Array.from({ length: 3 }, () => ({ body: { reasonCode: "RENT", depositId: "0042" } })),
  );

  await enterCode(page);
  // The three amounts make 9,000,000, and the fee of 3,000 is added for each of the two recipients
  // at other banks. The one at this bank costs none.
  await expect(page.getByText("۹٬۰۰۶٬۰۰۰ ریال")).toBeVisible();
  await doubleTap(page, "پرداخت");
  await expect(page).toHaveURL(/\/group-transfer\/status\/[^/?]+$/);
  await expect(page.getByText("امیر کریمی")).toBeVisible();
  for (const state of ["موفق", "درحال بررسی", "ناموفق"])
    await expect(page.getByText(state, { exact: true })).toBeVisible();
  expect(bank.desk.requests("POST", `${GROUP}/perform`)).toHaveLength(1);
  // The failed transfer takes neither its 4,000,000 nor its fee. The sender thus loses 5,003,000,
  // and the receiver gains 2,000,000 once.
  expect(held()).toEqual([mine - 2_000_000 - 3_000_000 - FEE, theirs + 2_000_000]);

  // What is still on its way is asked for again and again.
  const groupId = page.url().split("/").at(-1);
  await page.clock.fastForward(30_000);
  // Polled, because the request follows the moved clock with a delay.
  await expect.poll(() => bank.desk.requests("GET", `${GROUP}/${groupId}/status`).length).toBeGreaterThan(1);

  // The group is over: nothing leads back into it.
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
});

test("lost answers neither hide a recipient nor list anybody twice", async ({ page, bank }) => {
  const { receiver } = people(bank);
  await startGroup(page);

  await fillIn(page, receiver.ibanNumber, 2_000_000);
  await loseAnswer(page, `${GROUP}/add-recipient`);
  // Nor can the list be read at once: the one from before the addition is no longer true.
  const mend = bank.desk.plan({ path: `${GROUP}/${trackingId(page)}/recipients`, status: 500, times: Infinity });
  await button(page, "تایید").click();
  await expect(page.getByText("تلاش دوباره")).toHaveCount(1);
  // The sheet keeps what was typed, as it isn't known yet whether the addition went through.
  await expect(field(page, "مبلغ تراکنش")).toHaveValue("2,000,000");
  await sheet(page).getByRole("button", { name: "بستن" }).click();
  await expect(sheet(page)).toBeHidden();
  mend();
  await button(page, "تلاش دوباره").click();
  // Once the list can be read, it shows the recipient whose addition had been answered with
  // silence.
  await expect(inList(page, receiver.ibanNumber)).toBeVisible();

  // The removal too is carried out while its answer is lost, and the empty list proves it.
  await loseAnswer(page, `${GROUP}/remove-recipient`);
  await button(page, /^حذف مقصد/).click();
  await expect(page.getByText("مقصدی انتخاب نشده است.")).toBeVisible();

  // The list tells that it was added: nothing is left to be added again.
  await button(page, "افزودن مقصد").click();
  await loseAnswer(page, `${GROUP}/add-recipient`);
  // Confirmed without typing, since the sheet still holds the earlier entry. This time the list
  // can be read at once, so the page finds the recipient there, closes the sheet and reports no
  // error.
  await button(page, "تایید").click();
  await expect(sheet(page)).toBeHidden();
  await expect(toast(page)).toBeHidden();
  await expect(inList(page, receiver.ibanNumber)).toBeVisible();
});

test("somebody who is added while the empty list is still on its way is listed", async ({ page, bank }) => {
  await signIn(page, "/group-transfer");
  await page.getByRole("radio", { name: "پایا" }).click();
  // The answer with the still empty list stays away until release(), after the recipient has been
  // added and seen.
  const release = bank.desk.plan({ path: "/recipients", trouble: "late" });
  await button(page, "ادامه").click();
  await fillIn(page, OUTSIDE, 2_000_000);
  await button(page, "تایید").click();
  await expect(inList(page, OUTSIDE)).toBeVisible();
  release();
});

test("recipients and a sum that can't be read are no empty list and no free transfer", async ({ page, bank }) => {
  await startGroup(page);
  await fillIn(page, OUTSIDE, 2_000_000);
  await button(page, "تایید").click();
  await expect(inList(page, OUTSIDE)).toBeVisible();
  await button(page, "ادامه").click();
  await expect(button(page, "پرداخت")).toBeVisible();

  // Planned only now because the path needs the tracking id, which the address has by this step.
  const mend = bank.desk.plan({ path: `${GROUP}/${trackingId(page)}/recipients`, status: 500, times: Infinity });
  // Reloading drops the list the page had in memory, so it depends on the failing request.
  await page.reload();
  await expect(button(page, "تلاش دوباره")).toBeVisible();
  await expect(button(page, "پرداخت")).toBeHidden();
  await page.goBack();
  await expect(button(page, "تلاش دوباره")).toBeVisible();
  // A list that can't be read must not let the customer go on, on this step just as on the payment
  // step.
  await expect(button(page, "ادامه")).toBeDisabled();
  mend();
  await button(page, "تلاش دوباره").click();
  await expect(inList(page, OUTSIDE)).toBeVisible();
});

test("one number of an account gives the other, and an answer never stands under another number", async ({
  page,
  bank,
}) => {
  const { receiver } = people(bank);
  await signIn(page);
  await button(page, "تبدیل شبا و حساب").click();
  await field(page, "شماره حساب بانک کلواز").fill(receiver.depositNumber);
  await button(page, "استعلام").click();
  await expect(page.getByText(receiver.ibanNumber)).toBeVisible();

  await choice(page, "شبا به حساب").click();
  await field(page, "شماره شبا بانک کلواز").fill(receiver.ibanNumber);
  // The path includes the query, so the answer held is the one for this very number.
  const answer = await holdAnswer(page, `/gw/v1/conversion/iban-to-deposit?iban=${receiver.ibanNumber}`);
  await button(page, "استعلام").click();
  // Changed while the answer is on its way. When it arrives, the account number must not appear
  // under the new input, which is then refused as too short.
  await field(page, "شماره شبا بانک کلواز").fill("12");
  await answer();
  await expect(page.getByText(receiver.depositNumber)).toBeHidden();
  await button(page, "استعلام").click();
  await expect(page.getByText("شماره شبا بانک کلواز باید ۲۴ رقم باشد")).toBeVisible();
});
