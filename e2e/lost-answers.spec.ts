/*
 * Builds one test from each entry of a table, and adds two more, for a payment gateway and for
 * closed tabs. An entry says how to get to the deciding press, which call to disturb and what has
 * to change in the customer's holdings. The loop below the table takes each road twice against the
 * same bank, so `send` must also work with what its first run has left behind. Whether money moved
 * is read from the bank's own books, not from the page.
 */
import type { Page } from "@playwright/test";
import { findDestination, findWallet } from "../bank/directory";
import type { BankServer } from "../bank/server";
import { drawSignature } from "./signature";
import { allAnswered, button, choice, CODE, expect, field, holdAnswer, open, signIn, test, toast } from "./test";

/*
 * Every road on which money moves, and on each of them the three troubles that come between the customer and the bank
 * once it has acted: the answer gets lost, a gateway reports that it has waited in vain, the customer leaves before it
 * comes. One press moves the money once, whatever is pressed next, and the customer reads what has become of it.
 */

const BANKING = "/gw/v1/banking";
const INVEST = "/gw/v1/invest";

/**
 * `moves` is compared as a whole, so it has to name each holding that changes: one that moves
 * without being listed fails the test just like one that is missing.
 */
interface Road {
  /** The call that moves the money. */
  path: string;
  /** Everything up to the press that sends it. */
  send: (page: Page, bank: BankServer) => Promise<unknown>;
  /** What one press moves. */
  moves: Partial<ReturnType<typeof holdings>>;
  /** What the customer reads when the answer hasn't arrived. */
  reads: RegExp;
  /** What an impatient finger presses next, where anything is left to press. */
  next?: string;
  /** Whoever has left reads this. */
  told?: string;
  /**
   * The last press was made in a sheet over the page, which has to be closed before the way back
   * can be pressed.
   */
  isInSheet?: boolean;
}

/** The bank has been asked. */
const DONE_BEFORE = /پیش از این انجام شده است/;
/** It can't be asked. */
const LOOK_FIRST = /ممکن است تراکنش انجام شده باشد .+ پیش از تکرار آن، موجودی و «بایگانی» را ببینید/;

/**
 * Read by those who leave on a road that has no `told` of its own.
 */
const DONE = "تراکنش شما ثبت شد. رسید آن در «بایگانی» است.";

const customerOf = ({ bank }: BankServer) => bank.customers[0]!;

/**
 * Takes plain numbers out of the bank, so a snapshot stays as it was while the bank goes on. Loans
 * are counted, not summed, and missing club points count as zero so that the difference remains a
 * number.
 */
function holdings(server: BankServer) {
  const { ledger, savings, loans } = server.bank;
  const customer = customerOf(server);
  return {
    account: ledger.holding(customer.depositNumber).balance,
    wallet: ledger.holding(customer.wallets[0]!.id).balance,
    gold: savings.owned(customer, "gold"),
    silver: savings.owned(customer, "silver"),
    units: savings.owned(customer, "funds"),
    points: customer.clubPoints ?? 0,
    loans: loans.of(customer).length,
  };
}

/**
 * Holdings that stayed the same are left out, so `{}` means that nothing moved. An account that
 * goes from 5,000,000 to 4,600,000 gives `{ account: -400_000 }`.
 */
function movedSince(before: ReturnType<typeof holdings>, bank: BankServer) {
  const now = holdings(bank);
  const names = Object.keys(now) as (keyof typeof now)[];
  return Object.fromEntries(
    names.flatMap((name) => (now[name] === before[name] ? [] : [[name, now[name] - before[name]]])),
  );
}

/** Takes the steps before the one that matters without the app. */
async function ask(page: Page, server: BankServer, path: string, data: object = {}) {
  // These calls don't come from the page and can't use its session, so each one gets a token of
  // its own straight from the bank.
  const { token } = server.bank.signIn(customerOf(server));
  const response = await page.request.post(path, { data, headers: { authorization: `Bearer ${token}` } });
  return (await response.json()).data;
}

/** Each serves once. */
const giftCard = ({ desk }: BankServer, kind: "TIKSA" | "GOLD") =>
  `${kind}-GIFT-${1405 + desk.seen.filter((request) => request.method === "POST" && request.path.endsWith("gift-card")).length}`;

