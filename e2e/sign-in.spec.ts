/*
 * Signs customers in by password and by one-time code, then checks what must not outlive a
 * session: typed values, pages in the history, balances and late answers. Steps go through the
 * page, while `bank.desk` tells which calls really reached the bank and `bank.bank.endSessions()`
 * ends sessions from the other side. Answers are held back where a test needs two things to
 * overlap. Further tests cover a lost connection, slow loading, foreign scripts and the weight of
 * the loaded code.
 */
import type { Page } from "@playwright/test";
import { DEMO_PASSWORD } from "../bank/customers";
import {
  allAnswered,
  askForAnotherCode,
  button,
  CODE,
  doubleTap,
  expect,
  field,
  holdAnswer,
  rest,
  signIn,
  test,
  toast,
} from "./test";

const IAM = "/gw/v1/banking/iam";
/**
 * `signIn` uses this same number when it is given none. The tests expect deposit 1001-100001-1 for
 * it and 1001-100002-1 for the other number, so numbers and deposits have to change together.
 */
const PHONE = "09120000001";
const OTHER_PHONE = "09120000002";

const identifier = (page: Page) => field(page, "شماره همراه/ کد ملی");
const password = (page: Page) => field(page, "رمز عبور");

async function fill(page: Page, phone: string) {
  await identifier(page).fill(phone);
  await password(page).fill(DEMO_PASSWORD);
}

/**
 * Needs the login page and ends on the code screen, before any code is typed. It takes no number,
 * so whoever signs in by code here is the first customer.
 */
async function askForCode(page: Page) {
  await page.getByRole("radio", { name: "ورود با شماره تلفن" }).click();
  await field(page, "شماره همراه").fill(PHONE);
  await field(page, "کد ملی").fill("0012345679");
  await button(page, "ورود").click();
  await expect(page).toHaveURL(/\/verify$/);
}

test("by password: mistakes are told and cost nothing typed, and one press is one call", async ({ page, bank }) => {
  await page.goto("/");
  // Persian digits, spaces and the country code are accepted: +98 912 000 0001 has to stand in the
  // field as 09120000001 after the failed attempt below.
  await identifier(page).fill("+۹۸ ۹۱۲ ۰۰۰ ۰۰۰۱");
  await identifier(page).press("Enter");
  await expect(page.getByText("رمز عبور اجباری است.")).toBeVisible();
  await expect(password(page)).toBeFocused();

  await password(page).fill("Tiksa@1404");
  await password(page).press("Enter");
  await expect(toast(page)).toHaveText("شماره همراه، کد ملی یا رمز عبور نادرست است.");
  await expect(identifier(page)).toHaveValue(PHONE);
  await expect(password(page)).toHaveValue("Tiksa@1404");

  await page.getByText("رمز عبور", { exact: true }).click();
  await expect(password(page)).toBeFocused();
  await password(page).fill(DEMO_PASSWORD);
  await doubleTap(page, "ورود");
  await expect(page).toHaveURL(/\/home$/);
  // One call for the wrong password and one for the whole double tap. The attempt without a
  // password must not have reached the bank.
  expect(bank.desk.requests("POST", `${IAM}/sign-in`)).toHaveLength(2);
});

test("by code: a wrong one can be corrected, the number can be changed, another code can be had", async ({
  page,
  bank,
}) => {
  // Has to come before the page loads, so that its countdown runs on the clock that
  // `askForAnotherCode` later moves by two minutes.
  await page.clock.install();
  await page.goto("/");
  await askForCode(page);
  await expect(field(page, "کد")).toBeFocused();
  // Typed at the keyboard, not into a field, so it works only if the focus is right. No button
  // follows: the sixth digit sends the code.
  await page.keyboard.type("654321");
  await expect(field(page, "کد")).toHaveAccessibleDescription("کد تایید نادرست است.");

  await button(page, "تغییر شماره همراه").click();
  await expect(field(page, "شماره همراه")).toHaveValue(PHONE);
  await field(page, "کد ملی").press("Enter");
  await expect(page).toHaveURL(/\/verify$/);
  await expect(field(page, "کد")).toBeFocused();
  await page.keyboard.type("111111");
  await expect(field(page, "کد")).toHaveAccessibleDescription("کد تایید نادرست است.");

  await askForAnotherCode(page);
  // The list must have exactly one entry, so the two passes through the login form may not show up
  // at this path, only the request for another code.
  expect(bank.desk.requests("POST", `${IAM}/code`)).toMatchObject([{ body: { isSignUp: false } }]);

  await expect(field(page, "کد")).toBeFocused();
  await page.keyboard.type(CODE);
  await expect(page).toHaveURL(/\/home$/);
  // 654321, 111111 and the right code, one call for each.
  expect(bank.desk.requests("POST", `${IAM}/verify-code`)).toHaveLength(3);
});

