export const MOBILE_NUMBER_LENGTH = 11;

/**
 * Writes a number from the customer's contacts as it is dialled at home: with 0 in the place of the country's 98.
 * Fewer than ten digits may still become anything.
 */
export function completeMobileNumber(digits: string): string {
  if (digits.length < 10) return digits;
  return digits.replace(/^(00)?98|^(?=9)/, "0").slice(0, MOBILE_NUMBER_LENGTH);
}
