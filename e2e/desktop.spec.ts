import type { Page } from "@playwright/test";
import { button, expect, placeOf, restingPlace, signIn, test } from "./test";

test.use({ viewport: { width: 1280, height: 800 }, hasTouch: false });

/** Turns the wheel beside the column. */
async function scrollBeside(page: Page, by: number) {
  await page.mouse.move(100, 600);
  await page.mouse.wheel(0, by);
}

test("the wheel scrolls beside the column what lies in it, and only that", async ({ page }) => {
  await signIn(page);
  const scrolls = async (text: string) => {
    const line = page.getByText(text, { exact: true }).last();
    const start = await restingPlace(line);
    await scrollBeside(page, 200);
    await expect.poll(() => placeOf(line)).toBe(start - 200);
    return start;
  };
  await scrolls("پرداخت");

  await page.getByRole("link", { name: "نمایش همه خدمات پرداخت" }).click();
  await expect(page).toHaveURL(/\/services$/);
  await scrolls("خودرو و سفر");
  const below = page.getByRole("heading", { name: "خودرو و سفر" });
  const place = await placeOf(below);
  await button(page, "جستجو").click();
  await expect(page.getByRole("dialog")).toBeVisible();
  await scrolls("خودرو و سفر");
  await button(page, "بستن").click();
  await expect(page.getByRole("dialog")).toHaveCount(0);
  expect(await placeOf(below)).toBe(place);
});
