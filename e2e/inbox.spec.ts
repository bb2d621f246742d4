/*
 * Reads long dialogs of the inbox, and speaks to the assistant and searches its old chats, all
 * through the browser. Messages carry a number in their text, so the helpers can find one, measure
 * its place and scroll until it has been seen. Failures and held answers are set up before the
 * press that causes the request, since they can't catch one that has already gone out.
 */
import type { Page } from "@playwright/test";
import { button, expect, field, holdAnswer, signIn, test, toast } from "./test";

/**
 * The number is written in Persian digits and closed in by the start of the text and the colon, so
 * 3 doesn't match 31.
 */
const message = (page: Page, number: number) =>
  page.getByText(new RegExp(`^پیام ${number.toLocaleString("fa-IR")}:`)).last();
const topOf = async (page: Page, number: number) => (await message(page, number).boundingBox())?.y;

async function openInbox(page: Page) {
  await signIn(page);
  await button(page, "پیام‌ها، پیام خوانده‌نشده دارید").click();
}

/** Scrolls on until the last of these messages is in sight, and wants to have seen each of them on the way. */
async function readThrough(page: Page, numbers: number[]) {
  // The first and last number give the direction: 31 to 75 scrolls down by 250 at a time, 3 to 1
  // scrolls up. A single number scrolls up.
  const step = (numbers[0] ?? 0) < (numbers.at(-1) ?? 0) ? 250 : -250;
  // The wheel turns whatever lies under the mouse, so the mouse has to rest on the messages first.
  await page.mouse.move(200, 450);
  for (const number of numbers) {
    // Each miss scrolls one step and throws, which makes `toPass` try again. The direction never
    // changes, so a message that was skipped on the way stays out of sight and fails the test.
    await expect(async () => {
      if (await message(page, number).isVisible()) {
        // A message can go away between the two calls; -1 then counts as out of sight.
        const top = (await topOf(page, number)) ?? -1;
        // `isVisible` is also true for what is scrolled off the screen, so the distance from the
        // top has to lie between 56 and 800 as well.
        if (top > 56 && top < 800) return;
      }
      await page.mouse.wheel(0, step);
      throw new Error(`Message ${number} is out of sight.`);
    }).toPass({ intervals: [50] });
  }
}

test("45 unread messages are read in order, down to the newest and up to the oldest", async ({ page }) => {
  await openInbox(page);
  await expect(page.getByLabel("۴۵ پیام خوانده‌نشده")).toBeVisible();
  await expect(page.getByText("+99")).toBeVisible();

  // Older messages are held back before the dialog opens. The place of message 31 can then be
  // measured without them, and again after `older()` has let them in.
  const older = await holdAnswer(page, "/news/messages?sortOrder=DESC");
  await page.getByText("اطلاعیه‌های تیکسابانک").click();
  await expect(message(page, 31)).toBeInViewport();
  const top = await topOf(page, 31);
  await older();
  // What comes in above moves nothing.
  expect(await topOf(page, 31)).toBeCloseTo(top ?? 0, 0);
  await expect(message(page, 30)).not.toBeInViewport();

  // Counts in either direction with both ends included: `from(31, 75)` gives 45 numbers going up,
  // `from(75, 1)` gives 75 going down.
  const from = (first: number, last: number) =>
    Array.from({ length: Math.abs(last - first) + 1 }, (_, at) => first + at * Math.sign(last - first));
  await readThrough(page, from(31, 75));
  await readThrough(page, from(75, 1));

  await button(page, "بازگشت").click();
  // This wait comes first because a label also counts as hidden while the list isn't there yet.
  await expect(page.getByLabel("۱۵۰ پیام خوانده‌نشده")).toBeVisible();
  await expect(page.getByLabel("۴۵ پیام خوانده‌نشده")).toBeHidden();
});

