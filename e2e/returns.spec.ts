import { allAnswered, button, expect, placeOf, signIn, test } from "./test";

for (const [place, pressed, phone] of [
  ["/archive", /جایزه ماموریت‌ها/],
  ["/inbox", /^شعبهٔ ۱۴/, "09120000002"],
  ["/tiksayari/campaigns", /^مدرسه‌ای برای/],
  ["/wallet/ordinary", "برداشت"],
  ["/investment/gold", "خرید و فروش"],
  ["/investment/funds", "خرید و فروش"],
] satisfies [string, string | RegExp, string?][]) {
  test(`back on ${place} the customer is at once where they pressed, on a slow line too`, async ({ page, bank }) => {
    await signIn(page, place, phone);
    const row = button(page, pressed).first();
    await row.scrollIntoViewIfNeeded();
    await allAnswered(page);
    const top = await placeOf(row);
    await row.click();
    await expect(page).not.toHaveURL(new RegExp(`${place}$`));
    await allAnswered(page);

    const goOn = bank.desk.plan({ method: "GET", path: "", trouble: "slow", times: Infinity });
    await page.goBack();
    await expect(row).toBeFocused();
    expect(await placeOf(row)).toBe(top);
    goOn();
    await allAnswered(page);
    await expect(row).toBeFocused();
    expect(await placeOf(row)).toBe(top);
  });
}
