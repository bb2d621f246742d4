import { sanitizeNumbers, toLatinDigits } from "@/core/format/numbers";

/** A code as it is sent; code boxes keep it as a list of digits. */
export function toCodeText(value: string | string[] | undefined): string {
  return toLatinDigits([value ?? ""].flat().join("").trim());
}

/** "رمز پویا: 123456": the digits behind the word, not an amount before or after them. */
const CODE_IN_MESSAGE = /(?:رمز|کد)[^:\d]*:\s*(\d{4,10})/;

/** The code of a message that came by itself; what only looks like one mustn't be sent. */
export function findCode(message: string): string | undefined {
  return CODE_IN_MESSAGE.exec(toLatinDigits(message))?.[1];
}

/** The code in what was typed or pasted, which may be the whole message; empty when it can't be told from other numbers. */
export function readCode(text: string): string {
  const latin = toLatinDigits(text);
  if (!/\p{L}/u.test(latin)) return sanitizeNumbers(latin);
  const behindWord = /(?:رمز|[کك]د)\D*(\d{4,10})(?!\d)/.exec(latin)?.[1];
  const [only = "", ...others] = latin.match(/\d+/g)?.filter(({ length }) => length >= 4 && length <= 10) ?? [];
  return behindWord ?? (others.length ? "" : only);
}

/** From when on another code may be asked for. */
export function getSendAgainDate(): number {
  return Date.now() + 120_000;
}
