/*
 * Exercises the home page and the tabs beside it on an emulated phone: the shelf of wallets, the
 * services, banners and toasts, and the account page. Many checks ask whether something is in the
 * viewport and not merely visible, because neighbouring slides remain in the document. The bank's
 * desk is told to delay, fail or garble single answers, and its record of requests shows when the
 * page loads something again. Time is moved by an installed clock, which has to be in place before
 * the page sets its timers.
 */
import type { Page } from "@playwright/test";
import { OUTSIDE } from "../bank/ledger";
import { allAnswered, button, expect, placeOf, restingPlace, signIn, test, toast, choice } from "./test";

const CONFIG = "/gw/v1/config";
const WALLET = "/gw/v1/banking/wallet/wallet-100001";
const BALANCE = "/gw/v1/banking/account/balance";
/**
 * Each dot matches whatever character separates the groups of digits.
 */
const WORTH = /۱۸.۵۰۰.۰۰۰/;

// The sheets of desktop browsers are not dragged by their content.
test.use({ isMobile: true, userAgent: "Mozilla/5.0 (Linux; Android 14) Chrome/130.0 Mobile Safari/537.36" });

const tab = (page: Page, name: string) => page.getByRole("tab", { name });
/** Slides beside the one in view stay in the document. */
const inView = (page: Page, text: string | RegExp) => expect(page.getByText(text).first()).toBeInViewport();

/**
 * The point at a fraction of the way: from 320 to 50, half the way is 185.
 */
const between = (start: number, end: number, way: number) => start + (end - start) * way;

/** A finger's way from one point of the screen to another. */
async function swipe(page: Page, from: [x: number, y: number], to: [x: number, y: number]) {
  // Real touch events are sent through the DevTools protocol, which ties these tests to Chromium.
  const cdp = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", way?: number) => {
    // The end of a touch has no points. The start is at way 0, so the test is for undefined and
    // not for a falsy value.
    const touchPoints = way === undefined ? [] : [{ x: between(from[0], to[0], way), y: between(from[1], to[1], way) }];
    return cdp.send("Input.dispatchTouchEvent", { type, touchPoints });
  };
  await touch("touchStart", 0);
  // Twelve small moves make a drag and not a jump: 270 pixels become steps of 22.5.
  for (let step = 1; step <= 12; step++) await touch("touchMove", step / 12);
  await touch("touchEnd");
}

test("balances hide until they are asked for, and each is loaded once", async ({ page, bank }) => {
  await signIn(page);
  await inView(page, "******");
  await expect(page.getByText(WORTH)).toHaveCount(0);
  await button(page, "نمایش موجودی").click();
  await inView(page, WORTH);
  // The choice to show balances has to outlast a reload.
  await page.reload();
  await inView(page, WORTH);

  await button(page, "کیف بعدی").click();
  await inView(page, /۴۲.۷۵۰.۰۰۰/);
  // The live region directly under the body tells a screen reader which wallet has come into view.
  await expect(page.locator("body > [aria-live]")).toHaveText("صندوق سرمایه‌گذاری");
  // Past the middle, so that it counts also when a busy machine makes the finger slow.
  await swipe(page, [320, 150], [50, 150]);
  await inView(page, "1.25 گرم");
  await button(page, "پنهان کردن موجودی").click();
  await expect(page.getByText("1.25 گرم")).toHaveCount(0);
  await button(page, "نمایش موجودی").click();
  // The sheet of services starts expanded. It is collapsed here, and the wait for its new state
  // keeps the next check from looking too early.
  await page.getByRole("button", { name: "جابه‌جایی برگه خدمات", expanded: true }).click();
  await page.getByRole("button", { name: "جابه‌جایی برگه خدمات", expanded: false }).waitFor();
  await expect(button(page, "خرید طلا").first()).toBeInViewport();

  await tab(page, "حساب").click();
  await expect(page).toHaveURL(/\/neobank$/);
  await tab(page, "خانه").click();
  // After a visit to another tab the shelf still shows the same wallet, with balances visible.
  await inView(page, "1.25 گرم");
  await button(page, "کیف قبلی").click();
  await inView(page, /۴۲.۷۵۰.۰۰۰/);
  // Returning to the tab and sliding back used what had been loaded, so each portfolio was
  // requested once.
  expect(bank.desk.requests("GET", "/gw/v1/invest/gold/portfolio")).toHaveLength(1);
  expect(bank.desk.requests("GET", "/gw/v1/invest/funds/portfolio")).toHaveLength(1);
});

