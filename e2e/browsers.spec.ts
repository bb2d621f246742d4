import { WITH_CAMERA } from "./camera";
import { allAnswered, button, enterHere, expect, field, signIn, test } from "./test";

test.use(WITH_CAMERA);

/** Takes away what Chrome 81 or Safari 14.1 lacks, and refuses the selectors that they don't know. */
function growOld() {
  const lacks: [object, ...string[]][] = [
    [Array.prototype, "at", "findLast", "findLastIndex"],
    [String.prototype, "at", "replaceAll"],
    [Object, "hasOwn"],
    [window, "structuredClone", "createImageBitmap", "OffscreenCanvas"],
  ];
  for (const [owner, ...names] of lacks) names.forEach((name) => Reflect.deleteProperty(owner, name));
  const { matches } = Element.prototype;
  Element.prototype.matches = function (selector) {
    return matches.call(this, selector.replace(":focus-visible", ":unknown"));
  };
  CSS.supports = () => false;
  // A change of the history makes them forget that the camera was asked for.
  let changes = 0;
  const { pushState } = history;
  history.pushState = (...entry) => {
    changes++;
    pushState.apply(history, entry);
  };
  const { getUserMedia } = MediaDevices.prototype;
  MediaDevices.prototype.getUserMedia = async function (constraints) {
    const before = changes;
    const stream = await getUserMedia.call(this, constraints);
    if (changes > before) throw new DOMException("Permission denied", "NotAllowedError");
    return stream;
  };
}

test("a phone whose browser is of 2020 signs in, chats and photographs a signature", async ({ page }) => {
  const errors: string[] = [];
  page.on("pageerror", ({ message }) => errors.push(message));
  await page.addInitScript(growOld);
  await page.route(/\/shrink-\w+\.js$/, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: `delete self.OffscreenCanvas;${await response.text()}` });
  });

  await signIn(page);
  await page.getByRole("tab", { name: "دستیار هوشمند" }).click();
  await field(page, "متن پیام").fill("سلام");
  await button(page, "ارسال پیام").click();
  await expect(page).toHaveURL(/\/ai\/./);
  await page.goto("/menu");
  await button(page, "خروج از حساب کاربری").click();

  await enterHere(page, "09120000004");
  await page.getByRole("radio", { name: "بارگذاری امضا" }).click();
  await button(page, "اسکن کنید اسکن امضا").click();
  await button(page, "گرفتن عکس").click();
  await button(page, "ثبت و ادامه").click();
  await expect(page).toHaveURL(/scan-id$/);
  expect(errors).toEqual([]);
});

test("in the system's high contrast a ring shows which account is chosen, and no other", async ({ page }) => {
  await page.emulateMedia({ forcedColors: "active" });
  await signIn(page, "/payment/bill-100001");
  const account = page.getByRole("radio", { name: /^حساب تیکسابانک/ });
  const wallet = page.getByRole("radio", { name: /^کیف پول/ });
  for (const [chosen, other] of [
    [account, wallet],
    [wallet, account],
  ] as const) {
    await chosen.click();
    await expect(chosen).toHaveCSS("outline-style", "solid");
    await expect(other).toHaveCSS("outline-style", "none");
  }
});

test("a stream of notices that breaks off isn't asked for without end", async ({ page }) => {
  let asked = 0;
  await page.route(/\/notifications\/connect/, (route) => {
    asked++;
    return route.fulfill({ contentType: "text/event-stream", body: "retry: 1\n\n" });
  });
  const end = page.waitForEvent("console", (message) => message.text().startsWith("SSE Error"));
  await signIn(page);
  await end;
  await allAnswered(page);
  expect(asked).toBe(1);
});

test("the app can be put on the home screen", async ({ page }) => {
  await page.goto("/");
  const devTools = await page.context().newCDPSession(page);
  const { manifest } = await devTools.send("Page.getAppManifest");
  expect(manifest.display).toBe("kStandalone");
  expect(await devTools.send("Page.getInstallabilityErrors")).toEqual({ installabilityErrors: [] });
});
