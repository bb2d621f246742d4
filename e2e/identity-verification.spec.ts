/*
 * Takes a customer through the identity step of opening an account, in a browser with a camera and
 * against a bank whose state the tests change directly. A test sets the step of the first
 * customer, enters with that customer's phone number and goes on from the page it lands on.
 * Failures are planted before the press that should meet them, at the bank's desk or in the page's
 * own `fetch`. The requests that the desk has seen then show what was really sent.
 */
import type { Page } from "@playwright/test";
import type { ProfileStepsEnum } from "@/core/iam/types";
import type { BankServer } from "../bank/server";
import { startVideo, takeSelfie, watchCameras, WITH_CAMERA } from "./camera";
import { button, enter, expect, test, toast } from "./test";

test.use(WITH_CAMERA);

const IAM = "/gw/v1/banking/iam";
const UPLOAD = "/gw/v1/banking/file";

/**
 * Changes the profile in place and returns the phone number. Used as an argument of `enter`, it
 * has set the step before `enter` begins.
 */
function applicantAt(bank: BankServer, step: ProfileStepsEnum) {
  const [customer] = bank.bank.customers;
  if (!customer) throw new Error("The bank has no customers.");
  customer.profile.step = step;
  return customer.phone;
}

test("who sent a video that the bank refuses records it again, and gets the account", async ({ page, bank }) => {
  // This objection sends a customer who already stands at ACCOUNT_CREATION back to the identity
  // step, as the two URLs below show.
  bank.bank.openings.objections.push("IDENTITY_VERIFICATION");
  const cameras = await watchCameras(page);
  await enter(page, applicantAt(bank, "ACCOUNT_CREATION"), /account-creation$/);
  await expect(page).toHaveURL(/identity-verification$/);

  await takeSelfie(page);
  await expect(button(page, "ثبت و ادامه")).toBeHidden();
  await startVideo(page);
  await expect(page.getByText("درخواست افتتاح حساب")).toBeVisible();
  await button(page, "پایان ضبط").click();
  await expect(button(page, /^فیلم برداری مجدد/)).toBeVisible();
  // One entry comes from the selfie and two from the video; the next test, which closes a video
  // before any selfie, counts two.
  expect(await cameras()).toEqual(["ended", "ended", "ended"]);

  await button(page, "ثبت و ادامه").click();
  await expect(page.getByText("حساب تیکسابانک شما ایجاد شد")).toBeVisible();
  expect(bank.desk.requests("PUT", `${IAM}/identity-verification`)).toHaveLength(1);
});

/** The browser loses the recorded file for one reading. */
const loseVideo = (page: Page) =>
  page.evaluate(() => {
    // The first reading of a `blob:` address puts the real `fetch` back and then fails, so the
    // next press can read the file again. Other requests pass through and leave the trap set.
    const { fetch } = window;
    window.fetch = async (...request) => {
      if (!String(request[0]).startsWith("blob:")) return fetch(...request);
      window.fetch = fetch;
      throw new TypeError("gone");
    };
  });

test("a recording ends by itself, is dropped when it is closed, and is confirmed only with both files", async ({
  page,
  bank,
}) => {
  const cameras = await watchCameras(page);
  await enter(page, applicantAt(bank, "IDENTITY_VERIFICATION"), /identity-verification$/);
  await startVideo(page);
  await button(page, "بستن").click();
  await expect(button(page, /^فیلم برداری احراز/)).toBeVisible();
  expect(await cameras()).toEqual(["ended", "ended"]);

  await takeSelfie(page);
  await startVideo(page);
  // It lasts twelve seconds by the page's clock.
  await expect(button(page, /^فیلم برداری مجدد/)).toBeVisible({ timeout: 90_000 });

  await loseVideo(page);
  await button(page, "ثبت و ادامه").click();
  await expect(toast(page)).toContainText("خطایی رخ داده است");
  bank.desk.plan({ path: UPLOAD, status: 500, body: { detail: "فایل نرسید." } });
  await button(page, "ثبت و ادامه").click();
  await expect(toast(page)).toContainText("فایل نرسید.");
  // Two presses have failed by now, one at reading the video and one at the upload. Neither may
  // have led to a confirmation.
  expect(bank.desk.requests("PUT", `${IAM}/identity-verification`)).toHaveLength(0);
  await button(page, "ثبت و ادامه").click();
  await expect(page).toHaveURL(/account-creation$/);
  // Five fits one upload at the first press, which had lost the video, and two at each of the
  // later presses. The refused upload counts too.
  expect(bank.desk.requests("POST", UPLOAD)).toHaveLength(5);
});

test("nobody records a video without the sentence to read", async ({ page, bank }) => {
  // With `times: Infinity` the failure lasts until `mend()` is called, however often the page asks
  // by itself.
  const mend = bank.desk.plan({ path: `${IAM}/kyc-text`, status: 500, times: Infinity });
  await enter(page, applicantAt(bank, "IDENTITY_VERIFICATION"), /identity-verification$/);
  await expect(button(page, "تلاش دوباره")).toBeVisible();
  await expect(button(page, /^فیلم برداری/)).toBeHidden();
  mend();
  await button(page, "تلاش دوباره").click();
  await expect(button(page, /^فیلم برداری/)).toBeVisible();
});
