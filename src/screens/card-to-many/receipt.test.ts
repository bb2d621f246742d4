import { getMessage } from "./receipt";

test("a receipt's text names what is known, and no status that the app doesn't know", () => {
  const receipt = {
    recipientName: "علی نوری",
    recipientIdentifier: "6037991234567893",
    bankName: "بانک ملی ایران",
    amount: "1500000",
    description: "",
    createdAt: Date.UTC(2026, 11, 17, 10, 35, 7),
    sourceDepositNumber: "1001-100001-1",
  };
  expect(getMessage({ ...receipt, status: "CANCELLED" })).toBe(
    [
      "علی نوری",
      "بانک ملی ایران",
      "تاریخ و ساعت: ۲۶ آذر ۱۴۰۵ ۱۴:۰۵:۰۷",
      "پرداخت از: 1001-100001-1",
      "پرداخت به: 6037991234567893",
      "مبلغ: ۱٬۵۰۰٬۰۰۰ ریال",
      "وضعیت: ناموفق",
    ].join("\n"),
  );
  expect(getMessage({ ...receipt, status: "REVERSED" })).toContain("وضعیت: نامشخص");
});
