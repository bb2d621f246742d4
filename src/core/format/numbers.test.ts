import {
  addPanSpaces,
  decimalPlaces,
  en2fa,
  fa2en,
  formatNumberWithSeparator,
  getExpirationDate,
  getMobileProvider,
  keepGroupOrder,
  keepPercentOrder,
  moneyFormat,
  normalizeContact,
  normalizeMobileNumber,
  num2mixed,
  num2persian,
  toFaNum,
  toLatinDigits,
  wholeRials,
} from "./numbers";

test.each([
  [0, "صفر"],
  ["0.0", "صفر"],
  ["abc", "صفر"],
  ["", "صفر"],
  [-0, "صفر"],
  [10, "ده"],
  [20, "بیست"],
  [21, "بیست و یک"],
  [100, "یکصد"],
  [110, "یکصد و ده"],
  [120, "یکصد و بیست"],
  [121, "یکصد و بیست و یک"],
  [905, "نهصد و پنج"],
  [1000, "یک هزار"],
  [1001, "یک هزار و یک"],
  ["1,234", "یک هزار و دویست و سی و چهار"],
  [1000000, "یک میلیون"],
  [
    "9007199254740993",
    "نه بیلیارد و هفت بیلیون و یکصد و نود و نه میلیارد و دویست و پنجاه و چهار میلیون و هفتصد و چهل هزار و نهصد و نود و سه",
  ],
  ["12.50", "دوازده ممیز پنج دهم"],
  ["0.05", "صفر ممیز پنج صدم"],
  [-0.5, "منفی صفر ممیز پنج دهم"],
  ["0.0001", "صفر ممیز یک ده\u200cهزارم"],
  ["0.00000000001999", "صفر ممیز یک صد\u200c\u200cمیلیاردم"],
  ["1" + "0".repeat(65), "یکصد دسیلیارد"],
  ["1" + "0".repeat(66), "خارج از محدوده"],
  ["-1" + "0".repeat(66), "خارج از محدوده"],
])("%s in words", (value, words) => {
  expect(num2persian(value)).toBe(words);
});

test("the mixed form keeps digits before the scale words only", () => {
  expect(num2mixed("12005000.5")).toBe("۱۲ میلیون و ۵ هزار ممیز پنج دهم");
});

test.each([
  [0, "۰"],
  ["1234567.8919", "۱٬۲۳۴٬۵۶۷٫۸۹۲"],
  [" 12 ", "۱۲"],
  ["", ""],
  ["  ", ""],
  [null, ""],
  [undefined, ""],
  ["12a", ""],
  ["1,000", ""],
])("toFaNum(%p) is %p", (value, shown) => {
  expect(toFaNum(value)).toBe(shown);
});

test("digits change their script, and only they and commas do", () => {
  expect(en2fa("1,290.5x")).toBe("۱،۲۹۰.۵x");
  expect(fa2en("۱،۲۹۰ ٣")).toBe("1,290 ٣");
  expect(toLatinDigits("۰۱۲۳۴۵۶۷۸۹ ٠١٢٣٤٥٦٧٨٩ کد،")).toBe("0123456789 0123456789 کد،");
});

test.each([
  [18_500_000.75, "18500000"],
  ["18500000.00", "18500000"],
  ["18,500,000.00", "18500000"],
  ["۱٬۲۵۰٬۰۰۰٫۵ ریال", "1250000"],
  ["90071992547409931", "90071992547409931"],
  ["-500", "0"],
  [1e21, "0"],
  ["نامشخص", "0"],
  [undefined, "0"],
])("the whole rials of %p are %p", (balance, rials) => {
  expect(wholeRials(balance)).toBe(rials);
});

test("grouping", () => {
  expect([123, 1234567].map(moneyFormat)).toEqual(["۱۲۳", "۱،۲۳۴،۵۶۷"]);
  expect([0, 999, "1000", "12 345.67", "", null].map(formatNumberWithSeparator)).toEqual([
    "0",
    "999",
    "1,000",
    "1,234,567",
    "",
    "",
  ]);
});

test("a percent sign stands on the same side with and without words", () => {
  expect(keepPercentOrder("سود ۲۳٪، 5% کارمزد")).toBe("سود ۲۳\u200f٪، 5\u200f% کارمزد");
});

test("groups of digits behind Persian words keep their order", () => {
  expect(keepGroupOrder("شماره حساب: 1001-100001-1\n1001-1 - 5 کارت")).toBe(
    "شماره حساب: \u200e1001-100001-1\n1001-1 - 5 کارت",
  );
  expect(keepGroupOrder("کارت ۶۲۱۹ ۸۶۱۰ ۱۲۳۴ ۵۶۷۸ در ۱۴۰۵")).toBe("کارت \u200e۶۲۱۹ ۸۶۱۰ ۱۲۳۴ ۵۶۷۸ در ۱۴۰۵");
});

test.each([
  ["6219861012345678", "6219 8610 1234 5678"],
  ["6219861012345678901", "621 9861 0123 4567 8901"],
  ["IR12345678", "IR 1234 5678"],
  ["1234 5678-9012", "1234 5678-9012"],
  ["", ""],
  [undefined, ""],
])("addPanSpaces(%p) is %p", (pan, spaced) => {
  expect(addPanSpaces(pan)).toBe(spaced);
});

test.each([
  ["+98 912 345 6789", "09123456789"],
  ["00989123456789", "09123456789"],
  ["9123456789", "09123456789"],
  ["0912345678900", "09123456789"],
  ["", ""],
])("mobile number %p becomes %p", (typed, number) => {
  expect(normalizeMobileNumber(typed)).toBe(number);
});

test.each([
  ["+98 912 345 6789", "09123456789"],
  ["+98 (0)912 345 6789", "09123456789"],
  ["0098 0912 345 6789", "09123456789"],
  ["+98 912 345 67890", undefined],
  ["9809123456", undefined],
])("contact %p becomes %p", (kept, number) => {
  expect(normalizeContact(kept)).toBe(number);
});

test.each([
  ["0912", "همراه اول"],
  ["+98935", "ایرانسل"],
  ["09211234567", "رایتل"],
  ["091", null],
  ["02188", null],
])("operator of %p is %p", (number, operator) => {
  expect(getMobileProvider(number)).toBe(operator);
});

test("card expiry and decimal places", () => {
  expect(getExpirationDate("5", "12")).toBe("140512");
  expect([3, 0.1, 2.25, 1e-7, 1.5e-7, 1e21, NaN, Infinity, "0.5"].map(decimalPlaces)).toEqual([
    0, 1, 2, 7, 7, 0, 0, 0, 0,
  ]);
});
