import type { Page } from "@playwright/test";
import { button, expect } from "./test";

/** A line through the middle of the paper, as long as half of it. */
export async function drawLine(page: Page) {
  const paper = await page.getByRole("img", { name: "امضا", exact: true }).boundingBox();
  if (!paper) throw new Error("There is no paper.");
  const middle = paper.y + paper.height / 2;
  await page.mouse.move(paper.x + paper.width / 4, middle);
  await page.mouse.down();
  await page.mouse.move(paper.x + (paper.width * 3) / 4, middle, { steps: 10 });
  await page.mouse.up();
  return paper;
}

/** Draws a signature and comes back with it. */
export async function drawSignature(page: Page) {
  await button(page, "ترسیم کنید ترسیم امضا").click();
  await drawLine(page);
  await button(page, "ثبت و ادامه").click();
  await expect(button(page, "ترسیم دوباره ترسیم امضا")).toBeVisible();
}
