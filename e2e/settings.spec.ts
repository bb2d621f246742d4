import type { Page } from "@playwright/test";
import { DEMO_PASSWORD } from "../bank/customers";
import { button, expect, field, signIn, test, toast } from "./test";

const PROFILE = "/gw/v1/banking/iam/profile";

const row = (page: Page, name: RegExp) => page.getByRole("button", { name });

test("tone and skin: what is saved shows at once, and home is laid out for the fans", async ({ page, bank }) => {
  await signIn(page);
  await button(page, "منو").click();
  await button(page, "تنظیمات برنامه").click();
  await row(page, /انتخاب لحن/).click();
  await page.getByRole("radio", { name: /^دوستانه/ }).click();
  await button(page, "بستن").click();
  await row(page, /انتخاب لحن/).click();
  await expect(page.getByRole("radio", { name: /^رسمی/ })).toBeChecked();
  await page.getByRole("radio", { name: /^دوستانه/ }).click();
  await button(page, "تایید").click();
  await expect(row(page, /انتخاب لحن/)).toContainText("دوستانه");

  await row(page, /انتخاب پوسته/).click();
  await page.getByRole("radio", { name: "هواداری" }).click();
  bank.desk.plan({ method: "PUT", path: `${PROFILE}/layout`, status: 500 });
  await button(page, "تایید").click();
  await expect(toast(page)).toHaveText("خطای سرور");
  await expect(page.getByRole("radio", { name: "هواداری" })).toBeChecked();
  await button(page, "تایید").click();
  await expect(row(page, /انتخاب پوسته/)).toContainText("هواداری");
  await page.goBack();
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
  await expect(button(page, "جدول لیگ برتر")).toBeVisible();
});

test("photo and e-mail: the bank gets a small picture from this site's own tools, and nothing that is none", async ({
  page,
  bank,
  baseURL,
}) => {
  const foreign: string[] = [];
  page.on("request", (request) => {
    if (/^http/.test(request.url()) && !request.url().startsWith(baseURL!)) foreign.push(request.url());
  });
  const pick = async (file: string | { name: string; mimeType: string; buffer: Buffer }) => {
    const chooser = page.waitForEvent("filechooser");
    await button(page, "گالری").click();
    await (await chooser).setFiles(file);
  };
  await signIn(page, "/settings/profile");
  await button(page, "تغییر تصویر پروفایل").click();
  await pick({ name: "letter.png", mimeType: "image/png", buffer: Buffer.from("no picture") });
  await expect(toast(page)).toHaveText("خطایی رخ داده است");
  expect(bank.desk.requests("POST", `${PROFILE}/avatar`)).toHaveLength(0);

  // While one photo gives way to the next, both are there.
  const photo = page.getByRole("img", { name: "تصویر پروفایل" }).last();
  const arrive = bank.desk.plan({ method: "POST", path: `${PROFILE}/avatar`, trouble: "slow", status: 500 });
  await pick("assets/icon.png");
  await expect(photo).toHaveAttribute("src", /^data:image\/jpeg/);
  await expect.poll(() => bank.desk.requests("POST", `${PROFILE}/avatar`)).toHaveLength(1);
  arrive();
  await expect(toast(page)).toHaveText("خطای سرور");
  await expect(photo).not.toHaveAttribute("src", /^data:image\/jpeg/);
  await button(page, "تغییر تصویر پروفایل").click();
  await pick("assets/icon.png");
  await expect(button(page, "گالری")).toBeHidden();

  await expect(button(page, "ذخیره")).toBeDisabled();
  await field(page, "آدرس ایمیل").fill("sara@tiksa");
  await expect(button(page, "ذخیره")).toBeDisabled();
  await field(page, "آدرس ایمیل").fill("sara@tiksa.example");
  await button(page, "ذخیره").click();
  await expect(toast(page)).toHaveText("اطلاعات شما ذخیره شد.");
  await expect(field(page, "جنسیت")).toHaveValue("زن");

  await page.reload();
  await expect(field(page, "آدرس ایمیل")).toHaveValue("sara@tiksa.example");
  await expect(photo).toHaveAttribute("src", /^data:image\/jpeg/);
  expect(await photo.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(256);
  expect(foreign).toEqual([]);
});

test("secure payment: the next payment waits for the password", async ({ page, bank }) => {
  // A busy browser takes its time to step back: the sheet is still closing when the receipt opens.
  await page.addInitScript(() => {
    const go = History.prototype.go;
    History.prototype.go = function (steps) {
      setTimeout(() => go.call(this, steps), 200);
    };
  });
  await signIn(page, "/settings/app");
  const securePayment = page.getByRole("switch", { name: /پرداخت امن/ });
  await securePayment.click();
  await expect(securePayment).toBeChecked();

  await page.goto("/payment/bill-100001");
  await page.getByRole("radio", { name: /حساب/ }).click();
  await button(page, "پرداخت").click();
  await field(page, "شماره همراه/ کد ملی").fill("+98 912 000 0001");
  await field(page, "رمز عبور").fill("wrong");
  await button(page, "تایید و ادامه").click();
  await expect(toast(page)).toHaveText("شماره همراه، کد ملی یا رمز عبور نادرست است.");
  expect(bank.desk.requests("POST", "/gw/v1/banking/payment")).toHaveLength(0);
  await field(page, "رمز عبور").fill(DEMO_PASSWORD);
  await button(page, "تایید و ادامه").click();
  await expect(page).toHaveURL(/\/archive\//);
  // The checkout, opened by its address, has given its place to home.
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);

  await page.goto("/settings/app");
  await securePayment.click();
  await expect(button(page, "تایید و ادامه")).toBeVisible();
  await button(page, "بستن").click();
  await expect(securePayment).toBeChecked();
});