test("a reload of the code screen starts over", async ({ page }) => {
  await page.goto("/");
  await askForCode(page);
  await page.reload();
  await expect(page).toHaveURL(/\/auth\/login$/);
  // This field belongs to the way by password, so the choice of the way by code is forgotten too.
  await expect(identifier(page)).toBeVisible();
});

test("who registers where somebody else was to sign in finds nothing of them", async ({ page }) => {
  await page.goto("/");
  await askForCode(page);
  await button(page, "تغییر شماره همراه").click();
  await page.getByText("ثبت‌نام").last().click();
  await page.getByText("شروع", { exact: true }).click();
  // The sign-in lies below, with a field of the same name.
  await expect(page).toHaveURL(/initialize$/);
  await expect(page.getByRole("textbox", { name: "کد ملی" })).toHaveValue("");
});

test("a form that was left before the sign-in doesn't come back by the browser's buttons", async ({ page }) => {
  await page.goto("/");
  await page.getByText("ثبت‌نام").last().click();
  await expect(page).toHaveURL(/\/auth\/registration$/);
  // Leaves the registration ahead in the history, where the browser's forward button could still
  // reach it after the sign-in.
  await page.goBack();
  await fill(page, PHONE);
  await button(page, "ورود").click();
  await expect(page).toHaveURL(/\/home$/);
  await allAnswered(page);
  await page.goForward();
  await expect(page).toHaveURL(/\/home$/);
  // The address alone could be right while another page is drawn, so the title is checked as well.
  await expect(page).toHaveTitle(/^خانه/);
});

test("without a bank or a connection the press fails at once, and nothing is sent later", async ({ page, bank }) => {
  await page.goto("/");
  await fill(page, PHONE);
  // Catches one call only; later ones go to the bank again.
  await page.route(`**${IAM}/sign-in`, (route) => route.abort("connectionrefused"), { times: 1 });
  await button(page, "ورود").click();
  await expect(toast(page)).toHaveText("مشکل در برقراری ارتباط");
  await button(page, "بستن پیام").click();
  // While it still closes, it would pass for the next one.
  await expect(toast(page)).toHaveCount(0);

  await page.context().setOffline(true);
  await button(page, "ورود").click();
  await expect(toast(page)).toHaveText("مشکل در برقراری ارتباط");
  await page.context().setOffline(false);
  await page.waitForFunction(() => navigator.onLine);
  // Gives a call that was put off while offline the time to go out, so that the empty list below
  // means something.
  await allAnswered(page);
  await expect(page).toHaveURL(/\/auth\/login$/);
  expect(bank.desk.requests("POST", `${IAM}/sign-in`)).toEqual([]);

  await button(page, "ورود").click();
  await expect(page).toHaveURL(/\/home$/);
});

test("on a slow line the splash picture stays until there is a page, and home waits for what it shares", async ({
  page,
}) => {
  const splash = page.locator("#splash");
  for (const file of ["entry", "home"]) {
    await page.route(`**/${file}-*.js`, (route) => setTimeout(() => route.continue(), 3000));
  }
  // Returns as soon as the document begins to arrive. Waiting for the load would also wait for the
  // delayed scripts, and the splash picture could be gone by then.
  await page.goto("/", { waitUntil: "commit" });
  await expect(splash).toBeVisible();
  await fill(page, PHONE);
  await expect(splash).toHaveCount(0);
  await button(page, "ورود").click();
  await expect(button(page, "انتقال هوشمند")).toBeVisible();
});