/**
 * Each call has the bank make a new request for payment, so the second run doesn't meet a bill
 * that is already paid. As `send` it gets two arguments, which leaves `method` at the account.
 */
async function payAtCheckout(page: Page, server: BankServer, method = /^حساب تیکسابانک/) {
  const owner = customerOf(server).userId;
  const { id } = server.bank.payments.request({ owner, title: "قبض آب", amount: 400_000, rows: [] });
  await open(page, `/payment/${id}`);
  await page.getByRole("radio", { name: method }).click();
  await button(page, "پرداخت").click();
}

/** A transfer to the second customer that waits for its code. */
async function enterTransferCode(page: Page, server: BankServer, source: "banking" | "wallet") {
  const { transfers, customers } = server.bank;
  const { userId, depositNumber, wallets, phone } = customerOf(server);
  const receiver = customers[1]!;
  const transfer =
    source === "banking"
      ? transfers.start(userId, depositNumber, findDestination(server.bank, receiver.depositNumber), 2_000_000)
      : transfers.start(userId, wallets[0]!.id, findWallet(server.bank, receiver.phone), 2_000_000);
  // Setting the state by hand takes the place of the confirmation in the app, so the page can be
  // opened right where the code is asked for.
  transfer.state = "CONFIRMED";
  transfers.sendCode(userId, transfer.trackingId, phone);
  await open(page, `/smart-transfer/${source}/otp?trackingId=${transfer.trackingId}`);
  // The complete code sends itself. No press follows here, and on these roads the button in `next`
  // is already the second attempt.
  await field(page, "کد").fill(CODE);
}

/**
 * The last press confirms the sale and sends it; the one before it opens the sheet. Amounts are in
 * milligrams, as are the gold and silver in `moves`.
 */
async function sellMetal(page: Page, metal: "gold" | "silver", name: string, milligrams: number) {
  await open(page, `/investment/${metal}/trade`);
  await choice(page, "فروش").click();
  await field(page, `میزان ${name}`).fill(String(milligrams));
  await button(page, "فروش").last().click();
  await button(page, "تایید فروش").click();
}

/**
 * The key becomes the name of the test, and the place in the table decides the trouble: the first
 * road loses its answer, the second gets a timeout, the third loses it again. A road put in
 * between swaps the trouble of all that follow.
 */
