/*
 * Checks that a number comes out the same whether it arrives whole or digit by digit.
 */
import { completeMobileNumber } from "./mobile-number";

/**
 * Feeds each result back in with the next digit, as an input does: nine digits of 9123456789 stay
 * as they are, and the tenth turns them into 09123456789.
 */
const type = (digits: string) => [...digits].reduce((text, digit) => completeMobileNumber(text + digit), "");

test.each([
  ["9123456789", "09123456789"],
  ["989123456789", "09123456789"],
  ["00989123456789", "09123456789"],
  ["9809123456789", "09123456789"],
  ["009809123456789", "09123456789"],
  ["09123456789", "09123456789"],
  ["091234567891", "09123456789"],
  ["9812345678", "12345678"],
  ["987654321", "987654321"],
])("%s becomes %s, pasted or typed", (digits, number) => {
  expect(completeMobileNumber(digits)).toBe(number);
  expect(type(digits)).toBe(number);
});
