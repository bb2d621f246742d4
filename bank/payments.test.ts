/*
 * Checks through request and settle that a payment moves its price once, for its owner alone, and
 * that a refused one leaves the balance as it was.
 */
import { Bank } from "./bank";
import type { Customer } from "./customers";

/**
 * Shared by all the tests, so balances carry over from one to the next; each test compares with a
 * balance read just before paying.
 */
const bank = new Bank();
const [sara, amir] = bank.customers as [Customer, Customer];
const balance = () => bank.ledger.holding(sara.depositNumber).balance;
const pay = (id: string, customer = sara) => bank.payments.settle(customer, id, sara.depositNumber);
const request = (payment: object) =>
  bank.payments.request({ owner: sara.userId, title: "قبض", amount: 1000, rows: [], ...payment }).id;

test("a payment is taken once, and only from its owner", () => {
  const id = request({});
  const before = balance();
  expect(() => pay(id, amir)).toThrow(expect.objectContaining({ code: "PAYMENT_NOT_FOUND" }));
  pay(id);
  expect(() => pay(id)).toThrow(expect.objectContaining({ code: "ALREADY_PAID" }));
  expect(balance()).toBe(before - 1000);
});

test("what is asked for again keeps its coupon, as another tab may show its price", () => {
  request({ id: "bill", discount: 100 });
  const before = balance();
  // Names no discount, yet request finds the open payment with the same id and owner and takes
  // over its 100: 1000 - 100 = 900.
  pay(request({ id: "bill" }));
  expect(balance()).toBe(before - 900);
});

test.each([
  ["late", { expiresAt: Date.now() - 1 }, "EXPIRED"],
  ["beyond the balance", { amount: 1e12 }, "INSUFFICIENT_BALANCE"],
])("a payment that is %s takes nothing", (_case, payment, code) => {
  const id = request(payment);
  const before = balance();
  expect(() => pay(id)).toThrow(expect.objectContaining({ code }));
  expect(balance()).toBe(before);
});
