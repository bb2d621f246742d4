import { button, expect, signIn, test, toast } from "./test";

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
