/*
 * Runs delivery orders through a whole Bank and compares the customer's gold and money before and
 * after. The three tests share one bank and one customer, so each measures against a reading taken
 * at its own start and must not count on fixed balances.
 */
import { Bank } from "./bank";
import type { Customer } from "./customers";
import { branches, Deliveries, metals } from "./deliveries";

const bank = new Bank({ steadyPrices: true });
const deliveries = new Deliveries(bank);
const [sara, amir] = bank.customers as [Customer, Customer];
/**
 * A function, like money below, so that every call reads the holding as it is at that moment.
 */
const gold = () => bank.savings.owned(sara, "gold");
const money = () => bank.ledger.holding(sara.depositNumber).balance;
const pay = (id: string) => bank.payments.settle(sara, id, sara.depositNumber);
const [half, whole] = metals.GOLD.cards;

function order(card: (typeof metals.GOLD.cards)[number]) {
  const begun = deliveries.begin(sara, "GOLD");
  begun.lines = [{ card, count: 1 }];
  begun.branch = branches[0];
  return begun;
}

test("an order takes its metal once, and gives it back once, with what was paid", () => {
  const before = { gold: gold(), money: money() };
  const one = order(half);
  const first = deliveries.confirm(one);
  expect(gold()).toBe(before.gold - 500);

  // Back from the checkout, the customer wants more; what was asked first can't be paid any more.
  const changed = deliveries.draft(sara, one.id);
  changed.lines = [{ card: whole, count: 1 }];
  const second = deliveries.confirm(changed);
  // Going back to the draft returned the first 500 mg, so 1000 mg are gone in all, and not 1500.
  expect(gold()).toBe(before.gold - 1000);
  expect(() => pay(first.id)).toThrow(expect.objectContaining({ code: "EXPIRED" }));

  pay(second.id);
  expect(money()).toBe(before.money - second.amount);
  expect(() => deliveries.draft(sara, one.id)).toThrow(expect.objectContaining({ code: "CLOSED" }));
  expect(() => deliveries.find(amir, one.id)).toThrow(expect.objectContaining({ code: "DELIVERY_NOT_FOUND" }));

  deliveries.withdraw(one);
  expect(() => deliveries.withdraw(one)).toThrow(expect.objectContaining({ code: "NOT_WITHDRAWABLE" }));
  expect({ gold: gold(), money: money() }).toEqual(before);
});

test("an order that was paid with a coupon gives back no more than it has cost", () => {
  const before = money();
  const one = order(half);
  const payment = deliveries.confirm(one);
  // The fees are 850,000 + 500,000 = 1,350,000. With this coupon refundOf gives 1,250,000, and the
  // balance comes out even only if settling has charged the same.
  payment.discount = 100_000;
  pay(payment.id);
  deliveries.withdraw(one);
  expect(money()).toBe(before);
});

test("an order that nobody pays ends by itself", () => {
  // Has to come before confirm, or its timer would run on the real clock.
  jest.useFakeTimers();
  const before = gold();
  const { id } = deliveries.confirm(order(whole));
  jest.advanceTimersByTime(15 * 60_000 + 1000);
  expect(gold()).toBe(before);
  expect(() => pay(id)).toThrow(expect.objectContaining({ code: "EXPIRED" }));
});
