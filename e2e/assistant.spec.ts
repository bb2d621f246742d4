import type { Page } from "@playwright/test";
import { button, doubleTap, expect, field, holdAnswer, payFromAccount, signIn, test } from "./test";

const CHAT = "/gw/v1/assistant/chat";
/** Of a thousand messages. */
const LONG = `${CHAT}/long/message`;
const LONG_END = "اگر پول را تا یک ماه دیگر لازم دارید";

const messageField = (page: Page) => field(page, "متن پیام");

async function openAssistant(page: Page) {
  await signIn(page);
  await page.getByRole("tab", { name: "دستیار هوشمند" }).click();
  await expect(page.getByText("چطور می‌توانم کمکتان کنم؟")).toBeVisible();
}

async function ask(page: Page, text: string) {
  await messageField(page).fill(text);
  await button(page, "ارسال پیام").click();
}

/** Looks at every frame whether a message in view has moved by anything but scrolling; what it gives tells by how much. */
async function watchPlace(page: Page) {
  await page.evaluate(() => {
    const chat = Array.from(document.querySelectorAll("div")).find(
      (view) => getComputedStyle(view).flexDirection === "column-reverse",
    )!;
    const topOf = (row: Element) => row.getBoundingClientRect().top + chat.scrollTop;
    const inView = () =>
      Array.from(chat.firstElementChild!.children)
        .slice(1)
        .find((row) => row.getBoundingClientRect().top > 200)!;
    const moves: number[] = [];
    let row = inView();
    let top = topOf(row);
    const look = () => {
      moves.push(Math.abs(topOf(row) - top));
      row = inView();
      top = topOf(row);
      requestAnimationFrame(look);
    };
    look();
    Object.assign(window, { moves });
  });
  return () => page.evaluate(() => Math.max(...(window as unknown as { moves: number[] }).moves));
}

test("a starter asks once, and its answer leads to the payment of a bill", async ({ page, bank }) => {
  await openAssistant(page);
  await doubleTap(page, "پرداخت قبض برق");
  await expect(page).toHaveURL(/\/payment\//);
  await expect(page.getByText("مبلغ قابل پرداخت")).toBeVisible();
  // The chat waits behind it as it was.
  await page.goBack();
  await expect(page.getByText("آمادهٔ پرداخت است")).toBeVisible();
  const calls = bank.desk.seen.filter(({ path }) => path.startsWith(`${CHAT}/`) || path === CHAT);
  expect(calls.filter(({ method }) => method === "POST").map(({ body }) => body)).toEqual([
    {},
    { message: "می‌خواهم قبض برق خانه را پرداخت کنم.", role: "USER" },
  ]);
  expect(calls.filter(({ method, path }) => method === "GET" && path !== CHAT)).toEqual([]);

  await page.goForward();
  await payFromAccount(page);
  await page.goto("/ai");
  await ask(page, "قبض برق را پرداخت کن");
  await expect(page.getByText("قبض پرداخت‌نشده‌ای پیدا نکردم.")).toBeVisible();
});

test("an answer opens nothing once the customer has moved on", async ({ page }) => {
  await openAssistant(page);
  const answer = await holdAnswer(page, "/message");
  await ask(page, "قبض برق را پرداخت کن");
  await expect(page.getByText("در حال آماده‌سازی پاسخ")).toBeVisible();
  await page.getByRole("tab", { name: "خانه" }).click();
  await answer();
  await expect(page).toHaveURL(/\/home$/);
});

test("a chat of a thousand messages stands still while it loads, and shows what is new", async ({ page, bank }) => {
  // Pages of a hundred bring them all in a few steps.
  await page.route(`**${LONG}?*`, (route) =>
    route.continue({ url: route.request().url().replace("limit=20", "limit=100") }),
  );
  await signIn(page);
  await page.goto("/ai/long/text");
  const newest = page.getByText(LONG_END).last();
  await expect(newest).toBeInViewport();

  const furthestMove = await watchPlace(page);
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, -20_000);
    expect(bank.desk.requests("GET", LONG)).toHaveLength(11);
  }).toPass({ intervals: [300] });
  expect(await furthestMove()).toBeLessThan(1);
  // A screen reader is spared what was said long ago, but hears the answer.
  await expect(page.getByRole("log")).toHaveAttribute("aria-live", "off");
  await expect(newest).not.toBeInViewport();

  // From wherever they read, customers see what they send; while the answer is on its way they go on typing.
  const answer = await holdAnswer(page, "/long/message");
  await ask(page, "موجودی من چقدر است؟");
  await expect(page.getByText("موجودی من چقدر است؟")).toBeInViewport();
  await expect(page.getByRole("log")).toHaveAttribute("aria-live", "polite");
  await expect(messageField(page)).toBeFocused();
  await page.keyboard.type("و کیف پولم");
  await expect(messageField(page)).toHaveValue("و کیف پولم");

  // An answer doesn't tear them away from what they read, but says that it is there.
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, -500);
  await expect(button(page, "رفتن به آخرین پیام")).toBeVisible();
  const read = page.getByText("رمز دوم کارتم را فراموش کرده‌ام.").last();
  await expect(read).toBeInViewport();
  const place = await read.boundingBox();
  await answer();
  expect(await read.boundingBox()).toEqual(place);
  await button(page, "پیام تازه؛ رفتن به آخرین پیام").click();
  await expect(page.getByText("موجودی شما:")).toBeInViewport();
  await expect(messageField(page)).toHaveValue("و کیف پولم");
});

