import { button, expect, field, holdAnswer, placeOf, restingPlace, signIn, test, toast } from "./test";

const PAGE_OF_MERCHANT = "/gw/v1/merchant/context-token";

test("a service that the server sends introduces itself once, and opens the page issued for this user", async ({
  page,
  bank,
}) => {
  await signIn(page);
  const tile = button(page, "پیش‌بینی");
  await tile.click();
  bank.desk.plan({ path: PAGE_OF_MERCHANT, status: 400 });
  await button(page, "شروع").click();
  await expect(toast(page)).toBeVisible();

  for (const opener of [button(page, "شروع"), tile]) {
    const opened = page.waitForEvent("popup");
    await opener.click();
    const merchant = await opened;
    await expect(merchant).toHaveURL(/\/merchant\/prediction$/);
    // A stranger's page must not reach back into the bank's.
    expect(await merchant.evaluate(() => window.opener)).toBeNull();
    await merchant.close();
    await expect(page.getByRole("dialog")).toHaveCount(0);
  }
  expect(bank.desk.requests("POST", PAGE_OF_MERCHANT)).toHaveLength(3);
});

test("a service is found by half its name, and the way back leads to all of them", async ({ page }) => {
  // A page without a word still has its way home, and no splash picture over it.
  await signIn(page, "/layout/unknown");
  await expect(page.locator("#splash")).toHaveCount(0);
  await button(page, "بازگشت").click();
  await page.getByRole("link", { name: "نمایش همه" }).first().click();
  await button(page, "جستجو").click();
  const search = page.getByRole("dialog");
  await search.getByRole("textbox").fill("قبض آ");
  await expect(search.getByRole("button", { name: /^قبض/ })).toHaveCount(1);
  await search.getByRole("button", { name: /^قبض آب/ }).click();
  await expect(page).toHaveURL(/\/bill\/water$/);
  await expect(search).toHaveCount(0);

  await page.goBack();
  await expect(page).toHaveURL(/\/services$/);
  await button(page, "جستجو").click();
  await expect(search.getByRole("textbox")).toHaveValue("");
});

test("signing out by the menu leaves nothing of the customer on the device", async ({ page, bank }) => {
  await signIn(page);
  await button(page, "منو").click();
  await expect(page.getByText("سارا رضایی")).toBeVisible();
  await button(page, "خروج از حساب کاربری").click();
  await expect(page).toHaveURL(/\/auth\/login$/);
  // Who was here last decides whether a fingerprint of theirs still counts, and who has signed out is so in a closed tab,
  // too, that is opened again. The id alone tells nobody who that is.
  const kept = await page.evaluate(() => ({ ...localStorage, ...sessionStorage }));
  expect(kept).toEqual({ last_login_user_id: "user-100001", "signed_out_user-100001": "1" });

  const asked = bank.desk.requests("GET", "/gw/v1/banking/iam/profile").length;
  await page.goBack();
  await expect(field(page, "رمز عبور")).toBeVisible();
  await expect(page.getByText("سارا رضایی")).toHaveCount(0);
  expect(bank.desk.requests("GET", "/gw/v1/banking/iam/profile")).toHaveLength(asked);

  await signIn(page, "/", "09120000002");
  await button(page, "منو").click();
  await expect(page.getByText("امیر کریمی")).toBeVisible();
});

test("whoever signs out needs no list of the server, and nothing takes the place of that row", async ({ page }) => {
  await signIn(page, "/menu");
  const signOut = button(page, "خروج از حساب کاربری");
  const config = await holdAnswer(page, "/gw/v1/config");
  await page.reload();
  const place = await restingPlace(signOut);
  await config();
  await expect(button(page, "بایگانی")).toBeVisible();
  expect(await placeOf(signOut)).toBe(place);
  await signOut.click();
  await expect(page).toHaveURL(/\/auth\/login$/);
});

test("a service that answers late opens nothing for a customer who has turned away", async ({ page }) => {
  await signIn(page);
  const services = [
    { name: "ورساک", path: "/gw/v1/invest/funds/register" },
    { name: "پیش‌بینی", path: PAGE_OF_MERCHANT },
  ];
  for (const { name, path } of services) {
    const arrive = await holdAnswer(page, path);
    await button(page, name).click();
    await button(page, "شروع").click();
    await button(page, "بستن").click();
    await arrive();
    await expect(page).toHaveURL(/\/home$/);
  }
  // Known by now, they start without their sheet.
  for (const { name, path } of services) {
    const arrive = await holdAnswer(page, path);
    await button(page, name).click();
    await page.getByRole("tab", { name: "حساب" }).click();
    await arrive();
    await expect(page).toHaveURL(/\/neobank$/);
    await page.getByRole("tab", { name: "خانه" }).click();
  }
  expect(page.context().pages()).toHaveLength(1);
});
