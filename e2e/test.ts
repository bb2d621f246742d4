import { test as base, expect, type Locator, type Page } from "@playwright/test";
import { DEMO_PASSWORD } from "../bank/customers";
import { isMeant } from "../bank/faults";
import { BankServer } from "../bank/server";
import { watchSheets } from "./axe";

/** The one-time code of every test. */
export const CODE = "123456";

/**
 * Other lines and machines show other faults: `JOURNEYS="late-bank slow-slide slow-processor" npx playwright test` makes
 * every answer of the bank 400 ms late, lets sheets slide for 1.5 s, slows the processor four times. Quick machines get
 * further before the page's timers end: so does any with `slow-clock`, by five times.
 */
const isSlow = (what: "late-bank" | "slow-slide" | "slow-processor" | "slow-clock") =>
  process.env.JOURNEYS?.includes(what) ?? false;

const banks = new WeakMap<Page, BankServer>();
function bankOf(page: Page): BankServer {
  const bank = banks.get(page);
  if (!bank) throw new Error("This page belongs to no test.");
  return bank;
}

/** Each worker has a bank of its own that serves the built app; each test starts on a new day. */
export const test = base.extend<{ bank: BankServer }, { server: { bank: BankServer; address: string } }>({
  server: [
    // eslint-disable-next-line no-empty-pattern -- the runner reads the fixture's needs from this pattern
    async ({}, provide) => {
      const bank = new BankServer({
        site: process.env.JOURNEYS?.includes("phone-sheets") ? ".cache/phone-sheets" : "dist",
        fixedCode: CODE,
        steadyPrices: true,
        delay: isSlow("late-bank") ? 400 : 0,
      });
      await provide({ bank, address: await bank.start() });
      await bank.stop();
    },
    { scope: "worker" },
  ],
  baseURL: async ({ server }, provide) => provide(server.address),
  bank: [
    async ({ server }, provide) => {
      server.bank.reset();
      await provide(server.bank);
    },
    { auto: true },
  ],
  page: async ({ page, bank }, provide) => {
    banks.set(page, bank);
    const forbidden: string[] = [];
    page.on("console", (message) => {
      if (message.text().includes("Content Security Policy")) forbidden.push(message.text());
    });
    const missing: string[] = [];
    page.on("response", (response) => {
      if (response.status() >= 400 && response.url().includes("/icons/")) missing.push(response.url());
    });
    const sheetBarriers = await watchSheets(page);
    await page.addInitScript(countAnswers);
    if (isSlow("slow-slide")) await page.addInitScript(slowSlides);
    if (isSlow("slow-processor")) {
      const devTools = await page.context().newCDPSession(page);
      await devTools.send("Emulation.setCPUThrottlingRate", { rate: 4 });
    }
    if (isSlow("slow-clock")) {
      await page.addInitScript(slowClock);
      const devTools = await page.context().newCDPSession(page);
      await devTools.send("Animation.enable");
      await devTools.send("Animation.setPlaybackRate", { playbackRate: 0.2 });
    }
    await provide(page);
    expect(forbidden, "The page's own policy forbids what it does").toEqual([]);
    expect(missing, "The bank has no picture of this name").toEqual([]);
    expect(await sheetBarriers()).toEqual([]);
  },
});

function slowSlides() {
  const { animate } = Element.prototype;
  Element.prototype.animate = function (frames, options) {
    return animate.call(this, frames, typeof options === "object" ? { ...options, duration: 1500 } : 1500);
  };
}

function slowClock() {
  const { setTimeout } = window;
  const { now } = Date;
  const start = now();
  Date.now = () => start + (now() - start) / 5;
  Object.assign(window, { setTimeout: (run: () => void, ms = 0) => setTimeout(run, ms * 5) });
}

declare global {
  interface Window {
    /** The addresses of all calls that have ended for the page. */
    taken: string[];
    /** How many calls are on their way. */
    underway: number;
    /** Of several impatient ones. */
    lastTap?: { isDue: boolean; done: () => void };
  }
}

function countAnswers() {
  window.taken = [];
  window.underway = 0;
  const { open, send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.open = function (...call: unknown[]) {
    this.addEventListener("loadend", () => window.taken.push(new URL(String(call[1]), location.href).href));
    Reflect.apply(open, this, call);
  };
  XMLHttpRequest.prototype.send = function (body) {
    window.underway++;
    this.addEventListener("loadend", () => window.underway--);
    send.call(this, body);
  };
}

export { expect };

export const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true });
/** One of several choices, of which one holds. */
export const choice = (page: Page, name: string | RegExp) => page.getByRole("radio", { name, exact: true });
export const field = (page: Page, label: string) => page.getByLabel(label, { exact: true });
export const toast = (page: Page) => page.getByRole("alert").or(page.getByRole("status"));

/** Types the one-time code, once its boxes are there. */
export const enterCode = (page: Page) => page.locator("[autocomplete=one-time-code]").pressSequentially(CODE);

/** Lets the time pass until another code can be had, by the page's clock, and has it sent. */
export async function askForAnotherCode(page: Page) {
  await expect(page.getByText("ارسال مجدد کد تا")).toBeVisible();
  await page.clock.fastForward(120_000);
  await button(page, "ارسال مجدد کد").click();
  await expect(toast(page)).toHaveText("کد تایید دوباره ارسال شد.");
}

/**
 * Taps as an impatient finger does: twice before the page can draw anything, and once more on the same spot 300 ms after
 * something else has slid in there; if nothing does, 300 ms after the page has done what it was pressed for.
 */
