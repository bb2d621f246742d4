/*
 * Drives the favourites page of the settings in a browser and compares what it shows with what the
 * test bank has stored. A table of kinds feeds one long test that adds, renames and deletes an
 * entry per round, so a round relies on the one before having left the store empty. The other
 * tests cover the inquiry that has to precede saving a number with an owner, and the filter
 * dialog, whose choices take effect through its apply button and are dropped by cancelling.
 */
import { button, expect, field, holdAnswer, signIn, test } from "./test";

const FAVORITE = "/gw/v1/favorite";

/**
 * An entry with an owner can't be saved before an inquiry, and the owner is the text which that
 * inquiry has to bring up. The two without one skip the step. The title is the label of the name
 * field, which differs between kinds.
 */
const kinds = [
  { kind: "موبایل", title: "نام کاربر", number: "شماره همراه", value: "09121112233" },
  { kind: "شبا", title: "نام", number: "شماره شبا", value: "270170000000100324200001", owner: "بانک ملی ایران" },
  { kind: "حساب", title: "نام", number: "شماره حساب", value: "10011000021", owner: "بانک کلواز - امیر کریمی" },
  { kind: "کارت", title: "نام", number: "شماره کارت", value: "6219861900001234", owner: "بانک سامان" },
  { kind: "قبض", title: "شرح", number: "شناسه قبض", value: "1234567890123" },
];

test("a favourite of each kind is kept, renamed and deleted", async ({ page, bank }) => {
  test.slow();
  // The third customer has to be the one who signs in below, or kept() would read a store that the
  // page doesn't touch.
  const [, , customer] = bank.bank.customers;
  const kept = () => bank.bank.favorites.of(customer!.userId).map(({ description, value }) => ({ description, value }));
  await signIn(page, "/settings/favorites", "09120000003");
  for (const { kind, title, number, value, owner } of kinds) {
    await button(page, "افزودن علاقه‌مندی").click();
    await button(page, kind).click();
    await field(page, number).fill(value);
    await field(page, title).fill("تازه");
    // Saving first shows that the page refuses a number nobody has asked about.
    if (owner) {
      await button(page, "ذخیره").click();
      await expect(page.getByText("لطفا ابتدا استعلام کنید")).toBeVisible();
      await button(page, "استعلام").click();
      await expect(page.getByText(owner)).toBeVisible();
    }
    if (kind === "قبض") {
      await button(page, "ذخیره").click();
      await expect(page.getByText("نوع قبض اجباری است.")).toBeVisible();
      await page.getByRole("combobox", { name: "نوع قبض" }).click();
      await button(page, "گاز").click();
    }
    await button(page, "ذخیره").click();
    // The dialog closes once the entry is saved. kept() is read a single time without retrying, so
    // it has to wait for this.
    await expect(page.getByRole("dialog")).toHaveCount(0);
    expect(kept()).toEqual([{ description: "تازه", value }]);

    // Anchored at the start, because the button for more options carries the title too, but
    // further back in its name.
    await button(page, /^تازه/).click();
    await button(page, "ویرایش عنوان").click();
    await field(page, "عنوان").fill("کهنه");
    await button(page, "ذخیره").click();
    await expect(button(page, /^کهنه/)).toBeVisible();
    await expect(page.getByRole("dialog")).toHaveCount(0);

    await button(page, /^موارد بیشتر برای کهنه/).click();
    await button(page, "حذف کردن").click();
    await button(page, "تایید حذف").click();
    await expect(page.getByRole("dialog")).toHaveCount(0);
    expect(kept()).toEqual([]);
  }
});

test("an owner vouches for the number that was asked about, for no other", async ({ page, bank }) => {
  await signIn(page, "/settings/favorites");
  await button(page, "افزودن علاقه‌مندی").click();
  await button(page, "کارت").click();
  await field(page, "نام").fill("مستاجر");
  await field(page, "شماره کارت").fill("6219861900001234");
  // Held back before the inquiry is sent, so that the number can change while its answer is on the
  // way.
  const arrive = await holdAnswer(page, "/gw/v1/banking/info/card/6219861900001234");
  await button(page, "استعلام").click();
  await field(page, "شماره کارت").fill("6219861900001235");
  await arrive();
  // Waits until the page has dealt with the late answer. Otherwise saving might be refused merely
  // because the inquiry was still running.
  await expect(button(page, "استعلام")).toBeEnabled();
  await button(page, "ذخیره").click();
  await expect(page.getByText("لطفا ابتدا استعلام کنید")).toBeVisible();
  expect(bank.desk.requests("POST", FAVORITE)).toHaveLength(0);
});

test("filters count once they are applied", async ({ page }) => {
  await signIn(page, "/settings/favorites");
  const phone = button(page, /^خودم/);
  const iban = page.getByRole("checkbox", { name: "شبا" });
  await expect(phone).toBeVisible();
  await button(page, "فیلترها").click();
  await iban.click();
  await button(page, "انصراف").click();
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await expect(phone).toBeVisible();

  await button(page, "فیلترها").click();
  // The box ticked before cancelling must be empty again, or the next click would clear it instead
  // of setting it.
  await expect(iban).not.toBeChecked();
  await iban.click();
  await button(page, "اعمال فیلترها").click();
  await expect(button(page, /^بیمه/)).toBeVisible();
  await expect(phone).toHaveCount(0);
});
