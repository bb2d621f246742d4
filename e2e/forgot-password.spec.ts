/*
 * Walks through resetting a forgotten password: phone and national code, a code, a selfie, then
 * the new password and a sign-in with it. The helpers build on one another, so a test can start at
 * the selfie without repeating the way there. Beyond the plain path, the tests lose the answer to
 * the change, let the bank declare the time over, and open later steps by their address.
 */
import type { Page } from "@playwright/test";
import { takeSelfie, watchCameras, WITH_CAMERA } from "./camera";
import { askForAnotherCode, button, enterCode, expect, field, loseAnswer, test, toast } from "./test";

test.use(WITH_CAMERA);

const PHONE = "09120000002";
const IAM = "/gw/v1/banking/iam";
const UPLOAD = "/gw/v1/banking/file";

async function askForCode(page: Page) {
  await page.goto("/auth/login");
  await page.getByText("رمز عبور خود را فراموش کرده‌ام").click();
  await field(page, "شماره همراه").fill(PHONE);
  await field(page, "کد ملی").fill("0023456787");
  await button(page, "تایید").click();
}

async function reachSelfie(page: Page) {
  await askForCode(page);
  await enterCode(page);
  await takeSelfie(page);
}

test("who has forgotten the password shows their face, sets a new one and signs in with it", async ({ page, bank }) => {
  const cameras = await watchCameras(page);
  // Installed before the first page loads, so that the timers the page sets run on a clock the
  // test can move.
  await page.clock.install();
  await askForCode(page);
  await askForAnotherCode(page);
  // The array has to match in length as well: exactly one such request, and marked as no sign-up.
  expect(bank.desk.requests("POST", `${IAM}/code`)).toMatchObject([{ body: { isSignUp: false } }]);
  await enterCode(page);
  await takeSelfie(page);
  expect(await cameras()).toEqual(["ended"]);
  await button(page, "تایید").click();
  await field(page, "کلمه عبور").fill("Tiksa@1406");
  await field(page, "تکرار کلمه عبور").fill("Tiksa@1406");
  await button(page, "ثبت").click();
  await expect(page).toHaveURL(/forgot-password\/success$/);

  const [upload] = bank.desk.requests("POST", UPLOAD);
  const [change] = bank.desk.requests("PUT", `${IAM}/forget-password`);
  // Checked first because a missing upload fails here. Without it, two missing headers would count
  // as equal on the next line.
  expect(upload?.headers.authorization).toMatch(/^Bearer ./);
  expect(change?.headers.authorization).toBe(upload?.headers.authorization);

  await button(page, "ورود").click();
  await field(page, "شماره همراه/ کد ملی").fill(PHONE);
  await field(page, "رمز عبور").fill("Tiksa@1406");
  await button(page, "ورود").click();
  await expect(page).toHaveURL(/\/home$/);
  // One step back leaves the app for the blank page the browser began with, so neither the reset
  // nor the sign-in remains in the history.
  await page.goBack();
  await expect(page).toHaveURL("about:blank");
});

test("a new password that may be in force is tried at the sign-in, before any code or selfie", async ({ page }) => {
  await reachSelfie(page);
  await button(page, "تایید").click();
  await field(page, "کلمه عبور").fill("Tiksa@1406");
  await field(page, "تکرار کلمه عبور").fill("Tiksa@1406");
  // Set up just before the submission, so that the steps leading to it get their answers.
  await loseAnswer(page, `${IAM}/forget-password`);
  await button(page, "ثبت").click();
  await expect(page.getByText("ممکن است رمز عبور شما تغییر کرده باشد.")).toBeVisible();
  await button(page, "متوجه شدم").click();
  await field(page, "شماره همراه/ کد ملی").fill(PHONE);
  await field(page, "رمز عبور").fill("Tiksa@1406");
  await button(page, "ورود").click();
  // Signing in with the new password works, so the bank had made the change although its answer
  // was lost.
  await expect(page).toHaveURL(/\/home$/);
});

for (const path of [UPLOAD, `${IAM}/forget-password/kyc`]) {
  test(`who took too long starts again: ${path}`, async ({ page, bank }) => {
    await reachSelfie(page);
    // Planned after the selfie, so that the refusal meets the confirmation. The toast has to show
    // the detail sent along with it.
    bank.desk.plan({ path, status: 401, body: { success: false, detail: "زمان شما به پایان رسید." } });
    await button(page, "تایید").click();
    await expect(toast(page)).toContainText("زمان شما به پایان رسید.");
    await expect(page).toHaveURL(/\/auth\/forgot-password$/);
    // A single request: the page must not send it again after the 401.
    expect(bank.desk.requests("POST", path)).toHaveLength(1);
  });
}

test("a page of the flow that is opened by its address leads to the start", async ({ page }) => {
  for (const name of ["verify-code", "kyc", "set-password"]) {
    // Loading by address starts the app afresh, without what earlier steps had kept in memory.
    await page.goto(`/auth/forgot-password/${name}`);
    await expect(page).toHaveURL(/\/auth\/forgot-password$/);
  }
});
