import type { BankServer } from "../bank/server";
import { photographCard, watchCameras, WITH_CAMERA } from "./camera";
import { button, enter, expect, field, test, toast } from "./test";

test.use(WITH_CAMERA);

const UPLOAD = "/gw/v1/banking/file";
const CONFIRM = "/gw/v1/banking/iam/confirm-national-card";
const FRONT = "روی کارت ملی";
const BACK = "پشت کارت ملی";

function applicantAt(bank: BankServer, step: "NATIONAL_CARD_INFORMATION" | "ACCOUNT_CREATION") {
  const [customer] = bank.bank.customers;
  if (!customer) throw new Error("The bank has no customers.");
  customer.profile.step = step;
  return customer.phone;
}

test("who sent a card that the bank refuses photographs both sides again, and gets the account", async ({
  page,
  bank,
}) => {
  bank.bank.openings.objections.push("NATIONAL_CARD_INFORMATION");
  const cameras = await watchCameras(page);
  await enter(page, applicantAt(bank, "ACCOUNT_CREATION"), /account-creation$/);
  await expect(page).toHaveURL(/scan-id$/);

  await photographCard(page, FRONT);
  await expect(field(page, "سریال کارت ملی")).toBeHidden();
  await photographCard(page, BACK);
  expect(await cameras()).toEqual(["ended", "ended"]);

  await field(page, "سریال کارت ملی").fill("9G12345678");
  await button(page, "ثبت و ادامه").click();
  await expect(page.getByText("حساب تیکسابانک شما ایجاد شد")).toBeVisible();
  expect(bank.desk.requests("POST", UPLOAD)).toHaveLength(2);
});

test("a side that didn't arrive is not confirmed; what the bank knows already needs no typing", async ({
  page,
  bank,
}) => {
  await enter(page, applicantAt(bank, "NATIONAL_CARD_INFORMATION"), /scan-id$/);
  await photographCard(page, FRONT);
  await photographCard(page, BACK);
  await field(page, "سریال کارت ملی").fill("9G12345678");
  bank.desk.plan({ path: UPLOAD, status: 500 });
  await button(page, "ثبت و ادامه").click();
  await expect(toast(page)).toBeVisible();
  expect(bank.desk.requests("PUT", CONFIRM)).toHaveLength(0);

  const shown = [FRONT, BACK].map((side) => page.getByRole("img", { name: side }).getAttribute("src"));
  const pictures = await Promise.all(shown);
  await button(page, "ثبت و ادامه").click();
  await expect(page).toHaveURL(/complete-info$/);
  expect(bank.desk.requests("POST", UPLOAD)).toHaveLength(4);
  const [confirmation, ...more] = bank.desk.requests("PUT", CONFIRM).map(({ body }) => body as Record<string, string>);
  expect(more).toEqual([]);
  const { frontFileId, backFileId } = confirmation!;
  expect([frontFileId, backFileId].map((id) => bank.bank.files.read(id))).toEqual(pictures);

  await button(page, "استعلام").click();
  await expect(button(page, "پاکسازی")).toBeVisible();
  await button(page, "ثبت و ادامه").click();
  await expect(page).toHaveURL(/identity-verification$/);
});

test("back closes the camera only, and a browser that gives none says so", async ({ page, bank }) => {
  const cameras = await watchCameras(page);
  await enter(page, applicantAt(bank, "NATIONAL_CARD_INFORMATION"), /scan-id$/);
  await button(page, `اسکن کنید ${FRONT}`).click();
  await expect(button(page, "گرفتن عکس")).toBeEnabled();
  await page.goBack();
  await expect(button(page, "گرفتن عکس")).toBeHidden();
  await expect(page).toHaveURL(/scan-id$/);
  expect(await cameras()).toEqual(["ended"]);

  await page.evaluate(() => {
    const { getUserMedia } = navigator.mediaDevices;
    navigator.mediaDevices.getUserMedia = async () => {
      navigator.mediaDevices.getUserMedia = getUserMedia;
      throw new DOMException("refused", "NotAllowedError");
    };
  });
  await button(page, `اسکن کنید ${FRONT}`).click();
  await button(page, "تلاش دوباره").click();
  await button(page, "گرفتن عکس").click();
  await button(page, `اسکن دوباره ${FRONT}`).click();
  await button(page, "بستن").click();
  await expect(button(page, `اسکن دوباره ${FRONT}`)).toBeVisible();
});
