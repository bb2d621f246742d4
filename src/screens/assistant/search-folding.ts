import { toLatinDigits } from "@/core/format/numbers";

/** Makes spellings alike that a customer takes for the same. For Persian and Latin texts the length stays. */
export function foldText(text: string): string {
  return toLatinDigits(text)
    .replace(/ي/g, "ی")
    .replace(/ك/g, "ک")
    .replace(/\u200c/g, " ")
    .toLocaleLowerCase("fa");
}

export function normalizeSearch(text: string): string {
  return foldText(text).replace(/\s+/g, " ").trim();
}
