/*
 * Runs loans, savings and payments together through one Bank, for a customer whose gold must cover
 * the pledge once but not twice.
 */
import { Bank } from "./bank";

test("an installment is paid once, whichever of two payments comes first, and a pledge serves one loan", () => {
  const bank = new Bank({ steadyPrices: true });
  const customer = bank.customers[0]!;
  const terms = { type: "COLLATERAL_CREDIT", amount: 60_000_000, months: 6 };
  const pledges = [{ asset: "gold" as const, quantity: 1_000 }];
  const { installments } = bank.loans.grant(customer, { ...terms, pledges });
  expect(() => bank.loans.grant(customer, { ...terms, pledges })).toThrow("موجودی وثیقه کافی نیست.");
  expect(() => bank.savings.take(customer, "gold", 1_000)).toThrow("موجودی کافی نیست.");

  const ids = installments.map(({ id }) => id);
  // Both payments are requested while nothing is paid, so the first installment is in each. Paying
  // for two settles it, and the smaller payment must then be refused without touching the third.
  const [one, two] = [1, 2].map((count) =>
    bank.loans.requestPayment(customer, { installmentIds: ids.slice(0, count) }),
  );
  const pay = (payment = one) => bank.payments.settle(customer, payment?.id, customer.depositNumber);
  pay(two);
  expect(() => pay(one)).toThrow("این قسط پیش از این پرداخت شده است.");
  expect(installments.map(({ state }) => state === "PAID")).toEqual([true, true, false, false, false, false]);
});
