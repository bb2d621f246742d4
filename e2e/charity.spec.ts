import type { Page } from "@playwright/test";
import { button, doubleTap, expect, holdAnswer, payFromAccount, signIn, test, toast, choice } from "./test";

const CAMPAIGNS = "/gw/v1/tiksayari/campaigns";
const amount = (page: Page) => page.getByPlaceholder("مبلغ مورد نظر خود را وارد کنید");

test("a gift to a campaign is paid at the checkout and counts there @sheets", async ({ page, bank }) => {
  await signIn(page, "/tiksayari");
  await button(page, /^مدرسه‌ای برای روستای چشمه‌سار/).click();
  await expect(page.getByText("۳٬۸۱۲ تعداد مشارکت‌ها")).toBeVisible();
  await button(page, "مشارکت در پویش").click();
  await button(page, "ادامه").click();
  await expect(page.getByText("حداقل مبلغ باید بیشتر از ۱۰٬۰۰۰ ریال باشد.")).toBeVisible();
  await amount(page).fill("1000000001");
  await expect(page.getByText("حداکثر مبلغ ۱٬۰۰۰٬۰۰۰٬۰۰۰ ریال است.")).toBeVisible();
  await choice(page, "۱٬۰۰۰٬۰۰۰ ریال").click();
  await expect(amount(page)).toHaveValue("۱٬۰۰۰٬۰۰۰");

  // Whoever has closed the sheet meanwhile isn't taken to the checkout, also when it is open again.
  const arrive = await holdAnswer(page, "/campaign-1/donations/initiate");
  await button(page, "ادامه").click();
  await button(page, "بستن").click();
  await button(page, "مشارکت در پویش").click();
  await expect(amount(page)).toBeVisible();
  await arrive();
  await expect(amount(page)).toHaveValue("۱٬۰۰۰٬۰۰۰");

  await expect(button(page, "ادامه")).toBeEnabled();
  await doubleTap(page, "ادامه");
  await expect(page).toHaveURL(/\/payment\//);
  expect(bank.desk.requests("POST", `${CAMPAIGNS}/campaign-1/donations/initiate`)).toHaveLength(2);
  await payFromAccount(page);

  await page.goto("/tiksayari/campaign/campaign-1");
  await expect(page.getByText("۳٬۸۱۳ تعداد مشارکت‌ها")).toBeVisible();
  await expect(page.getByText("پنج میلیارد و دویست و چهل و یک میلیون ریال جمع‌آوری شده")).toBeVisible();

  // An ended one takes no more.
  await page.goto("/tiksayari/campaign/campaign-9");
  await expect(button(page, "متوجه شدم")).toBeVisible();
  await expect(button(page, "مشارکت در پویش")).toBeHidden();
});

test("a charity takes gifts of its own; a refusal leaves the amount, and only a button starts a payment", async ({
  page,
  bank,
}) => {
  const path = "/gw/v1/tiksayari/charities/charity-1/donations/initiate";
  await signIn(page, "/tiksayari/charities");
  await button(page, "بنیاد مهر باران").click();
  await choice(page, "۲۰۰٬۰۰۰ ریال").click();
  expect(bank.desk.requests("POST", path)).toHaveLength(0);

  bank.desk.plan({ path, status: 409, body: { detail: "این خیریه امروز کمک نمی‌گیرد." } });
  await button(page, "ادامه").click();
  await expect(toast(page)).toHaveText("این خیریه امروز کمک نمی‌گیرد.");
  await expect(amount(page)).toHaveValue("۲۰۰٬۰۰۰");

  // Whoever has gone on to something else isn't taken to the checkout.
  const arrive = await holdAnswer(page, path);
  await button(page, "ادامه").click();
  await button(page, /^نیمکت نو/).click();
  await expect(button(page, "مشارکت در پویش")).toBeVisible();
  await arrive();
  await expect(page).toHaveURL(/\/campaign\/campaign-8$/);

  await page.goBack();
  await button(page, "ادامه").click();
  await expect(page).toHaveURL(/\/payment\//);
});

test("campaigns are narrowed to the charities of the address, once the choice is applied", async ({ page, bank }) => {
  const school = button(page, /^مدرسه‌ای برای/);
  const food = button(page, /^یک وعده غذای گرم/);
  const charity = (name: string) => page.getByRole("checkbox", { name });
  await signIn(page, "/tiksayari/charity/charity-1");
  await button(page, /^نمایش همه/).click();
  await expect(school).toHaveCount(1);
  await expect(food).toHaveCount(0);

  await button(page, "فیلترها").click();
  await expect(charity("بنیاد مهر باران")).toBeChecked();
  await charity("سفره مهربانی").click();
  await button(page, "انصراف").click();
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await button(page, "فیلترها").click();
  await expect(charity("سفره مهربانی")).not.toBeChecked();
  await charity("سفره مهربانی").click();
  await button(page, "اعمال فیلترها").click();
  await expect(food).toBeVisible();
  await expect(page).toHaveURL(/charityIds=charity-1%2Ccharity-3$/);

  await page.reload();
  await expect(food).toBeVisible();
  await choice(page, "پویش‌های پایان‌یافته").click();
  await expect(page.getByText("در حال حاضر پویش پایان‌یافته‌ای وجود ندارد.")).toBeVisible();
  const { query = "" } = bank.desk.requests("GET", CAMPAIGNS).at(-1) ?? {};
  expect([...new URLSearchParams(query)]).toEqual([
    ["state", "PAST"],
    ["limit", "20"],
    ["charityIds[]", "charity-1"],
    ["charityIds[]", "charity-3"],
  ]);
});

test("a list that failed to load doesn't pass for an empty one", async ({ page, bank }) => {
  const recover = bank.desk.plan({ path: CAMPAIGNS, status: 500, times: Infinity });
  await signIn(page, "/tiksayari");
  await expect(button(page, "بنیاد مهر باران")).toBeVisible();
  await expect(button(page, "تلاش دوباره")).toBeVisible();
  recover();
  await button(page, "تلاش دوباره").click();
  await expect(button(page, /^مدرسه‌ای برای/)).toBeVisible();
});

test("the campaigns stand where the customer left them", async ({ page }) => {
  await signIn(page, "/tiksayari");
  await button(page, "نمایش همه پویش‌های فعال").click();
  const first = button(page, /^مدرسه‌ای برای/);
  await expect(first).toBeInViewport();
  await first.hover();
  await page.mouse.wheel(0, 1200);
  const later = button(page, /^هر نفر، یک درخت/);
  await expect(later).toBeInViewport();
  await later.click();
  await expect(button(page, "مشارکت در پویش")).toBeVisible();
  await page.goBack();
  await expect(later).toBeInViewport();
});