test("a zoomed browser shows a balance with all its digits", async ({ page }) => {
  // As narrow as a screen of 392 pixels at double zoom.
  await page.setViewportSize({ width: 196, height: 852 });
  await signIn(page);
  await button(page, "نمایش موجودی").click();
  // Text wider than its box gives a positive difference, so zero means that no digit is cut off.
  const cutOff = (text: Element) => text.scrollWidth - text.clientWidth;
  expect(await page.getByText(WORTH).first().evaluate(cutOff)).toBe(0);
});

test("whoever comes back to the app after a while reads today's balance, also by way of another page", async ({
  page,
  bank,
}) => {
  await page.clock.install();
  await signIn(page);
  await button(page, "نمایش موجودی").click();
  await inView(page, WORTH);
  await tab(page, "حساب").click();
  await expect(page).toHaveURL(/\/neobank$/);
  // Requests still on their way would raise the count later and spoil the comparison.
  await allAnswered(page);
  const asked = () => bank.desk.requests("GET", WALLET).length;
  const before = asked();
  // Imitates the return to the app by sending the event that browsers send when a page is shown
  // again.
  const comeBack = () => page.evaluate(() => document.dispatchEvent(new Event("visibilitychange", { bubbles: true })));
  await comeBack();
  await allAnswered(page);
  // Coming back right away must not load the balance again.
  expect(asked()).toBe(before);

  // Moves money behind the page's back: 18,500,000 − 500,000 leaves the 18,000,000 expected at the
  // end.
  bank.bank.ledger.move("wallet-100001", OUTSIDE, 500_000, "اشتراک");
  await page.clock.fastForward("05:01");
  // The return happens on the account tab, and the balance on the home tab must be fresh all the
  // same.
  await comeBack();
  await tab(page, "خانه").click();
  await inView(page, /۱۸.۰۰۰.۰۰۰/);
});

test("a balance that can't be had is never a number", async ({ page, bank }) => {
  await signIn(page);
  await button(page, "نمایش موجودی").click();
  await button(page, "جابه‌جایی برگه خدمات").click();
  await expect(button(page, "افزایش موجودی")).toBeVisible();

  const refresh = button(page, "به‌روزرسانی کیف پول تیکسا");
  // Has the id of the wallet as well as the account's number, so one body can serve as the answer
  // for either.
  const ids = { id: "wallet-100001", depositNumber: "1001-100001-1" };
  const answer = (balance: unknown) => ({ status: 200, success: true, data: { ...ids, balance } });
  // In JavaScript both null and an empty text convert to the number 0, which would look like a
  // real, empty balance.
  for (const balance of [null, ""]) {
    bank.desk.plan({ path: WALLET, status: 200, body: answer(balance) });
    await refresh.click();
    await inView(page, "نامشخص");
  }

  bank.desk.plan({ path: WALLET, status: 400 });
  await refresh.click();
  await inView(page, "خطا در بارگذاری");
  // While the balance failed to load, the button for topping up is withdrawn as well.
  await expect(button(page, "افزایش موجودی")).toHaveCount(0);
  // The next refresh is answered normally, so the failure must not stick.
  await refresh.click();
  await inView(page, WORTH);

  bank.desk.plan({ path: "/gw/v1/banking/account/tiksa-bank", status: 200, body: answer(null) });
  await tab(page, "حساب").click();
  await inView(page, "نامشخص");
});

