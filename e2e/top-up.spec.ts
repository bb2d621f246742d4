import { button, doubleTap, expect, field, holdAnswer, payFromAccount, signIn, test, toast, choice } from "./test";

const TOP_UP = "/gw/v1/banking/top-up";
const CUSTOM = `${TOP_UP}/airtime-charge/custom`;
const OPERATORS = `${TOP_UP}/airtime-charge/operator`;
const ACCOUNT = "1001-100001-1";

test("airtime for a saved number of each operator: two taps on a slow line order once", async ({ page, bank }) => {
  await signIn(page);
  await button(page, "شارژ سیم‌کارت").click();
  const orders = [
    { number: /^بابا/, phone: "09121234567", operatorId: "1", amount: 200_000 },
    { number: /^علی/, phone: "09361239876", operatorId: "2", amount: 500_000 },
    { number: /^رایتل/, phone: "09211112233", operatorId: "3", amount: 20_000 },
  ];
  for (const { number, amount } of orders) {
    await button(page, number).click();
    await choice(page, `${amount.toLocaleString("en-US")} ریال`).click();
    bank.desk.plan({ path: CUSTOM, delay: 500 });
    await doubleTap(page, "تایید و ادامه");
    await expect(page).toHaveURL(/\/payment\//);
    await page.goBack();
    await expect(field(page, "مبلغ شارژ")).toHaveValue(amount.toLocaleString("fa-IR"));
    await page.goBack();
  }
  const bodies = bank.desk.requests("POST", CUSTOM).map(({ body }) => body);
  expect(bodies).toEqual(orders.map(({ phone, operatorId, amount }) => ({ phone, operatorId, amount })));
});

test("an amount typed by hand is charged with its tax, and one that the bank refuses stays to be mended", async ({
  page,
  bank,
}) => {
  const balance = () => bank.bank.ledger.holding(ACCOUNT).balance;
  const before = balance();
  await signIn(page, "/sim-card/amount?phone=09361239876&operatorId=2");
  await button(page, "تایید و ادامه").click();
  await expect(page.getByText("مبلغ شارژ اجباری است.")).toBeVisible();

  await field(page, "مبلغ شارژ").fill("۵۰۰۰");
  await button(page, "تایید و ادامه").click();
  await expect(toast(page)).toContainText("مبلغ شارژ باید بین");
  await field(page, "مبلغ شارژ").fill("۲۵۰۰۰۰");
  await choice(page, "شارژ شگفت‌انگیز").click();
  await expect(choice(page, "250,000 ریال")).toBeChecked();
  await button(page, "تایید و ادامه").click();
  await payFromAccount(page);
  expect(balance()).toBe(before - 275_000);
});

test("a package for a new number, typed before the operators are there; back from paying it can be had again", async ({
  page,
}) => {
  await signIn(page, "/", "09120000003");
  const operatorsArrive = await holdAnswer(page, OPERATORS);
  await button(page, "بسته اینترنت").click();
  await button(page, "شماره جدید").click();
  await field(page, "مقصد بسته").fill("989351112233");
  await operatorsArrive();
  await expect(choice(page, "ایرانسل")).toBeChecked();
  await button(page, "تایید و ادامه").click();
  await button(page, "دائمی").click();
  await expect(page).toHaveURL(/\/internet\/packages\?phone=09351112233&operatorId=2&simType=Permanent$/);

  await page.getByRole("tab", { name: "یک ماهه" }).click();
  const offer = button(page, /^۱۰ گیگابایت/);
  const arrive = await holdAnswer(page, `${TOP_UP}/internet-charge/MTN-permanentCredit-30-10`);
  await offer.click();
  await expect(button(page, /^۵ گیگابایت/)).toBeDisabled();
  await arrive();
  await expect(page).toHaveURL(/\/payment\//);
  await expect(page.getByRole("main").getByText("09351112233")).toBeVisible();
  await page.goBack();
  await offer.click();
  await expect(page).toHaveURL(/\/payment\//);
});

test("mobile numbers behind a page of landlines are found, and a failed list is no empty one", async ({
  page,
  bank,
}) => {
  const owner = bank.bank.customers[2]!.userId;
  bank.bank.favorites.add(owner, { type: "phone", description: "خواهرم", value: "09121112233" });
  for (let at = 10; at < 20; at++) {
    bank.bank.favorites.add(owner, { type: "phone", description: `شعبه ${at}`, value: `021887766${at}` });
  }
  await signIn(page, "/sim-card", "09120000003");
  await expect(button(page, /^خواهرم/)).toBeVisible();
  await expect(button(page, /^شعبه/)).toHaveCount(0);
  await button(page, "شماره جدید").click();
  await button(page, "تایید و ادامه").click();
  await expect(field(page, "مقصد شارژ")).toHaveAccessibleDescription("شماره همراه اجباری است.");
  await expect(field(page, "مقصد شارژ")).toBeFocused();

  const mend = bank.desk.plan({ path: "/gw/v1/favorite", status: 400, times: Infinity });
  await page.reload();
  await expect(button(page, "تلاش دوباره")).toBeVisible();
  mend();
  await button(page, "تلاش دوباره").click();
  await expect(button(page, /^خواهرم/)).toBeVisible();

  // A number may have moved to another operator.
  await button(page, "شماره جدید").click();
  await field(page, "مقصد شارژ").fill("09351112233");
  await choice(page, "همراه اول").click();
  await button(page, "تایید و ادامه").click();
  await expect(page).toHaveURL(/\/sim-card\/amount\?phone=09351112233&operatorId=1/);
});