test("a script that somebody brings into the page doesn't run", async ({ context }) => {
  // The other page of a test fails it when something is forbidden.
  const page = await context.newPage();
  await page.goto("/");
  // An inline script runs at the moment it is appended, so looking for its mark right afterwards
  // needs no waiting.
  const hasRun = await page.evaluate(() => {
    document.body.append(Object.assign(document.createElement("script"), { textContent: "window.foreign = true" }));
    return "foreign" in window;
  });
  expect(hasRun).toBe(false);
});

test("sign-in and home load no heavy module that another page needs", async ({ page }) => {
  await signIn(page);
  await expect(button(page, "انتقال هوشمند")).toBeVisible();
  const kilobytes = await page.evaluate(() => {
    const scripts = performance.getEntriesByType("resource").filter(({ name }) => name.endsWith(".js"));
    // Adds up sizes as they were transferred, before decompression, in units of 1024 bytes. Every
    // address contains "/", so that argument gives the total of all scripts.
    const weigh = (part: string) =>
      (scripts as PerformanceResourceTiming[])
        .filter(({ name }) => name.includes(part))
        .reduce((sum, { encodedBodySize }) => sum + encodedBodySize / 1024, 0);
    return { signIn: weigh("/entry-"), all: weigh("/") };
  });
  const advice = "What grew? Load it where it is needed, by import().";
  expect(kilobytes.signIn, advice).toBeLessThan(400);
  expect(kilobytes.all, advice).toBeLessThan(740);
});

test("who signs out is signed out in all tabs, also in one that the browser had put aside", async ({ page }) => {
  const open = () => page.context().newPage();
  const [other, asleep, somebodyElse] = [await open(), await open(), await open()];
  // It hears of nothing that happens meanwhile.
  await asleep.addInitScript(() => addEventListener("storage", (event) => event.stopImmediatePropagation()));
  await signIn(other, "/menu");
  await signIn(asleep, "/menu");
  // The tabs share one browser context, yet each signs in for itself. This one belongs to another
  // customer and must stay signed in when the first one leaves.
  await signIn(somebodyElse, "/menu", OTHER_PHONE);
  await signIn(page, "/menu");
  const leave = "خروج از حساب کاربری";
  await button(page, leave).click();
  await expect(other).toHaveURL(/\/auth\/login$/);

  await expect(asleep).toHaveURL(/\/menu$/);
  // Imitates what the browser fires when it brings back a page it had kept. Nothing is loaded
  // anew, so the page itself has to notice that its session is over.
  await asleep.evaluate(() => dispatchEvent(new PageTransitionEvent("pageshow", { persisted: true })));
  await expect(asleep).toHaveURL(/\/auth\/login$/);

  await somebodyElse.reload();
  await expect(button(somebodyElse, leave)).toBeVisible();
  await fill(other, PHONE);
  await button(other, "ورود").click();
  await expect(button(other, leave)).toBeVisible();
  // The new session must survive a reload; the earlier sign-out may not count against it.
  await other.reload();
  await expect(button(other, leave)).toBeVisible();
});

test("who signs in after another customer sees nothing of that one", async ({ page, bank }) => {
  const account = () => page.getByRole("tab", { name: "حساب" }).click();
  const first = page.getByText("1001-100001-1");

  await signIn(page);
  await account();
  await expect(first).toBeVisible();

  // The page learns of this only with its next call, which the press on the refresh button makes.
  bank.bank.endSessions();
  await button(page, "به‌روزرسانی موجودی").click();
  await expect(page).toHaveURL(/\/auth\/login$/);
  await expect(identifier(page)).toHaveValue("");

  // Planned before the sign-in, so that the second customer's deposits are still on their way when
  // the account opens. If anything of the first customer had been kept, it would show in that gap.
  const arrive = await holdAnswer(page, "/gw/v1/banking/account/tiksa-bank");
  await fill(page, OTHER_PHONE);
  await button(page, "ورود").click();
  await account();
  await expect(page).toHaveURL(/\/neobank$/);
  await rest(page);
  await expect(first).toHaveCount(0);
  await arrive();
  await expect(page.getByText("1001-100002-1")).toBeVisible();
  await expect(first).toHaveCount(0);

  // Many browsers keep whole pages for "back", and show them again when another page has ended their session.
  await page.evaluate(() => {
    sessionStorage.clear();
    dispatchEvent(new PageTransitionEvent("pageshow", { persisted: true }));
  });
  await expect(page).toHaveURL(/\/auth\/login$/);
});