test("a wallet without its id has the configuration loaded once more, not for ever", async ({ page, bank }) => {
  await signIn(page);
  // Has no id on purpose, so there is nothing by which its balance could be asked for.
  const wallet = { name: "wallet", type: "WALLET", title: "کیف تازه", icon: "Wallet2" };
  const body = { status: 200, success: true, data: { homeWallets: { items: [wallet] } } };
  // Enough bad answers for more than the two loads expected, so a page that kept trying would show
  // up in the count.
  bank.desk.plan({ path: CONFIG, status: 200, body, times: 9 });
  const before = bank.desk.requests("GET", CONFIG).length;
  await page.reload();
  await inView(page, "خطا در بارگذاری");
  await allAnswered(page);
  // One load for the reload and one more attempt because the id is missing.
  expect(bank.desk.requests("GET", CONFIG)).toHaveLength(before + 2);
  // The entry has no action either; a press must not break the page.
  await button(page, "کیف تازه").click();
  await inView(page, "کیف تازه");
});

test("a configuration that fails can be asked for again, and brings services and wallets", async ({ page, bank }) => {
  // On a weak line it takes its time, and hasn't failed.
  const mend = bank.desk.plan({ path: CONFIG, delay: 4000, times: Infinity });
  await signIn(page);
  // Ends the delay, so that the reload below meets the refusal alone.
  mend();
  bank.desk.plan({ path: CONFIG, status: 400 });
  await page.reload();
  await button(page, "تلاش دوباره").click();
  await inView(page, "انتقال هوشمند");
  await inView(page, "کیف پول تیکسا");
});

test("malformed entries of the configuration cost those entries only", async ({ page, bank }) => {
  await signIn(page);
  // Reloads with the given configuration and returns the function that ends it, for cases that
  // need the bank to recover.
  const open = async (data: unknown, times = 1) => {
    const mend = bank.desk.plan({ path: CONFIG, status: 200, body: { status: 200, success: true, data }, times });
    // The wait starts before the reload, so a quick answer can't be missed.
    const answer = page.waitForResponse(`**${CONFIG}`);
    await page.reload();
    await answer;
    await inView(page, "کیف‌های من");
    return mend;
  };
  const service = { name: "credit", persianName: "وام", actionType: "IN_APP", url: "/credit", iconUrl: { src: "/x" } };
  // The icon and the actions have wrong types and the id is absent, yet the title is usable and
  // has to appear.
  const wallet = { name: "credit", type: "CREDIT", title: "اعتبار", icon: 7, actions: { items: "none" } };
  // One usable service and one usable wallet sit among entries of wrong types. Both must survive
  // their neighbours.
  await open({
    layout: {
      home: [
        "x",
        { type: "SERVICE_SET", headerName: { fa: "خدمات" }, height: "large", services: [null, "x", {}, service] },
        { type: "SERVICE_SET", services: service },
        { type: "SLIDER", slides: "x" },
      ],
      all: service,
    },
    homeWallets: { items: [null, 7, { title: "?" }, wallet] },
    common: { maxInputValue: "?", pattern: [] },
    menu: "x",
    hints: 7,
  });
  await inView(page, "وام");
  await inView(page, "اعتبار");
  // A layout without sections is a valid, empty answer and no failure, so no retry is offered.
  await open({ layout: { home: [] } });
  await expect(button(page, "تلاش دوباره")).toHaveCount(0);

  // Here the layout as a whole can't be read. That counts as a failed load, unlike the empty list
  // above, and the retry has to bring the services back.
  for (const data of [{ layout: { home: service } }, { layout: [], homeWallets: { items: "x" } }, "x"]) {
    const mend = await open(data, Infinity);
    await expect(button(page, "تلاش دوباره")).toBeVisible();
    mend();
    await button(page, "تلاش دوباره").click();
    await inView(page, "انتقال هوشمند");
  }
});

test("back leads home from every tab", async ({ page }) => {
  await signIn(page);
  await tab(page, "حساب").click();
  await expect(button(page, "گردش حساب")).toBeInViewport();
  await tab(page, "هواداری").click();
  await expect(page).toHaveURL(/\/fan-club$/);
  // One step back from the second tab visited leads home, not to the tab in between.
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
  await inView(page, "انتقال هوشمند");
});

