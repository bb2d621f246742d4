import { sanitizeNumbers, toLatinDigits } from "@/core/format/numbers";

export interface TextRules {
  /** Drops everything but digits. */
  onlyNumbers?: boolean;
  /** Largest value of a numbers-only field. */
  maxNumber?: number;
  maxLength?: number;
  validator?: (text: string) => boolean;
  /** Takes the place of the digit rules; null leaves a text to them. */
  normalizeText?: (text: string) => string | null | undefined;
}

/** The text that a field takes over when the user turns `shown` into `typed`; undefined refuses the change. */
export function acceptText(typed: string, shown: string, rules: TextRules): string | undefined {
  const { onlyNumbers = false, maxNumber = Infinity, maxLength = Infinity, validator, normalizeText } = rules;
  const latin = toLatinDigits(typed);
  const normalized = normalizeText?.(latin) ?? undefined;
  const text = normalized ?? (onlyNumbers ? sanitizeNumbers(latin) : latin);
  const refused =
    (onlyNumbers && normalized === undefined && Number(text) > maxNumber) ||
    text.length > maxLength ||
    validator?.(text) === false ||
    (text === shown && typed !== shown);
  return refused ? undefined : text;
}