const roads: Record<string, Road> = {
  "a bill from the account": {
    path: `${BANKING}/payment`,
    send: payAtCheckout,
    moves: { account: -400_000 },
    reads: DONE_BEFORE,
  },
  "airtime from the wallet": {
    path: `${BANKING}/payment`,
    // The wallet pays 220,000 for airtime of 200,000, so a tenth comes on top of the chosen
    // amount.
    send: async (page) => {
      await open(page, "/sim-card/amount?phone=09361239876&operatorId=2");
      await choice(page, "200,000 ریال").click();
      await button(page, "تایید و ادامه").click();
      await page.getByRole("radio", { name: /^کیف پول/ }).click();
      await button(page, "پرداخت").click();
    },
    moves: { wallet: -220_000 },
    reads: DONE_BEFORE,
  },
  "the next instalment of a loan": {
    path: `${BANKING}/payment`,
    // Both runs open the first loan and pay whichever instalment is next, so the two instalments
    // have to cost the same for `moves` to fit.
    send: async (page, server) => {
      const [loan] = server.bank.loans.of(customerOf(server));
      await open(page, `/credit/${loan!.id}`);
      await button(page, "پرداخت").click();
      await page.getByRole("radio", { name: /^حساب تیکسابانک/ }).click();
      await button(page, "پرداخت").click();
    },
    moves: { account: -37_487_000 },
    reads: DONE_BEFORE,
  },
  "a transfer with a code": {
    path: `${BANKING}/transfer/verify`,
    send: (page, server) => enterTransferCode(page, server, "banking"),
    moves: { account: -2_000_000 },
    reads: DONE_BEFORE,
    next: "تایید",
  },
  "a small transfer without one": {
    path: `${BANKING}/transfer/verify`,
    send: async (page, server) => {
      await open(page, "/smart-transfer/banking");
      await field(page, "مقصد انتقال").fill(server.bank.customers[1]!.depositNumber);
      await field(page, "مبلغ انتقال").fill("300000");
      await button(page, "ثبت و ادامه").click();
      await button(page, /^حساب به حساب/).click();
      // The button before and the one after this step share a name. Waiting for the field makes
      // sure that the second press falls on the new step.
      await expect(field(page, "شرح تراکنش")).toBeVisible();
      await button(page, "ثبت و ادامه").click();
      await button(page, "تایید و انتقال").click();
    },
    moves: { account: -300_000 },
    reads: DONE_BEFORE,
    next: "تایید و انتقال",
  },
  "from wallet to wallet": {
    path: `${BANKING}/wallet/verify`,
    send: (page, server) => enterTransferCode(page, server, "wallet"),
    moves: { wallet: -2_000_000 },
    reads: DONE_BEFORE,
    next: "تایید",
  },
  "a group transfer": {
    path: `${BANKING}/transfer/group/perform`,
    // The batch is prepared at the bank, and the tracking id from the first call ties the later
    // ones together. The app comes in at the last page, where the code is typed.
    send: async (page, server) => {
      const group = `${BANKING}/transfer/group`;
      const { trackingId } = await ask(page, server, `${group}/initiate`, { type: "PAYA" });
      // An IBAN begins with two letters for the country; the recipient is given without them.
      const recipientIdentifier = server.bank.customers[1]!.ibanNumber.slice(2);
      await ask(page, server, `${group}/add-recipient`, { trackingId, recipientIdentifier, amount: "700000" });
      await ask(page, server, `${group}/code`, { trackingId });
      await open(page, `/group-transfer/paya/confirmation?trackingId=${trackingId}`);
      await field(page, "رمز پویا*").fill(CODE);
      await button(page, "پرداخت").click();
    },
    moves: { account: -700_000 },
    reads: LOOK_FIRST,
  },
  "card to many": {
    path: `${BANKING}/transfer/group/tiksa-transfer/perform`,
    send: async (page, server) => {
      const batch = `${BANKING}/transfer/group/tiksa-transfer`;
      const { trackingId } = await ask(page, server, `${batch}/initiate`);
      const recipientIdentifier = server.bank.customers[1]!.pan;
      await ask(page, server, `${batch}/add-recipient`, { trackingId, recipientIdentifier, amount: 600_000 });
      await ask(page, server, `${batch}/code`, { trackingId });
      await open(page, `/group-transfer/card/confirm?trackingId=${trackingId}`);
      // As with a single transfer, the complete code sends the batch without a press.
      await field(page, "کد").fill(CODE);
    },
    moves: { account: -600_000 },
    reads: LOOK_FIRST,
  },
  "out of the wallet": {
    path: "/withdraw",
    // Money stays with the same customer here, so both sides show in `moves`, with opposite signs.
    send: async (page) => {
      await open(page, "/wallet/withdraw/wallet-100001");
      await field(page, "مبلغ").fill("100000");
      await button(page, "ادامه").click();
    },
    moves: { account: 100_000, wallet: -100_000 },
    reads: LOOK_FIRST,
    next: "ادامه",
  },
  "into the wallet": {
    path: "/deposit/from-account",
    send: async (page) => {
      await open(page, "/wallet/charge/wallet-100001");
      await page.getByRole("radio", { name: /از حساب تیکسابانک/ }).click();
      await field(page, "مبلغ").fill("100000");
      await button(page, "ادامه").click();
    },
    moves: { account: -100_000, wallet: 100_000 },
    reads: LOOK_FIRST,
    next: "ادامه",
  },
  "into the account": {
    path: `${BANKING}/account/charge`,
    // The money comes from an account at another bank, which `holdings` doesn't cover, so one side
    // alone shows in `moves`.
    send: async (page) => {
      await open(page, "/account/charge");
      await field(page, "مبلغ").fill("200000");
      await page.getByRole("radio", { name: /حساب بانک ملی/ }).click();
      await button(page, "ادامه").click();
    },
    moves: { account: 200_000 },
    reads: LOOK_FIRST,
    next: "ادامه",
  },
  "a gift card into the wallet": {
    path: "/deposit/from-gift-card",
    send: async (page, server) => {
      await open(page, "/wallet/charge/wallet-100001/gift-card");
      // The first card is TIKSA-GIFT-1405. Each POST the desk has seen whose path ends in
      // `gift-card` raises the number by one, so the second run doesn't offer the spent card
      // again.
      await field(page, "کد کارت هدیه تیکسابانک").fill(giftCard(server, "TIKSA"));
      await button(page, "استعلام").click();
      await button(page, "ادامه").click();
    },
    moves: { wallet: 500_000 },
    reads: /رسید آن در «بایگانی» است/,
  },
  "a gift card into gold": {
    path: `${INVEST}/gold/purchase-by-gift-card`,
    send: async (page, server) => {
      await open(page, "/investment/gold/trade");
      await button(page, "خرید با کارت هدیه").click();
      await field(page, "کارت هدیه").fill(giftCard(server, "GOLD"));
      await button(page, "استعلام").click();
      await button(page, "تایید خرید").click();
    },
    moves: { gold: 250 },
    reads: /رسید آن در «بایگانی» است/,
    isInSheet: true,
  },
  "gold sold": {
    path: `${INVEST}/gold/redemptions`,
    // 100 milligrams for 9,840,000 makes 98,400 a milligram. The silver below brings 1,350 a
    // milligram.
    send: (page) => sellMetal(page, "gold", "طلا", 100),
    moves: { account: 9_840_000, gold: -100 },
    reads: LOOK_FIRST,
    next: "فروش",
    isInSheet: true,
  },
  "silver sold": {
    path: `${INVEST}/silver/redemptions`,
    send: (page) => sellMetal(page, "silver", "نقره", 1_000),
    moves: { account: 1_350_000, silver: -1_000 },
    reads: LOOK_FIRST,
    next: "فروش",
    isInSheet: true,
  },
  "units of the fund sold": {
    path: `${INVEST}/funds/redemptions`,
    // The sale is entered as an amount of money, and 213,750 is just ten units at 21,375 each.
    send: async (page) => {
      await open(page, "/investment/funds/trade");
      await choice(page, "فروش").click();
      await field(page, "مبلغ برای فروش").fill("213750");
      await button(page, "فروش").click();
      await page.getByRole("dialog").getByRole("radio").first().click();
      await button(page, "تایید و فروش").click();
    },
    moves: { account: 213_750, units: -10 },
    reads: LOOK_FIRST,
    next: "فروش",
    isInSheet: true,
  },
  "points turned into money": {
    path: "/gw/v1/club/convert",
    // A hundred points bring 25,000, which is 250 a point.
    send: async (page) => {
      await open(page, "/club/conversion");
      await field(page, "امتیاز برای تبدیل").fill("100");
      await button(page, "تبدیل").click();
      await button(page, "تایید و تبدیل").click();
    },
    moves: { account: 25_000, points: -100 },
    reads: LOOK_FIRST,
    next: "تبدیل",
    isInSheet: true,
  },
  "SMS alerts": {
    path: `${BANKING}/account/sms/subscription`,
    send: async (page, server) => {
      // The alerts are switched off before each run, so that the second one also finds something
      // to pay for.
      customerOf(server).smsAlerts = false;
      await open(page, "/account/sms");
      await button(page, "استعلام وضعیت پیامک").click();
      await button(page, "تایید و پرداخت").click();
    },
    moves: { account: -150_000 },
    reads: LOOK_FIRST,
    next: "استعلام وضعیت پیامک",
    isInSheet: true,
  },
  "the signature of a loan": {
    path: "/signature",
    // The request is typed, secured, given its amount and submitted at the bank; the signature
    // alone is left to the app. It brings the 20,000,000 and the new loan. The pledged gold isn't
    // in `moves`, since the customer still owns it.
    send: async (page, server) => {
      const requests = `${BANKING}/credit/requests`;
      const { requestId } = await ask(page, server, requests, { typeId: "COLLATERAL_CREDIT" });
      const request = `${requests}/${requestId}`;
      await ask(page, server, `${request}/collateral`, { collaterals: [{ assetId: "gold", amount: 0.4 }] });
      await ask(page, server, `${request}/amount`, { amount: 20_000_000, option: "6" });
      await ask(page, server, `${request}/submit`, { contractAccepted: true });
      await open(page, `/credit/request/${requestId}/esign`);
      await drawSignature(page);
      await button(page, "ثبت و ادامه").click();
    },
    moves: { account: 20_000_000, loans: 1 },
    reads: /اقساط پیش رو/,
    told: "امضای شما ثبت شد و درخواست وام در حال انجام است.",
  },
  "an order of a gold card": {
    path: `${INVEST}/physical-delivery/confirm`,
    // One silver card of five grams is ordered, hence the 5,000 milligrams. The fee of 740,000 is
    // still open at this point, so the account doesn't move.
    send: async (page) => {
      await open(page, "/investment/physical-delivery?commodity=SILVER");
      await button(page, "ثبت درخواست").click();
      await button(page, "یک کارت نقرهٔ پنج‌گرمی بیشتر").click();
      await button(page, "تایید و ادامه").click();
      await page.getByRole("radio").first().click();
      await button(page, "تایید و ادامه").click();
      await button(page, "تایید و پرداخت").click();
    },
    moves: { silver: -5_000 },
    // The bank gives the answer once more, and with it the way to pay.
    reads: /مبلغ قابل پرداخت ۷۴۰٬۰۰۰ ریال/,
    told: "سفارش شما ثبت شد، اما پرداخت نشده است. برای پرداخت، آن را لغو و دوباره ثبت کنید.",
    isInSheet: true,
  },
  "its cancellation": {
    path: "/withdraw",
    // The silver leaves at `confirm` and comes back with the cancellation, both within one `send`.
    // So the empty `moves` is reached once the order has really been called off. The short path is
    // the same as that of the wallet's withdrawal, but here it stands for another call.
    send: async (page, server) => {
      const delivery = `${INVEST}/physical-delivery`;
      const { trackingId } = await ask(page, server, `${delivery}/initiate`, { commodity: "SILVER" });
      const items = [{ productTypeId: "silver-5", count: 1 }];
      await ask(page, server, `${delivery}/select-items`, { trackingId, items });
      await ask(page, server, `${delivery}/select-branch`, { trackingId, branchId: "11" });
      await ask(page, server, `${delivery}/confirm`, { trackingId });
      await open(page, `/investment/physical-delivery/${trackingId}`);
      await button(page, "لغو سفارش").click();
      // The page and its dialog each have a button of this name, so the search is kept to the
      // dialog.
      await page.getByRole("dialog").getByRole("button", { name: "لغو سفارش" }).click();
    },
    // It comes back as it has left.
    moves: {},
    reads: /لغو شده/,
    told: "سفارش شما لغو شد.",
    isInSheet: true,
  },
  "an order of a fan card": {
    path: `${BANKING}/card/vip/order`,
    send: async (page) => {
      await open(page, "/issue-card/vip/shipment?templateCode=black");
      await button(page, "تایید و ادامه").click();
      await button(page, "تایید و پرداخت").click();
    },
    // It waits for its payment, unless it costs nothing.
    moves: {},
    reads: /ممکن است سفارش کارت شما ثبت شده باشد/,
    told: "سفارش کارت شما ثبت شد. اگر هزینه دارد، هنوز پرداخت نشده است؛ برای پرداخت، کارت را دوباره سفارش دهید.",
    isInSheet: true,
  },
};

