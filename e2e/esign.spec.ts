import { WITH_CAMERA } from "./camera";
import { drawLine } from "./signature";
import { button, enter, expect, test, toast } from "./test";

test.use(WITH_CAMERA);

const UPLOAD = "/gw/v1/banking/file";
const CONFIRM = "/gw/v1/banking/iam/confirm-signature";
const APPLICANT = "09120000004";

test("a drawn signature is cut to its size, sent once more after a failure, and leads on", async ({ page, bank }) => {
  await enter(page, APPLICANT, /esign$/);
  await button(page, "ترسیم کنید ترسیم امضا").click();
  await expect(button(page, "ثبت و ادامه")).toBeDisabled();
  await drawLine(page);
  await button(page, "پاک کردن").click();
  await expect(button(page, "ثبت و ادامه")).toBeDisabled();
  const paper = await drawLine(page);
  await button(page, "ثبت و ادامه").click();
  await expect(button(page, "ترسیم دوباره ترسیم امضا")).toBeVisible();

  bank.desk.plan({ path: CONFIRM, status: 500 });
  await button(page, "ثبت و ادامه").click();
  await expect(toast(page)).toBeVisible();
  await button(page, "ثبت و ادامه").click();
  await expect(page).toHaveURL(/scan-id$/);

  const sent = bank.desk.requests("POST", UPLOAD).map(({ body }) => (body as { base64Data: string }).base64Data);
  expect(sent).toHaveLength(2);
  const picture = await page.evaluate(async (uri) => {
    const image = await createImageBitmap(await (await fetch(uri)).blob());
    const canvas = new OffscreenCanvas(image.width, image.height);
    const context = canvas.getContext("2d")!;
    context.drawImage(image, 0, 0);
    const [corner, middle] = [0, 0.5].map((at) =>
      [...context.getImageData(image.width * at, image.height * at, 1, 1).data].join(),
    );
    return { lengthOverHeight: image.width / image.height, corner, middle };
  }, sent[0] ?? "");
  expect(picture).toMatchObject({ corner: "255,255,255,255", middle: "0,0,0,255" });
  expect(picture.lengthOverHeight).toBeCloseTo((paper.width / 2 + 16) / 16, 0);
});

test("a photographed signature does as well; where drawing is switched off nothing else is offered", async ({
  page,
  bank,
}) => {
  await page.route("**/gw/v1/config", async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    json.data.featureFlags.drawSignature.enabled = "true";
    await route.fulfill({ response, json });
  });
  await enter(page, APPLICANT, /esign$/);
  await button(page, "اسکن کنید اسکن امضا").click();
  await expect(button(page, "ترسیم امضا")).toBeHidden();
  await button(page, "گرفتن عکس").click();
  await button(page, "ثبت و ادامه").click();
  await expect(page).toHaveURL(/scan-id$/);
  expect(bank.desk.requests("PUT", CONFIRM)).toHaveLength(1);
});
