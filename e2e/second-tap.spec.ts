import type { Locator, Page } from "@playwright/test";
import { allAnswered, button, choice, doubleTap, expect, field, holdAnswer, open, signIn, test } from "./test";

interface Road {
  /** Leads to the button that is tapped. */
  lead: (page: Page) => Promise<unknown>;
  tap: string | ((page: Page) => Locator);
  /** What it opens, or leaves as it was. */
  stays: string | ((page: Page) => Locator);
  /** The end of the path by which the bank would hear of the second tap. */
  call?: string;
  /** How often the first tap itself calls that. */
  times?: number;
}

async function follow(page: Page, path: string, ...buttons: string[]) {
  await open(page, path);
  for (const name of buttons) await button(page, name).click();
}

async function sell(page: Page, path: string) {
  await open(page, path);
  await choice(page, "فروش").click();
  await button(page, "انتخاب کل دارایی").click();
}

async function addRecipients(page: Page) {
  await open(page, "/group-transfer");
  await page.getByRole("radio", { name: "پایا" }).click();
  await button(page, "ادامه").click();
  for (const iban of ["IR320120000000001234567893", "IR460170000000000009870000"]) {
    await button(page, "افزودن مقصد").click();
    await field(page, "مقصد").fill(iban);
    await field(page, "مبلغ تراکنش").fill("2000000");
    await page.getByRole("combobox", { name: "بابت*" }).click();
    await page.getByRole("option", { name: "اجاره‌بها" }).click();
    await button(page, "تایید").click();
    await expect(page.getByText(`شماره شبا: ${iban}`)).toBeVisible();
  }
}

const NEW_NUMBER = ["موارد بیشتر", "صدور مجدد کارت"];
const roads: Record<string, Road> = {
  "closes no card": {
    lead: (page) => follow(page, "/neobank?sourceType=CARD", "موارد بیشتر", "مسدودسازی و حذف کارت", "حذف کارت"),
    tap: "تایید و ادامه",
    stays: "تایید حذف",
    call: "/card/close",
  },
  "chooses no new card number": {
    lead: (page) => follow(page, "/neobank?sourceType=CARD", ...NEW_NUMBER),
    tap: "کارت عادی",
    stays: "با شماره کارت جدید",
    call: "/card/reissue",
  },
  "replaces no card": {
    lead: (page) => follow(page, "/neobank?sourceType=CARD", ...NEW_NUMBER, "کارت عادی", "با شماره کارت جدید", "شروع"),
    tap: "ثبت و ادامه",
    stays: "تایید و ادامه",
    call: "/card/reissue",
  },
  "orders no fan card": {
    lead: async (page) => {
      await follow(page, "/issue-card/vip", "صدور با شماره کارت جدید", "تایید و ادامه", "فعلا نه");
      await page.getByRole("radio").first().click();
    },
    tap: "تایید و ادامه",
    stays: "تایید و پرداخت",
    call: "/card/vip/order",
  },
  "sells no gold": {
    lead: (page) => sell(page, "/investment/gold/trade"),
    tap: (page) => button(page, "فروش").last(),
    stays: "تایید فروش",
    call: "/redemptions",
  },
  "converts no points": {
    lead: (page) => follow(page, "/club/conversion", "انتخاب کل امتیازات"),
    tap: "تبدیل",
    stays: "تایید و تبدیل",
    call: "/club/convert",
  },
  "buys no alerts": {
    lead: (page) => open(page, "/account/sms"),
    tap: "استعلام وضعیت پیامک",
    stays: "تایید و پرداخت",
    call: "/sms/subscription",
  },
  "takes no gold for a delivery": {
    lead: async (page) => {
      await follow(page, "/investment/physical-delivery?commodity=GOLD", "ثبت درخواست", "یک کارت طلای یک‌گرمی بیشتر");
      await button(page, "تایید و ادامه").click();
      await page.getByRole("radio").first().click();
    },
    tap: "تایید و ادامه",
    stays: "تایید و پرداخت",
    call: "/confirm",
  },
  "cancels no delivery": {
    lead: async (page) => {
      await open(page, "/investment/physical-delivery?commodity=GOLD&statuses=PREPARING");
      await page.getByRole("button", { name: /کد رهگیری/ }).click();
    },
    tap: "لغو سفارش",
    stays: (page) => page.getByText("وزن برگشتی"),
    call: "/withdraw",
  },
  "deletes no second recipient": {
    lead: addRecipients,
    tap: (page) => button(page, /^حذف مقصد/).first(),
    stays: (page) => page.getByText(/^شماره شبا/),
    call: "/remove-recipient",
    times: 1,
  },
  "clears no postal code": {
    lead: (page) => follow(page, "/issue-card/shipment", "افزودن آدرس جدید"),
    tap: "استعلام",
    stays: (page) => page.locator("input:disabled[value='1434864531']"),
  },
  "sends no transcript": {
    lead: (page) => follow(page, "/ai", "تبدیل گفتار به متن"),
    tap: "توقف ضبط و تبدیل به متن",
    stays: "ارسال پیام",
    call: "/chat",
  },
};

for (const [what, { lead, tap, stays, call, times = 0 }] of Object.entries(roads)) {
  test(`an impatient second tap ${what}`, async ({ page, bank }) => {
    await lead(page);
    await doubleTap(page, typeof tap === "string" ? tap : tap(page));
    const left = typeof stays === "string" ? button(page, stays) : stays(page);
    await expect(left).toHaveCount(1);
    await allAnswered(page);
    await expect(left).toBeVisible();
    const heard = bank.desk.seen.filter(({ method, path }) => method !== "GET" && call && path.endsWith(call));
    expect(heard).toHaveLength(times);
  });
}

test("figures that have just appeared hold back no first press on what has stood there all along", async ({ page }) => {
  await signIn(page);
  await button(page, "انتقال هوشمند").click();
  const showBalance = await holdAnswer(page, "/account/balance?availablePrice=true");
  await button(page, "شروع").click();
  // The button lies where the last press was, and can be pressed.
  await button(page, "ثبت و ادامه").click({ trial: true });
  await showBalance();
  await page.mouse.down();
  await page.mouse.up();
  await expect(page).toHaveURL(/\/smart-transfer\/banking$/);
});

test("whoever taps again while a list is loading chooses nothing from it unread", async ({ page, bank }) => {
  const path = "/gw/v1/banking/wallet";
  await signIn(page);
  const mend = bank.desk.plan({ path, status: 400, times: Infinity });
  await page.goto("/smart-transfer");
  await expect(button(page, "تلاش دوباره")).toBeVisible();
  mend();
  const showWallets = await holdAnswer(page, path);
  await button(page, "تلاش دوباره").click();
  await showWallets();
  await page.mouse.down();
  await page.mouse.up();
  await allAnswered(page);
  await expect(choice(page, /^کیف پول/)).not.toBeChecked();
});