test("the list of services waits where it was left", async ({ page }) => {
  await signIn(page);
  const title = page.getByRole("heading", { name: "پرداخت", exact: true });
  const place = () => placeOf(title);
  const start = await restingPlace(title);
  await button(page, "منو").click();
  await expect(page).toHaveURL(/\/menu$/);
  await page.goBack();
  // A list that wasn't scrolled must return to the same place after a visit to the menu.
  expect(await restingPlace(title)).toBe(start);

  // The finger moves 300 pixels up. Half of that is demanded, since the list may follow it by
  // less.
  await swipe(page, [200, 600], [200, 300]);
  await expect.poll(place).toBeLessThan(start - 150);
  await swipe(page, [200, 600], [200, 500]);
  // Measured once the list has come to rest, because this exact place is compared after the
  // return.
  const left = await restingPlace(title);
  // The list tells of its last pixels by a timer of this length, which has begun before this one.
  await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 100)));

  await tab(page, "حساب").click();
  await expect(button(page, "گردش حساب")).toBeInViewport();
  await tab(page, "خانه").click();
  // Polled, since the list may be put back into place shortly after the tab appears.
  await expect.poll(place).toBe(left);
});

test("the keyboard reaches only what is in view, and moves no slide out of its place", async ({ page }) => {
  await signIn(page);
  // Starts right before the shelf, so that the four presses of Tab walk through it.
  await button(page, "نمایش همه کیف‌ها").focus();
  const reached: (string | null)[] = [];
  for (let press = 0; press < 4; press++) {
    await page.keyboard.press("Tab");
    reached.push(await page.evaluate(() => document.activeElement?.getAttribute("aria-label") ?? null));
  }
  // The wallet in view and its refresh button, then the two arrows. Controls of the slides beside
  // it must not appear in between.
  expect(reached).toEqual(["کیف پول تیکسا", "به‌روزرسانی کیف پول تیکسا", "کیف قبلی", "کیف بعدی"]);
  // Browsers scroll a focused element into view, which could have pushed the shelf out of its
  // place.
  await inView(page, "کیف پول تیکسا");
});

test("a tab that was left can't be reached by keyboard, not even while it slides away", async ({ page }) => {
  await signIn(page);
  for (const name of ["هواداری", "خانه"]) {
    await tab(page, name).focus();
    await page.keyboard.press("Enter");
    // Pressed immediately after the switch, while the left tab may still be sliding. Going
    // backwards from the tab bar leads towards the content.
    await page.keyboard.press("Shift+Tab");
    const left = page.locator("[inert]");
    // Makes sure that there is an inert part at all, as the check for focus below would pass
    // without one.
    await expect(left.first()).toBeAttached();
    await expect(left.locator(":focus")).toHaveCount(0);
  }
});

test("banners go on by themselves, but not from under the keyboard, nor for whoever wants less motion", async ({
  page,
}) => {
  await page.clock.install();
  await page.emulateMedia({ reducedMotion: "reduce" });
  await signIn(page);
  await page.clock.runFor(10_000);
  // Ten seconds pass and the first banner still stands, as less motion was asked for.
  await expect(choice(page, "بنر ۱ از ۳")).toBeChecked();
  await page.emulateMedia({ reducedMotion: "no-preference" });
  await page.reload();
  const last = choice(page, "بنر ۳ از ۳");
  // With motion allowed the banners advance by themselves until the third is reached.
  await expect(last).toBeChecked();

  // The button before the banners is the starting point; two presses of Tab lead from it to their
  // row of choices.
  await button(page, "تبدیل شبا و حساب").focus();
  await page.keyboard.press("Tab");
  await page.keyboard.press("Tab");
  // It isn't known which banner is in view when the keyboard arrives, so the arrow is pressed
  // until the last one is chosen.
  while (!(await last.isChecked())) {
    await page.keyboard.press("ArrowRight");
    // The focus has to move along with the choice, or the next arrow would start from the wrong
    // banner.
    await expect(page.locator(":focus")).toBeChecked();
  }
  // Goes back from the choices to the banner itself. After ten more seconds it must still hold the
  // focus, and Enter must open its own page.
  await page.keyboard.press("Shift+Tab");
  await page.clock.runFor(10_000);
  await expect(button(page, "وام آنلاین، بدون مراجعه")).toBeFocused();
  await page.keyboard.press("Enter");
  await expect(page).toHaveURL(/\/credit/);
});

