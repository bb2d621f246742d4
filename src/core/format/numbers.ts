const PERSIAN_DIGITS = "۰۱۲۳۴۵۶۷۸۹";

/** Latin digits and commas to Persian ones. */
export function en2fa(value: unknown): string {
  return String(value)
    .replace(/[0-9]/g, (digit) => PERSIAN_DIGITS.charAt(Number(digit)))
    .replace(/,/g, "،");
}

/** Persian digits and commas to Latin ones; Arabic digits stay (see `toLatinDigits`). */
export function fa2en(text: string): string {
  return text.replace(/[۰-۹]/g, (digit) => String(PERSIAN_DIGITS.indexOf(digit))).replace(/،/g, ",");
}

/** What a Persian or an Arabic keyboard types, as Latin digits; everything else stays. */
export function toLatinDigits(text: string): string {
  return text.replace(/[۰-۹٠-٩]/g, (digit) => String(digit.charCodeAt(0) & 0xf));
}

/** Only the Latin digits of a text; convert Persian ones first. */
export function sanitizeNumbers(text: string): string {
  return text.replace(/[^0-9]/g, "");
}

export function sanitizeAlphaNumericEnglish(text: string): string {
  return text.replace(/[^a-zA-Z0-9]/g, "");
}

export function parseFormattedNumber(value: string | number | null | undefined): string {
  return sanitizeNumbers(String(value ?? ""));
}

/** A text that `Number` reads, from one that came grouped or in Persian digits: "1,250,000" is 1250000. */
export function plainNumber(text: string): string {
  return toLatinDigits(text).replace(/[,،٬]/g, "").replace("٫", ".").trim();
}

/**
 * What an amount field takes of a balance: its whole rials, nothing being 0. A fraction is cut off, or its digits would
 * make the amount a hundred times as large; and digit by digit, because a large balance would change as a number.
 */
export function wholeRials(balance: string | number | null | undefined): string {
  return /^\d+(?![\de])/.exec(plainNumber(String(balance ?? "")))?.[0] ?? "0";
}

/** Groups a text of digits by three from the right. Digits stay digits, so no amount is too large for it. */
export function groupDigits(digits: string, separator = ","): string {
  return digits.replace(/\d(?=(?:\d{3})+$)/g, `$&${separator}`);
}

/** A decimal point is dropped like every other non-digit. */
export function formatNumberWithSeparator(value: string | number | null | undefined): string {
  return groupDigits(parseFormattedNumber(value));
}

const persianFormat = new Intl.NumberFormat("fa-IR");

/** A number as screens show it: ۱٬۲۳۴٫۵. What is no number gives the empty text. */
export function toFaNum(value: string | number | null | undefined): string {
  if (value == null || (typeof value === "string" && !value.trim())) return "";
  const number = Number(value);
  return Number.isNaN(number) ? "" : persianFormat.format(number);
}

/** An amount that isn't known is no zero. */
export const inRials = (amount: string | number | undefined) => {
  const figure = toFaNum(amount);
  return figure ? `${figure} ریال` : "نامشخص";
};

/** The fraction digits of the shortest text that reads back as the same number. */
export function decimalPlaces(value: unknown): number {
  if (typeof value !== "number" || !Number.isFinite(value)) return 0;
  const [digits = "", negativeExponent] = String(value).split("e-");
  return negativeExponent ? Number(negativeExponent) : (digits.split(".")[1]?.length ?? 0);
}

/** Groups every character by three, not only digits. */
export function moneyFormat(value: unknown): string {
  return en2fa(value).replace(/.(?=(?:.{3})+$)/g, "$&،");
}

/** Card numbers, and the account part of an IBAN, in groups of four. */
export function addPanSpaces(pan: string | number | null | undefined, group = 4): string {
  return pan ? String(pan).replace(new RegExp(`\\B(?=(?:\\d{${group}})+(?!\\d))`, "g"), " ") : "";
}

/**
 * Behind a Persian letter the groups of an account's number, 1001-100001-1, or of a card's would be drawn from right to
 * left. An invisible mark before it keeps their order.
 */
export const keepGroupOrder = (text: string): string =>
  text.replace(/([\u0620-\u06d3][^A-Za-z\n]*?)([\d۰-۹]+(?:-[\d۰-۹]+)+|[\d۰-۹]{4}(?: [\d۰-۹]{4}){3})/g, "$1\u200e$2");

/**
 * A percent sign follows its number, to the left of it. Without an invisible mark between them that would hold only
 * behind a Persian letter.
 */
export const keepPercentOrder = (text: string): string => text.replace(/[\d۰-۹](?=[%٪])/g, "$&\u200f");

