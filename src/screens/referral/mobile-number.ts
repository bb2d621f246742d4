import { normalizeMobileNumber } from "@/core/format/numbers";

export const MOBILE_NUMBER_LENGTH = 11;

/**
 * Writes a number from the customer's contacts as it is dialled at home: with 0 in the place of the country's 98.
 * Fewer than ten digits may still become anything.
 */
export const completeMobileNumber = (digits: string): string =>
  digits.length < 10 ? digits : normalizeMobileNumber(digits);