export async function doubleTap(page: Page, target: string | Locator) {
  const pressed = typeof target === "string" ? button(page, target) : target;
  const width = await pressed.evaluate(awaitLastTap);
  // Not in the middle, where the two answers to a question leave a gap.
  await pressed.click({ position: { x: width * 0.3, y: 10 } });
  const isHere = await page.waitForFunction(() => (window.lastTap ? window.lastTap.isDue && "here" : "another site"));
  if ((await isHere.jsonValue()) !== "here") return;
  await page.mouse.down();
  await page.mouse.up();
  await page.evaluate(() => window.lastTap?.done());
}

function awaitLastTap(pressed: HTMLElement | SVGElement) {
  const { setTimeout, clearTimeout } = window;
  const lastTap = { isDue: false, isDone: false, done: () => {} };
  window.lastTap = lastTap;

  // A busy machine may tap late. The page's longer timers wait for that: by one of them it takes presses again.
  const held = new Map<number, () => void>();
  const hold = (run: () => void, ms = 0) => {
    const id: number = setTimeout(() => (ms < 500 || lastTap.isDone ? run() : held.set(id, run)), ms);
    return id;
  };
  const forget = (id: number) => {
    held.delete(id);
    clearTimeout(id);
  };
  lastTap.done = () => {
    lastTap.isDone = true;
    Object.assign(window, { setTimeout, clearTimeout });
    held.forEach((run) => run());
  };

  const follow = ({ clientX, clientY }: MouseEvent) => {
    Object.assign(window, { setTimeout: hold, clearTimeout: forget });
    (pressed as HTMLElement).click();
    const tapped = performance.now();
    let since = tapped;
    let isNew = false;
    const look = () => {
      const now = performance.now();
      const wasNew = isNew;
      isNew ||= !pressed.contains(document.elementFromPoint(clientX, clientY));
      // Some journeys keep the answer back.
      if ((isNew && !wasNew) || (!isNew && window.underway > 0 && now < tapped + 3000)) since = now;
      lastTap.isDue = now > since + 300;
      if (!lastTap.isDue) requestAnimationFrame(look);
    };
    look();
  };
  pressed.addEventListener("click", follow as EventListener, { once: true });
  return pressed.getBoundingClientRect().width;
}

/** The next call to this path does its work at the bank, but its answer never arrives. */
export const loseAnswer = async (page: Page, path: string) => void bankOf(page).desk.plan({ path, trouble: "lost" });

/**
 * Keeps the next answer of this path back; what it gives lets the answer arrive, and the page act on it. The bank does
 * its work at once, or only then when it `isSlow`.
 */
export async function holdAnswer(
  page: Page,
  path: string,
  { isSlow = false, method = undefined as string | undefined } = {},
) {
  const release = bankOf(page).desk.plan({ method, path, trouble: isSlow ? "slow" : "late" });
  return async () => {
    const arrival = page.waitForResponse((response) => isMeant(path, new URL(response.url())));
    await page.evaluate(() => (window.taken.length = 0));
    release();
    const address = (await arrival).url();
    await page.waitForFunction((url) => window.taken.includes(url), address);
    await rest(page);
  };
}

/** The page has done all that it does by itself. */
export const rest = (page: Page) =>
  page.evaluate(async () => {
    for (let round = 0; round < 3; round++) {
      // After a press without any effect Chromium draws nothing more, and calls no page idle before it has drawn.
      requestAnimationFrame(() => {});
      await new Promise((resolve) => requestIdleCallback(resolve));
    }
  });

/** Every call has been answered, and the page has nothing more to ask: what hasn't happened by now won't. */
export async function allAnswered(page: Page) {
  do {
    await page.waitForFunction(() => window.underway === 0);
    await rest(page);
  } while (await page.evaluate(() => window.underway > 0));
}

export const placeOf = async (element: Locator) => Math.round((await element.boundingBox())?.y ?? NaN);

/** Where it is once it has stood there for ten frames. */
export async function restingPlace(element: Locator) {
  let place = NaN;
  await expect(async () => {
    place = await placeOf(element);
    await element.evaluate(async () => {
      for (let frame = 0; frame < 10; frame++) await new Promise(requestAnimationFrame);
    });
    expect(await placeOf(element)).toBe(place);
  }).toPass();
  return place;
}

/** Signs in at the page that asks for it. */
export async function enterHere(page: Page, phone: string) {
  await field(page, "شماره همراه/ کد ملی").fill(phone);
  await field(page, "رمز عبور").fill(DEMO_PASSWORD);
  await button(page, "ورود").click();
}

/** Signs in; `arrivesAt` says where, for customers whose account isn't open yet. */
export async function enter(page: Page, phone: string, arrivesAt: RegExp) {
  await page.goto("/");
  await enterHere(page, phone);
  await expect(page).toHaveURL(arrivesAt);
}

/**
 * Opens a page for a customer who signs in on the way: loading another one first would cost more time than all else.
 * Home has its balance when this returns, so that a planned answer goes to the call it is meant for.
 */
export async function signIn(page: Page, address = "/", phone = "09120000001") {
  await page.goto(address);
  await enterHere(page, phone);
  await expect(page).not.toHaveURL(/\/auth\//);
  if (address !== "/") return;
  await expect(button(page, "انتقال هوشمند")).toBeVisible();
  await page.waitForFunction(() => window.taken.some((url) => url.includes("/banking/wallet/")));
}

/** Opens a page; the first one of a journey is where the first customer signs in. */
export const open = (page: Page, address: string) =>
  page.url() === "about:blank" ? signIn(page, address) : page.goto(address);

/** Pays at the checkout, and is done when the receipt is there. */
export async function payFromAccount(page: Page) {
  await page.getByRole("radio", { name: /^حساب تیکسابانک/ }).click();
  await button(page, "پرداخت").click();
  await expect(page).toHaveURL(/\/archive\/[^/?]+$/);
}