test("who signs in after another customer finds no page of that one behind home", async ({ page, bank }) => {
  const isHome = async () => {
    await expect(page).toHaveURL(/\/home$/);
    await expect(page).toHaveTitle(/^خانه/);
  };
  const signInAnew = async (phone: string) => {
    await expect(page).toHaveURL(/\/auth\/login$/);
    await fill(page, phone);
    await button(page, "ورود").click();
    await isHome();
  };
  await signIn(page, "/archive");
  await button(page, /^برداشت/)
    .first()
    .click();
  await expect(page).toHaveURL(/\/archive\/./);
  bank.bank.endSessions();
  // Makes the page call the bank with the ended session, which leads to the login with the
  // receipt's address still in play.
  await page.reload();
  await signInAnew(OTHER_PHONE);
  await page.goBack();
  await isHome();

  // What lies behind an address that was typed stays in the browser.
  await page.goto("/archive");
  await expect(page).toHaveTitle(/^تاریخچه/);
  // Opened while the second customer is signed in, so the archive that lies one step back is that
  // customer's.
  await page.goto("/auth/login");
  await signInAnew(PHONE);
  await page.goBack();
  await isHome();
});

/**
 * Doesn't wait for an outcome, since the answer may be held back; the callers check where the page
 * arrives.
 */
const byPassword = async (page: Page, phone: string) => {
  await fill(page, phone);
  await button(page, "ورود").click();
};
const byCode = async (page: Page) => {
  await askForCode(page);
  await field(page, "کد").fill(CODE);
};

// Two mirrored cases. In the first the other customer's password sign-in is held while the first
// customer gets in by code, so 1001-100001-1 must stay. In the second the code is held and the
// other customer gets in by password, so 1001-100002-1 must stay.
for (const { slow, begin, change, end, deposit } of [
  {
    slow: "sign-in",
    begin: (page: Page) => byPassword(page, OTHER_PHONE),
    // Nothing to do: the page still shows the login, where `end` can choose the way by code.
    change: async () => {},
    end: byCode,
    deposit: "1001-100001-1",
  },
  {
    slow: "verify-code",
    begin: byCode,
    // The held code leaves the page on the code screen, so it has to return to the form and switch
    // to the password first.
    change: async (page: Page) => {
      await button(page, "تغییر شماره همراه").click();
      await page.getByRole("radio", { name: "ورود با رمز عبور" }).click();
    },
    end: (page: Page) => byPassword(page, OTHER_PHONE),
    deposit: "1001-100002-1",
  },
]) {
  test(`the answer of a slow ${slow} doesn't take over the session that came after it`, async ({ page, bank }) => {
    await page.goto("/");
    const arrive = await holdAnswer(page, `${IAM}/${slow}`);
    await begin(page);
    // The slow call must have reached the bank before the second sign-in starts, or the two
    // wouldn't overlap.
    await expect.poll(() => bank.desk.requests("POST", `${IAM}/${slow}`)).toHaveLength(1);
    await change(page);
    await end(page);
    await expect(page).toHaveURL(/\/home$/);
    await page.getByRole("tab", { name: "حساب" }).click();
    await expect(page.getByText(deposit)).toBeVisible();

    await arrive();
    await expect(page).toHaveURL(/\/neobank$/);
    // Refreshing and reloading make the page use its session again, so a session swapped by the
    // late answer would show the wrong deposit.
    await button(page, "به‌روزرسانی موجودی").click();
    await page.reload();
    await expect(page.getByText(deposit)).toBeVisible();
  });
}
