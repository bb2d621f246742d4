import { toLatinDigits } from "@/core/format/numbers";

/** A code as it is sent; code boxes keep it as a list of digits. */
export function toCodeText(value: string | string[] | undefined): string {
  return toLatinDigits([value ?? ""].flat().join("").trim());
}

/** "رمز پویا: 123456": the digits behind the word, not an amount in front of it. */
const CODE_IN_MESSAGE = /(?:رمز|کد)[^:]*:\s*(\d{4,10})/;

export function findCode(message: string): string | undefined {
  return CODE_IN_MESSAGE.exec(toLatinDigits(message))?.[1];
}

/** From when on another code may be asked for. */
export function getSendAgainDate(): number {
  return Date.now() + 120_000;
}