test("what fails costs the customer no word, and an old chat none of its messages", async ({ page, bank }) => {
  await openAssistant(page);
  const endFault = bank.desk.plan({ path: CHAT, method: "POST", status: 500 });
  await ask(page, "سلام");
  await expect(messageField(page)).toHaveValue("سلام");
  endFault();

  // It waits there too for whoever leaves before its chat has opened.
  const opened = await holdAnswer(page, CHAT);
  await button(page, "ارسال پیام").click();
  await page.getByRole("tab", { name: "خانه" }).click();
  await opened();
  await page.getByRole("tab", { name: "دستیار هوشمند" }).click();
  await expect(messageField(page)).toHaveValue("سلام");

  // The chat opens, but doesn't take its first message; what was typed since came along.
  await page.route("**/message", (route) => route.abort(), { times: 1 });
  const chat = await holdAnswer(page, CHAT);
  await button(page, "ارسال پیام").click();
  await messageField(page).fill("خوبی؟");
  await chat();
  await expect(page).toHaveURL(/\/text$/);
  await expect(messageField(page)).toHaveValue("سلام\nخوبی؟");
  await expect(page.getByText("گفتگو را شروع کنید")).toBeVisible();

  const recover = bank.desk.plan({ path: LONG, method: "GET", status: 500, times: 9 });
  await page.goto("/ai/long/text");
  await expect(page.getByText("دریافت پیام‌ها انجام نشد.")).toBeVisible();
  recover();
  await ask(page, "سلام");
  await expect(page.getByText("می‌توانم موجودی و آخرین تراکنش‌هایتان را بگویم", { exact: false })).toBeVisible();
  await expect(page.getByText(LONG_END).last()).toBeVisible();
});

test("a long press or a key offers to send a message again, but not into a closed chat @sheets", async ({ page }) => {
  await signIn(page, "/ai/long/text");
  await page.getByText("کارمزد کارت به کارت چقدر است؟").last().hover();
  await page.mouse.down();
  await expect(button(page, "ویرایش و ارسال دوباره")).toBeVisible();
  await page.mouse.up();
  await button(page, "ویرایش و ارسال دوباره").click();
  await expect(messageField(page)).toHaveValue("کارمزد کارت به کارت چقدر است؟");
  await expect(messageField(page)).toBeFocused();

  await page.goto("/ai/closed/text");
  await expect(page.getByText("این گفتگو بسته شده است", { exact: false })).toBeVisible();
  await expect(messageField(page)).toHaveCount(0);
  await button(page, "سقف انتقال روزانه من چقدر است؟").press("Enter");
  await expect(button(page, "کپی متن")).toBeVisible();
  await expect(button(page, "ویرایش و ارسال دوباره")).toHaveCount(0);
});