test("a toast leaves the keyboard where it is, and brings it back from its own button", async ({ page }) => {
  await signIn(page);
  await tab(page, "حساب").click();
  const copy = button(page, /^کپی/).first();
  await copy.focus();
  await page.keyboard.press("Enter");
  await expect(page.getByRole("status")).toHaveText("کپی شد");
  // The toast appears without taking the focus from the button that caused it.
  await expect(copy).toBeFocused();
  // When the toast closes, its focused button disappears, so the focus has to be handed back to
  // the copy button.
  await button(page, "بستن پیام").focus();
  await page.keyboard.press("Enter");
  await expect(toast(page)).toHaveCount(0);
  await expect(copy).toBeFocused();
});

test("the account shows money that came in the meantime, and a failure changes nothing", async ({ page, bank }) => {
  const [customer] = bank.bank.customers;
  await signIn(page);
  await tab(page, "حساب").click();
  await inView(page, /۲۵۰.۰۰۰.۰۰۰/);

  bank.bank.ledger.move(OUTSIDE, customer!.depositNumber, 1_000_000, "واریز");
  // The money is already there when the first refresh fails. The page has to keep the old
  // 250,000,000 until the second refresh brings 251,000,000.
  bank.desk.plan({ path: BALANCE, status: 500 });
  const refresh = button(page, "به‌روزرسانی موجودی");
  await refresh.click();
  await expect(toast(page)).toBeVisible();
  await inView(page, /۲۵۰.۰۰۰.۰۰۰/);
  await refresh.click();
  await inView(page, /۲۵۱.۰۰۰.۰۰۰/);

  await button(page, "موارد بیشتر").click();
  await button(page, "اطلاعات حساب").click();
  await expect(page.getByRole("dialog").getByText(customer!.ibanNumber)).toBeVisible();
  await button(page, "بستن").click();
  // Opened once more after the details were closed, the sheet must begin with its list of options
  // again.
  await button(page, "موارد بیشتر").click();
  await expect(button(page, "بایگانی")).toBeVisible();
});

test("an account number is copied from its sheet, whatever the browser refuses", async ({ page, bank }) => {
  // As over plain http.
  await page.addInitScript(() => Object.defineProperty(navigator, "clipboard", { value: undefined }));
  await signIn(page);
  await tab(page, "حساب").click();
  await button(page, "موارد بیشتر").click();
  await button(page, "اطلاعات حساب").click();
  await page.getByRole("dialog").getByRole("button", { name: "کپی حساب" }).click();
  await expect(toast(page)).toHaveText("کپی شد");
  // A full page load, so the number can't come from the app's memory. Pasting it shows what really
  // reached the clipboard.
  await page.goto("/smart-transfer/banking");
  const destination = page.getByLabel("مقصد انتقال", { exact: true });
  await destination.press("Control+V");
  // Until the field knows what account numbers look like, it takes their digits alone.
  await expect(destination).toHaveValue(new RegExp(bank.bank.customers[0]!.depositNumber.replaceAll("-", "-?")));
});

test("without a card its side offers one and moves no money", async ({ page }) => {
  // Asks for a side by the address, which the page drops: the customer lands on the plain account
  // page.
  await signIn(page, "/neobank?sourceType=WALLET", "09120000003");
  await expect(page).toHaveURL(/\/neobank$/);
  await expect(button(page, "گردش حساب")).toBeVisible();

  await choice(page, "کارت").click();
  await expect(page).toHaveURL(/sourceType=CARD$/);
  // Without a card there is nothing to list or to transfer from, so both actions have to be gone
  // while the offer of a card remains.
  await expect(button(page, "گردش حساب")).toHaveCount(0);
  await expect(button(page, "انتقال پول")).toHaveCount(0);
  await button(page, /درخواست کارت/).click();
  await expect(page).toHaveURL(/\/issue-card$/);
});