// The inner `entries` gives name and road, the outer one adds the position that picks the trouble.
for (const [at, [name, road]] of Object.entries(roads).entries()) {
  test(`${name}: it moves once, and the customer learns of it`, async ({ page, bank }) => {
    const { path, moves, reads, next, told = DONE, isInSheet } = road;

    // The app can't tell the two apart, so the roads take turns.
    const trouble = at % 2 === 0 ? "lost" : "timeout";
    await test.step(`the answer is ${trouble}`, async () => {
      const before = holdings(bank);
      // Limited to POST, so that a mere reading of the same path doesn't meet the trouble in its
      // place.
      bank.desk.plan({ method: "POST", path, trouble });
      await road.send(page, bank);
      await expect(page.getByText(reads).last()).toBeVisible();
      // The notice has to be dismissed before the same button can be pressed again. That second
      // press is the one that must not move the money twice.
      if (next) {
        await button(page, "متوجه شدم").click();
        await button(page, next).last().click();
      }
      // A second payment that is still on its way wouldn't be in the books yet, so the comparison
      // waits until everything is answered.
      await allAnswered(page);
      expect(movedSince(before, bank)).toEqual(moves);
    });

    await test.step("the customer leaves meanwhile", async () => {
      const before = holdings(bank);
      // The bank gets the request and acts on it, but its answer stays held until `arrive()` is
      // called. The hold has to be in place before the road is taken.
      const arrive = await holdAnswer(page, path, { method: "POST" });
      await road.send(page, bank);
      // Leaving comes after the bank has booked the move; otherwise the test could walk away
      // before anything had happened.
      await expect.poll(() => movedSince(before, bank)).toEqual(moves);
      if (isInSheet) await page.keyboard.press("Escape");
      await button(page, "بازگشت").click();
      // It stands there for seconds only, which a busy machine may need to come to rest.
      await Promise.all([expect(toast(page)).toHaveText(told), arrive()]);
      // Compared once more, because the late answer must not set off another move.
      expect(movedSince(before, bank)).toEqual(moves);
    });
  });
}

