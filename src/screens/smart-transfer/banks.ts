/*
 * Names the bank of a card number or an IBAN from a fixed table, without a request.
 * resolveLocalBankName cleans the text once, tries the card prefixes first and the IBAN code
 * second, and gives undefined when neither is in the table.
 */
import { sanitizeNumbers } from "@/core/format/numbers";
import type { DestinationType } from "./destination";

/** Each bank with its number in IBANs and the first digits of its cards. */
const banks: [name: string, ibanCode: string, ...cardStarts: string[]][] = [
  ["بانک مرکزی", "010", "636795", "636797"],
  ["بانک صنعت و معدن", "011", "627961"],
  ["بانک ملت", "012", "610433"],
  ["بانک رفاه کارگران", "013", "589463"],
  ["بانک مسکن", "014", "628023"],
  ["بانک سپه", "015", "589210"],
  ["بانک کشاورزی", "016", "603770", "639217"],
  ["بانک ملی ایران", "017", "603799"],
  ["بانک تجارت", "018", "627353", "585983"],
  ["بانک صادرات ایران", "019", "603769"],
  ["بانک توسعه صادرات", "020", "627648"],
  ["پست بانک ایران", "021", "627760"],
  ["بانک توسعه تعاون", "022", "502908"],
  ["موسسه اعتباری توسعه", "051", "628157"],
  ["بانک قوامین", "052", "639599"],
  ["بانک کارآفرین", "053", "627488", "502910"],
  ["بانک پارسیان", "054", "622106", "627884", "639194"],
  ["بانک اقتصاد نوین", "055", "627412"],
  ["بانک سامان", "056", "621986"],
  ["بانک پاسارگاد", "057", "502229", "639347"],
  ["بانک سرمایه", "058", "639607"],
  ["بانک سینا", "059", "639346"],
  ["بانک مهر ایران", "060", "606373"],
  ["بانک شهر", "061", "502806", "504706"],
  ["بانک آینده", "062", "636214"],
  ["بانک انصار", "063", "627381"],
  ["بانک گردشگری", "064", "505416", "505426"],
  ["بانک حکمت ایرانیان", "065", "636949"],
  ["بانک دی", "066", "502938"],
  ["بانک ایران زمین", "069", "505785"],
  ["بانک رسالت", "070", "504172"],
  ["موسسه اعتباری کوثر", "073", "505801"],
  ["موسسه اعتباری ملل", "075", "606256"],
  ["بانک خاورمیانه", "078", "585947"],
  ["بانک مهر اقتصاد", "079", "639370"],
  ["موسسه اعتباری نور", "080", "507677"],
];

/**
 * Only the first six digits count, so the bank is known while the rest of the card is still being
 * typed: 603799 is enough for بانک ملی ایران.
 */
const findBankOfCard = (digits: string) => banks.find(([, , ...starts]) => starts.includes(digits.slice(0, 6)))?.[0];
/** The bank's number stands behind the two check digits. */
const findBankOfIban = (digits: string) =>
  digits.length === 24 ? banks.find(([, code]) => code === digits.slice(2, 5))?.[0] : undefined;

/** The bank that a number names by itself, before anybody is asked. */
export function resolveLocalBankName(text: string, allowedTypes?: DestinationType[]): string | undefined {
  // A card prefix has six digits, so a shorter text can't match one.
  if (text.length < 6) return undefined;
  // Both searches compare plain digits. 060170000000000000000001 has 24 of them; its first six are
  // no card prefix, and the three behind the check digits 06 are 017, which gives بانک ملی ایران.
  const digits = sanitizeNumbers(text);
  // A missing list and an empty one both allow every kind. With "account" alone the result is
  // undefined, as neither search runs.
  const isAllowed = (type: DestinationType) => !allowedTypes?.length || allowedTypes.includes(type);
  return (
    (isAllowed("card") ? findBankOfCard(digits) : undefined) ??
    (isAllowed("sheba") ? findBankOfIban(digits) : undefined)
  );
}