test("few unread messages stand first with the older ones above; a dialog that was read opens at its end", async ({
  page,
  bank,
}) => {
  const path = "/gw/v1/notifications/dialogs";
  // Two failures are planted, yet one press of the retry button has to be enough.
  bank.desk.plan({ path, status: 500, times: 2 });
  await openInbox(page);
  await button(page, "تلاش دوباره").click();
  await page.getByText("پشتیبانی").click();
  await expect(message(page, 3)).toBeInViewport();
  await readThrough(page, [3, 2, 1]);

  await button(page, "بازگشت").click();
  bank.desk.plan({ path: `${path}/club/messages`, status: 500, times: 2 });
  await page.getByText("باشگاه مشتریان").last().click();
  await button(page, "تلاش دوباره").click();
  await expect(message(page, 60)).toBeInViewport();
});

test("a spoken question becomes text under what was typed, also at the second try", async ({ page, bank }) => {
  await signIn(page, "/ai");
  await field(page, "متن پیام").fill("سلام");
  bank.desk.plan({ path: "/gw/v1/assistant/audio/transcribe", status: 500 });
  await button(page, "تبدیل گفتار به متن").press("Enter");
  // Waits for a full second on the counter, so that something has been recorded before Enter stops
  // it.
  await expect(page.getByLabel("زمان ضبط ۰۰:۰۱")).toBeVisible();
  await expect(field(page, "متن پیام")).toBeDisabled();
  await expect(button(page, "توقف ضبط و تبدیل به متن")).toBeFocused();
  await page.keyboard.press("Enter");
  await expect(toast(page)).toHaveText("تبدیل صدا به متن انجام نشد. دوباره تلاش کنید.");
  // No new recording is started in between; the second try works with what was spoken before, as
  // the one planted failure is used up.
  await button(page, "تلاش دوباره برای تبدیل صدا").press("Enter");
  await expect(field(page, "متن پیام")).toHaveValue("سلام\nموجودی من چقدر است؟");
  await expect(field(page, "متن پیام")).toBeFocused();
  await expect(button(page, "تلاش دوباره برای تبدیل صدا")).toBeHidden();

  // Whoever looks at earlier chats meanwhile has recorded nothing.
  await button(page, "تبدیل گفتار به متن").click();
  await expect(page.getByLabel(/زمان ضبط/)).toBeVisible();
  await button(page, "تاریخچهٔ گفتگوها").click();
  await expect(page.getByLabel(/زمان ضبط/)).toBeHidden();
  await button(page, "بستن").click();

  await button(page, "ارسال پیام").click();
  await expect(page).toHaveURL(/\/ai\/.+\/text$/);
  await expect(page.getByText("موجودی من چقدر است؟").last()).toBeVisible();
});

test("an old chat is found by a word of its title, though it stands pages away", async ({ page, bank }) => {
  await signIn(page, "/ai");
  bank.desk.plan({ path: "/gw/v1/assistant/chat", status: 500, times: 2 });
  await button(page, "تاریخچهٔ گفتگوها").click();
  await expect(page.getByText("دریافت گفتگوها انجام نشد.")).toBeVisible();
  await button(page, "تلاش دوباره").click();
  await expect(page.getByText("امروز", { exact: true })).toBeVisible();

  // A search without a hit shows that the field really filters, before the search that should find
  // something.
  await field(page, "جستجوی گفتگوها").fill("چیزی که نیست");
  await expect(page.getByText("گفتگویی با این عنوان پیدا نشد.")).toBeVisible();
  await field(page, "جستجوی گفتگوها").fill("قبض تلفن 39");
  await page.getByRole("button", { name: /^ادامهٔ گفتگو/ }).click();
  await expect(page).toHaveURL(/\/ai\/.+\/text$/);
  await button(page, "تاریخچهٔ گفتگوها").click();
  await field(page, "جستجوی گفتگوها").fill("39");
  // The chat opened from the search is marked as the open one, also when the list is searched
  // again.
  await expect(page.getByText("گفتگوی باز")).toBeVisible();
});
