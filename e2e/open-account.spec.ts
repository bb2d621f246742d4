import type { Page } from "@playwright/test";
import { photographCard, startVideo, takeSelfie, watchCameras, WITH_CAMERA } from "./camera";
import { drawSignature } from "./signature";
import { button, enterCode, expect, field, test } from "./test";

test.use(WITH_CAMERA);

const at = (page: Page, step: string) => expect(page).toHaveURL(new RegExp(`/account/${step}$`));
const goOn = (page: Page) => button(page, "ثبت و ادامه").click();

async function choose(page: Page, name: string, option: string) {
  await page.getByRole("combobox", { name }).click();
  await page.getByRole("listbox").getByText(option, { exact: true }).click();
  await expect(page.getByRole("combobox", { name: `${name}، ${option}` })).toBeVisible();
}

test("a stranger comes by an invitation and has an account at the end", async ({ page }) => {
  const cameras = await watchCameras(page);
  await page.goto("/auth/registration?refcode=TK100001");
  await page.getByText("شروع", { exact: true }).click();
  await field(page, "شماره همراه").fill("09121112233");
  await field(page, "کد ملی").fill("0011223344");
  await button(page, "دریافت کد تایید").click();
  await enterCode(page);

  await at(page, "referral");
  await expect(page.getByText("سارا رضایی")).toBeVisible();
  await goOn(page);

  await at(page, "identity");
  await expect(button(page, "بازگشت")).toBeHidden();
  await page.getByRole("combobox", { name: "تاریخ تولد" }).click();
  await button(page, "تایید").click();
  await field(page, "سریال کارت ملی").fill("9G12345678");
  await goOn(page);

  await at(page, "init-password");
  await field(page, "کلمه عبور").fill("Tiksa@1406");
  await field(page, "تکرار کلمه عبور").fill("Tiksa@1406");
  await button(page, "ثبت").click();

  await at(page, "set-preferences");
  await page.getByRole("radio", { name: "هواداری" }).click();
  await goOn(page);

  await at(page, "esign");
  await drawSignature(page);
  await goOn(page);

  await at(page, "scan-id");
  for (const side of ["روی کارت ملی", "پشت کارت ملی"]) await photographCard(page, side);
  await field(page, "سریال کارت ملی").fill("9G12345678");
  await goOn(page);

  await at(page, "complete-info");
  await choose(page, "محل تولد", "شیراز");
  await choose(page, "محل صدور", "قم");
  await choose(page, "وضعیت تاهل", "مجرد");
  await field(page, "شماره تلفن ثابت").fill("02188001122");
  await field(page, "کدپستی").fill("1234567890");
  await goOn(page);
  await expect(page.getByText("لطفا ابتدا کد پستی را استعلام کنید")).toBeVisible();
  await button(page, "استعلام").click();
  await expect(field(page, "آدرس")).not.toHaveValue("");
  await goOn(page);
  await at(page, "identity-verification");

  await takeSelfie(page);
  await startVideo(page);
  await button(page, "پایان ضبط").click();
  await expect(button(page, /^فیلم برداری مجدد/)).toBeVisible();
  expect(new Set(await cameras())).toEqual(new Set(["ended"]));
  await goOn(page);

  await at(page, "account-creation");
  await expect(page.getByText("لاله توکلی گرامی")).toBeVisible();
  await button(page, "فعلا نه").click();
  await expect(page).toHaveURL(/\/home$/);
  // "Back" leads out of the app, and not to the forms that are done with.
  await page.goBack();
  await expect(page).toHaveURL("about:blank");
  // The card that was put off isn't asked about again.
  await page.goto("/");
  await expect(page).toHaveURL(/\/home$/);
});
