/** What a customer takes for the same, or has only one of on the keyboard. */
const ALIKE = [
  "یيىئ",
  "کك",
  "هةۀ",
  "اآأإٱ",
  "وؤ",
  ...Array.from({ length: 10 }, (_, digit) => String.fromCharCode(0x30 + digit, 0x660 + digit, 0x6f0 + digit)),
];
/** Blanks and half-spaces, the line that lengthens a word, and marks above or below letters. */
const PASSED_OVER = "[\\s\\u200b-\\u200f\\u0640\\u064b-\\u065f]*";

/**
 * Finds what was typed in a text, however either is spelt: with a blank, a half-space or nothing between its words, and
 * with the letters of any keyboard. Every search within the app compares by it; a blank one finds everything.
 */
export function searchPattern(typed: string): RegExp {
  const letters = Array.from(typed.replace(new RegExp(PASSED_OVER, "g"), ""), (letter) => {
    const alike = ALIKE.find((letters) => letters.includes(letter));
    return alike ? `[${alike}]` : letter.replace(/[\\^$.*+?()[\]{}|/]/, "\\$&");
  });
  return new RegExp(letters.join(PASSED_OVER), "iu");
}

/** What is searched for at the bank, in the letters of a Persian keyboard. */
export const toPersianLetters = (text: string) => text.replace(/ي/g, "ی").replace(/ك/g, "ک");
