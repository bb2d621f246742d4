/*
 * Walks the gallery's sheets page through browser steps, reloads, page changes and early taps, and
 * checks what is in view and where the history then leads. Every test starts with the index one
 * step behind the sheets page, so a single step back that reaches the index shows that no sheet
 * has left an entry of its own. Timing tests also take over the page's clock and move it by hand.
 */
import type { Page } from "@playwright/test";
import { button, expect, restingPlace, test, toast } from "./test";

const press = (page: Page, name: string) => button(page, name).click();
/**
 * Roles skip what is hidden from assistive technology, so `toBeHidden` also passes once the
 * heading is gone from the document.
 */
const sheet = (page: Page, title: string) => page.getByRole("heading", { name: title });
/** Pages below the top one stay in the document, so only what is in view counts. */
const atIndex = (page: Page) => expect(page).toHaveURL(/\/gallery$/);

test.beforeEach(async ({ page }) => {
  await page.goto("/gallery");
  await page.getByRole("link", { name: "sheets", exact: true }).click();
  await expect(page).toHaveURL(/\/gallery\/sheets$/);
});

test("back closes an open sheet and leaves the page only after that", async ({ page }) => {
  await press(page, "فهرست");
  await expect(sheet(page, "عملیات بیشتر")).toBeInViewport();
  await page.goBack();
  await expect(sheet(page, "عملیات بیشتر")).toBeHidden();
  await expect(page).toHaveURL(/\/gallery\/sheets$/);
  await page.goBack();
  await atIndex(page);
});

test("back closes the upper of two sheets", async ({ page }) => {
  await press(page, "دو برگه");
  await press(page, "برگه بعدی");
  await expect(sheet(page, "برگه رویی")).toBeInViewport();
  await page.goBack();
  await expect(sheet(page, "برگه رویی")).toBeHidden();
  await expect(sheet(page, "برگه زیرین")).toBeVisible();
  // One step is expected to reach the index although the lower sheet was still open: unlike the
  // sheet of the first test, it takes no step for itself.
  await page.goBack();
  await atIndex(page);
  await expect(sheet(page, "برگه زیرین")).toBeHidden();
});

test("a sheet that slides away takes neither presses nor the focus, but can be opened again", async ({ page }) => {
  await press(page, "فهرست");
  // Its way out takes for ever.
  await page.evaluate(() => (Animation.prototype.reverse = () => {}));
  // The first round closes a sheet that came in normally, the second one that was opened again
  // over its unfinished way out.
  for (let times = 0; times < 2; times++) {
    await press(page, "بستن");
    await expect(button(page, "فهرست")).toBeFocused();
    await expect(page.getByRole("dialog")).toHaveCount(0);
    // A click waits until the button itself would receive it, so a leaving sheet that still
    // covered the button would stop the test here.
    await press(page, "فهرست");
    await expect(sheet(page, "عملیات بیشتر")).toBeInViewport();
  }
  await press(page, "بستن");
  await press(page, "فرم");
  await expect(sheet(page, "نام حساب")).toBeInViewport();
});

test("a sheet closed by its button leaves nothing in the history", async ({ page }) => {
  await press(page, "فهرست");
  await press(page, "بستن");
  await expect(sheet(page, "عملیات بیشتر")).toBeHidden();
  await page.goBack();
  await atIndex(page);
});

test("a sheet that was open at a reload leaves nothing in the history", async ({ page }) => {
  await press(page, "فهرست");
  await expect(sheet(page, "عملیات بیشتر")).toBeInViewport();
  await page.reload();
  // The page has to be running again before the step back, or it couldn't deal with what the open
  // sheet left in the history.
  await expect(button(page, "فهرست")).toBeVisible();
  await page.goBack();
  await atIndex(page);
});

test("closing a sheet and going to a page at once keeps the page", async ({ page }) => {
  await press(page, "فهرست");
  await press(page, "رفتن به دکمه‌ها");
  await expect(page).toHaveURL(/\/gallery\/buttons$/);
  await expect(sheet(page, "عملیات بیشتر")).toBeHidden();
  // Checked again once the sheet is gone: a step back that came late from its closing would undo
  // the move to this page.
  await expect(page).toHaveURL(/\/gallery\/buttons$/);
  await page.goBack();
  await expect(page).toHaveURL(/\/gallery\/sheets$/);
  await page.goBack();
  await atIndex(page);
});