test("a charge at the gateway: when the way there gets lost nothing has moved, and the next press pays once", async ({
  page,
  bank,
}) => {
  const before = holdings(bank);
  await open(page, "/wallet/charge/wallet-100001");
  await field(page, "مبلغ").fill("50000");
  // This call asks for the way to the gateway and doesn't pay yet. That is why nothing has moved
  // after the timeout, unlike on the roads above.
  bank.desk.plan({ path: "/gw/v1/payment", trouble: "timeout" });
  await button(page, "ادامه").click();
  await expect(toast(page)).toBeVisible();
  expect(movedSince(before, bank)).toEqual({});
  await button(page, "ادامه").click();
  // The payment itself is made with this link. The wallet gains 50,000 once, although the button
  // was pressed twice before.
  await page.getByRole("link", { name: "پرداخت" }).click();
  await expect(page).toHaveURL(/\/archive\//);
  expect(movedSince(before, bank)).toEqual({ wallet: 50_000 });
});

test("what a closed tab has left behind is told, but not what still runs in one, also when another has paid since", async ({
  page,
  bank,
}) => {
  const leftBehind = page.getByText(/ممکن است آخرین درخواست شما انجام شده باشد/);
  const withdraw = async (tab: Page) => {
    await field(tab, "مبلغ").fill("100000");
    await button(tab, "ادامه").click();
  };
  const path = "/wallet/withdraw/wallet-100001";
  // A second tab in the same context shares cookies and local storage with the first, as two tabs
  // of one browser do.
  const other = await page.context().newPage();
  await signIn(other, path);
  const before = holdings(bank);
  // The bank acts, but the answer is delayed, so the other tab still has its request running while
  // this one signs in and pays.
  bank.desk.plan({ method: "POST", path: "/withdraw", trouble: "late" });
  await withdraw(other);
  await expect.poll(() => movedSince(before, bank)).toEqual({ account: 100_000, wallet: -100_000 });

  await signIn(page, path);
  await withdraw(page);
  // This tab's own withdrawal has ended with its receipt. That must not wipe out what is
  // remembered of the other tab's request.
  await expect(page).toHaveURL(/\/archive\//);
  await page.goto("/");
  await expect(button(page, "انتقال هوشمند")).toBeVisible();
  // Something that hasn't appeared yet also counts as hidden, so the page is given time to load
  // and ask before the check means anything.
  await allAnswered(page);
  await expect(leftBehind).toBeHidden();
  // With the tab closed nobody waits for that answer any longer, and the same page tells of it
  // after a reload.
  await other.close();
  await page.reload();
  await expect(leftBehind).toBeVisible();
});
