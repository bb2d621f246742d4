/*
 * Watches a live score change by itself, walks through the tables and lists of the leagues, and
 * tells a failed load from an empty one. The bank reckons its matches from `startedAt`, so a test
 * makes play go on by moving that time back, while the page keeps a clock of its own. What the
 * page should show is in part worked out from the bank's own leagues.
 */
import type { Page } from "@playwright/test";
import { formatJalaaliDate } from "@/screens/league/match-text";
import { allAnswered, button, expect, signIn, test, choice } from "./test";

const LIVE_SCORE = "/gw/v1/fanclub/livescore";
const MINUTE_MS = 60_000;

const live = (page: Page) => page.getByText("زنده");
/** Of the match on top, "۲ بر ۱", whichever tab is in front. */
const score = (page: Page) => page.getByRole("img", { name: / بر /, includeHidden: true }).first();

test("a fan sees a goal fall without a reload, and the whistle at the end", async ({ page, bank }) => {
  // The clock has to be in place before the first page loads, so that the page's timers run on it
  // and `runFor` can pass a whole minute at once.
  await page.clock.install();
  await signIn(page);
  await page.getByRole("tab", { name: "هواداری" }).click();
  await button(page, "نتایج بازی‌ها").click();
  await expect(page).toHaveURL(/\/standings\?tab=PAST_RESULTS$/);
  await expect(live(page)).toBeVisible();
  await expect(score(page)).toHaveAttribute("aria-label", "۰ بر ۰");

  // The scores go on while the table is in front.
  await choice(page, "جدول").click();
  await expect(live(page)).toBeHidden();
  // Nothing tells the page of this; it has to ask again by itself. Two minutes bring one goal, and
  // either side may have shot it.
  bank.bank.leagues.startedAt -= 2 * MINUTE_MS;
  await expect(score(page)).toHaveAttribute("aria-label", /^(۰ بر ۱|۱ بر ۰)$/, { timeout: 15_000 });
  await choice(page, "نتایج").click();

  // Together with the two minutes above, the match is now ten minutes further on. It is over by
  // then, and each score allowed below adds up to five goals.
  bank.bank.leagues.startedAt -= 8 * MINUTE_MS;
  await expect(live(page)).toHaveCount(0, { timeout: 15_000 });
  await expect(score(page)).toHaveAttribute("aria-label", /^(۰ بر ۵|۱ بر ۴|۲ بر ۳|۳ بر ۲|۴ بر ۱|۵ بر ۰)$/);
  const polls = () => bank.desk.requests("GET", `${LIVE_SCORE}/match/live-score`).length;
  // Counted after the final score is shown. A minute on the page's clock must then add no further
  // poll.
  const before = polls();
  await page.clock.runFor(MINUTE_MS);
  await allAnswered(page);
  expect(polls()).toBe(before);
});

test("tables, results and coming matches of each league, and of none", async ({ page, bank }) => {
  await signIn(page, "/standings");
  await expect(page.getByRole("row").filter({ hasText: "کوروانتیس" })).toBeVisible();
  await choice(page, "نتایج").click();
  await expect(live(page)).toBeVisible();
  const { leagues } = bank.bank;
  const games = leagues.all.flatMap((league) => league.groups.flatMap((group) => leagues.games(league, group)));
  // The earliest kick-off of all the leagues gives the day at the far end of the results; its
  // first ten characters are searched for on the page.
  const firstDay = formatJalaaliDate(new Date(Math.min(...games.map(({ kickOff }) => kickOff)))).slice(0, 10);
  await live(page).hover();
  // The short inner timeout keeps each try brief, so the wheel soon turns again while more results
  // come in.
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(page.getByText(firstDay).last()).toBeInViewport({ timeout: 500 });
  }).toPass();

  await page.getByRole("combobox", { name: "لیگ" }).click();
  await page.getByRole("option", { name: "جام مهتاب" }).click();
  await expect(live(page)).toHaveCount(0);
  await choice(page, "جدول").click();
  await expect(page.getByText("گروه ب")).toBeVisible();
  await choice(page, "هفته بعد").click();
  await expect(page.getByText("موردی یافت نشد").last()).toBeVisible();

  // An empty list is a good answer, unlike the failures in the next test, so here the page may say
  // that nothing was found.
  bank.desk.plan({ path: `${LIVE_SCORE}/leagues`, body: { data: [] } });
  await page.goto("/standings?tab=NEXT_WEEK_SCHEDULE");
  await expect(page.getByText("موردی یافت نشد").last()).toBeVisible();
});

test("what fails to load never reads as nothing there", async ({ page, bank }) => {
  const failures = ["leagues", "league/standings"].map((detail) => ({
    detail,
    end: bank.desk.plan({ path: `${LIVE_SCORE}/${detail}`, status: 500, body: { detail }, times: 99 }),
  }));
  await signIn(page, "/standings");
  // The order matters: once the leagues load, the failure of the table is still planted and has to
  // show with its own text.
  for (const { detail, end } of failures) {
    // Each failure has a button of its own.
    await expect(page.getByText(detail, { exact: true }).last()).toBeVisible();
    await expect(button(page, "تلاش دوباره")).toBeVisible();
    end();
    await button(page, "تلاش دوباره").click();
  }
  await expect(page.getByRole("row").filter({ hasText: "کوروانتیس" })).toBeVisible();
});