test("closing a sheet and replacing the page at once leaves one page to go back to", async ({ page }) => {
  await press(page, "فهرست");
  await press(page, "جایگزینی با متن");
  await expect(page).toHaveURL(/\/gallery\/text$/);
  // The text page took the place of the sheets page, so one step leads straight to the index.
  await page.goBack();
  await atIndex(page);
});

test("closing a sheet and going back at once goes back one page", async ({ page }) => {
  await press(page, "فهرست");
  await press(page, "برگشت");
  await atIndex(page);
  await expect(sheet(page, "عملیات بیشتر")).toBeHidden();
});

test("a query that changes under an open sheet outlives the sheet", async ({ page }) => {
  await press(page, "فهرست");
  await press(page, "تغییر نشانی");
  await expect(page).toHaveURL(/tab=second$/);
  await page.goBack();
  await expect(sheet(page, "عملیات بیشتر")).toBeHidden();
  await expect(page).toHaveURL(/\/gallery\/sheets\?tab=second$/);
});

test("a confirm over a sheet is answered alone", async ({ page }) => {
  await press(page, "دو برگه");
  await press(page, "پرسش");
  await expect(sheet(page, "تایید روی برگه")).toBeInViewport();
  await page.goBack();
  await expect(sheet(page, "تایید روی برگه")).toBeHidden();
  await expect(sheet(page, "برگه زیرین")).toBeVisible();
});

test("the second of two questions in a row waits for its own answer @sheets", async ({ page }) => {
  const answer = page.getByTestId("answer");
  await press(page, "دو پرسش پیاپی");
  await press(page, "تایید");
  await expect(sheet(page, "پرسش دوم")).toBeInViewport();
  // Waits until the second question stands still, so that one which only passes through and closes
  // again is noticed by the next check.
  await restingPlace(sheet(page, "پرسش دوم"));
  await expect(sheet(page, "پرسش دوم")).toBeInViewport();
  await expect(answer).toBeEmpty();
  await press(page, "انصراف");
  await expect(answer).toHaveText("false cancel");
});

test("where the last press was, a finger that comes down too soon presses nothing, however late it lifts", async ({
  page,
}) => {
  const second = sheet(page, "پرسش دوم");
  await page.clock.install();
  await press(page, "دو پرسش پیاپی");
  // The page waits for ever to take presses there again; elsewhere it takes them at once.
  await page.clock.pauseAt(Date.now() + 60_000);
  await press(page, "تایید");
  await expect(second).toBeInViewport();
  await press(page, "انصراف");
  await expect(page.getByTestId("answer")).toHaveText("false cancel");
  await page.clock.resume();

  await press(page, "دو پرسش پیاپی");
  // A paused clock can only be set forward, and the first half has already passed its own mark of
  // one minute.
  await page.clock.pauseAt(Date.now() + 120_000);
  await press(page, "تایید");
  await expect(second).toBeInViewport();
  await page.mouse.down();
  // The five seconds pass while the finger is down, so the wait ends before it lifts; the press
  // must still count by when it began.
  await page.clock.runFor(5000);
  await page.mouse.up();
  await press(page, "تایید");
  await expect(page.getByTestId("answer")).toHaveText("true confirm");
});

test("an error that comes again stays a second longer", async ({ page }) => {
  await page.clock.install();
  await press(page, "دو برگه");
  // Five seconds the first time, so seven the third.
  for (let times = 1; times <= 3; times++) {
    await press(page, "پیام");
    await expect(toast(page)).toHaveText("خطا روی برگه");
  }
  // 5.5 seconds outlast the first stay of five but not the third of seven; the next 2.5 make
  // eight, which is past both.
  await page.clock.runFor(5500);
  await expect(toast(page)).toBeVisible();
  await page.clock.runFor(2500);
  await expect(toast(page)).toBeHidden();
});

test("a new sheet takes an old error away", async ({ page }) => {
  await press(page, "دو برگه");
  await press(page, "پیام");
  await press(page, "برگه بعدی");
  // Three seconds are less than the five an error stays by itself, so only the new sheet can have
  // removed it.
  await expect(toast(page)).toBeHidden({ timeout: 3000 });
});