/** Card expiry as the bank's six digits; `yy` is a year of the Jalali 1400s. */
export function getExpirationDate(yy: string, mm: string): string {
  return `14${yy.padStart(2, "0")}${mm.padStart(2, "0")}`;
}

/** An Iranian mobile number as 09 and nine digits, also from +98…, +98 (0)… and 0098…. */
export function normalizeMobileNumber(text: string): string {
  return sanitizeNumbers(text)
    .replace(/^(00)?98/, "")
    .replace(/^9/, "09")
    .slice(0, 11);
}

/** For a field's `normalizeText`: phones keep their contacts as +98 912 …, which is too long for the field. */
export const normalizeContact = (text: string): string | undefined =>
  /^(00)?980?9\d{9}$/.test(sanitizeNumbers(text)) ? normalizeMobileNumber(text) : undefined;

const MOBILE_OPERATORS: [prefixes: RegExp, name: string][] = [
  [/^09(1\d|9[0-6])/, "همراه اول"],
  [/^09(0[0-5]|3[035-9]|41)/, "ایرانسل"],
  [/^092[0-3]/, "رایتل"],
  [/^0932/, "تالیا"],
  [/^0998/, "شاتل موبایل"],
];

/** The operator, known from the first four digits on. */
export function getMobileProvider(text: string): string | null {
  const number = normalizeMobileNumber(text);
  return MOBILE_OPERATORS.find(([prefixes]) => prefixes.test(number))?.[1] ?? null;
}

const AND = " و ";
const ZERO = "صفر";
const UP_TO_TWENTY =
  ",یک,دو,سه,چهار,پنج,شش,هفت,هشت,نه,ده,یازده,دوازده,سیزده,چهارده,پانزده,شانزده,هفده,هجده,نوزده,بیست".split(",");
const TENS = ",,بیست,سی,چهل,پنجاه,شصت,هفتاد,هشتاد,نود".split(",");
const HUNDREDS = ",یکصد,دویست,سیصد,چهارصد,پانصد,ششصد,هفتصد,هشتصد,نهصد".split(",");
/** The word for 1000 to the power of the index. */
const SCALES = (
  ",هزار,میلیون,میلیارد,بیلیون,بیلیارد,تریلیون,تریلیارد,کوآدریلیون,کادریلیارد,کوینتیلیون,کوانتینیارد," +
  "سکستیلیون,سکستیلیارد,سپتیلیون,سپتیلیارد,اکتیلیون,اکتیلیارد,نانیلیون,نانیلیارد,دسیلیون,دسیلیارد"
).split(",");
/** The name of the last place, by the count of fraction digits. */
const PLACES = [
  "",
  "دهم",
  "صدم",
  "هزارم",
  "ده\u200cهزارم",
  "صد\u200cهزارم",
  "میلیونوم",
  "ده\u200cمیلیونوم",
  "صدمیلیونوم",
  "میلیاردم",
  "ده\u200cمیلیاردم",
  "صد\u200c\u200cمیلیاردم",
];

function groupInWords(group: number): string {
  const rest = group % 100;
  return [
    HUNDREDS[Math.floor(group / 100)],
    ...(rest <= 20 ? [UP_TO_TWENTY[rest]] : [TENS[Math.floor(rest / 10)], UP_TO_TWENTY[rest % 10]]),
  ]
    .filter(Boolean)
    .join(AND);
}

function integerInWords(digits: string, writeGroup: (group: number) => string): string {
  const groups = groupDigits(digits).split(",").map(Number);
  return (
    groups
      .map((group, at) => group && `${writeGroup(group)} ${SCALES[groups.length - 1 - at]}`.trimEnd())
      .filter(Boolean)
      .join(AND) || ZERO
  );
}

function numberInWords(value: unknown, writeGroup: (group: number) => string): string {
  const text = String(value).replace(/[^0-9.-]/g, "");
  const [, minus, integer = "", decimals = ""] = /^(-?)(\d*)(?:\.(\d*))?/.exec(text) ?? [];
  if (!/[1-9]/.test(integer + decimals)) return ZERO;
  if (integer.length > 66) return "خارج از محدوده";
  const fraction = decimals.replace(/0+$/, "").slice(0, PLACES.length - 1);
  return [
    minus && "منفی",
    integerInWords(integer, writeGroup),
    fraction && `ممیز ${integerInWords(fraction, groupInWords)} ${PLACES[fraction.length]}`,
  ]
    .filter(Boolean)
    .join(" ");
}

/** A number in words. Give large amounts as text: a text keeps every digit. */
export function num2persian(value: string | number): string {
  return numberInWords(value, groupInWords);
}

/** Like `num2persian`, with digits instead of words before each scale word: ۱۲ میلیون و ۵۰۰ هزار. */
export function num2mixed(value: string | number): string {
  return numberInWords(value, en2fa);
}

export default num2persian;
