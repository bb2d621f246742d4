import { sanitizeNumbers, toLatinDigits } from "@/core/format/numbers";

export interface TextRules {
  /** Drops everything but digits. */
  onlyNumbers?: boolean;
  /** The number is an amount: of a pasted one with a fraction the whole part is taken. */
  isAmount?: boolean;
  /** Largest value of a numbers-only field. */
  maxNumber?: number;
  maxLength?: number;
  validator?: (text: string) => boolean;
  /** Takes the place of the digit rules; null leaves a text to them. */
  normalizeText?: (text: string) => string | null | undefined;
}

/** Behind a point, or behind the comma of who writes points between thousands. */
const FRACTION = /^([^.٫]*\d)[.٫]\d+(?=\D*$)|^(.*[.٫]\d{3}),\d\d?(?=\D*$)/;
/** A rial has no thousandths: 500.000 is half a million. Behind a separator of thousands the point is another one. */
const THOUSANDS = /^\D*[1-9]\d{0,2}[.٫]\d{3}\D*$/;

/** Without its point, "18,500.00" would be a hundred times as much. A point typed by itself changes nothing. */
function digitsOfAmount(latin: string, shown: string) {
  const isPasted = latin.replace(/[.٫]/, "") !== toLatinDigits(shown);
  return sanitizeNumbers(isPasted && !THOUSANDS.test(latin) ? latin.replace(FRACTION, "$1$2") : latin);
}

/** The text that a field takes over when the user turns `shown` into `typed`; undefined refuses the change. */
export function acceptText(typed: string, shown: string, rules: TextRules): string | undefined {
  const { onlyNumbers = false, isAmount, maxNumber = Infinity, maxLength = Infinity, validator, normalizeText } = rules;
  const latin = toLatinDigits(typed);
  const normalized = normalizeText?.(latin) ?? undefined;
  const digits = () => (isAmount ? digitsOfAmount(latin, shown) : sanitizeNumbers(latin));
  const text = normalized ?? (onlyNumbers ? digits() : latin);
  const refused =
    (onlyNumbers && normalized === undefined && Number(text) > maxNumber) ||
    text.length > maxLength ||
    validator?.(text) === false ||
    (text === shown && typed !== shown);
  return refused ? undefined : text;
}

const SEPARATED_DIGITS = /^\p{Nd}\P{Nd}\p{Nd}$/u;

/** Where the caret belongs in a text that the app rewrote: before the characters that followed it. */
export function caretPlace(text: string, following: number, deletesForward = false): number {
  const place = Math.max(0, text.length - following);
  // A deleted separator comes back. Only the delete key may stand behind it: backspace would never pass it.
  const behindSeparator = SEPARATED_DIGITS.test(text.slice(Math.max(0, place - 2), place + 1));
  return behindSeparator && !deletesForward ? place - 1 : place;
}
