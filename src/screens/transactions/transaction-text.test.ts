/*
 * Checks the message that is shared for a transaction: the lines built from its facts for money
 * out, money in and an amount of zero, and the bank's own text in their place when there is one.
 */
import type { TransactionRecord } from "./api";
import { buildShareMessage } from "./transaction-text";

const transaction: TransactionRecord = {
  transactionId: "1",
  referenceNumber: "98765",
  date: "2026-12-17T10:35:07Z",
  transferAmount: "-250000",
  description: "خرید",
  serialNumber: "",
};

test.each<[string, Partial<TransactionRecord>, string[]]>([
  ["money out", {}, ["رسید تراکنش برداشت", "خرید", "مبلغ: ۲۵۰٬۰۰۰ ریال"]],
  ["money in, without a title", { transferAmount: 4000, description: "" }, ["رسید تراکنش واریز", "مبلغ: ۴٬۰۰۰ ریال"]],
  ["nothing", { transferAmount: 0 }, ["رسید تراکنش برداشت", "خرید", "مبلغ: ۰ ریال"]],
])("the text for others of %s", (_, change, lines) => {
  // 10:35:07 in UTC is expected as 14:05:07, and the reference number in the digits it came in.
  expect(buildShareMessage({ ...transaction, ...change }).split("\n")).toEqual([
    "تیکسابانک",
    ...lines,
    "تاریخ: ۲۶ آذر ۱۴۰۵ ۱۴:۰۵:۰۷",
    "کد رهگیری: 98765",
  ]);
});

test("the bank's own text is shared as it is", () => {
  expect(buildShareMessage({ ...transaction, shareText: "رسید" })).toBe("رسید");
});
