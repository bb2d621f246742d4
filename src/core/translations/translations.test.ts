/*
 * Checks lookups and gap filling in both tones' shared texts.
 */
import translations from ".";

test.each([
  ["common:buttons.later", "فعلا نه"],
  ["buttons.later", "فعلا نه"],
  ["newAddress:index.title", "آدرس جدید"],
  ["issueCard:confirmation.buttons.confirmAndPay", "تایید و پرداخت"],
])("%s is a text in either tone", (key, text) => {
  expect(translations.t(key)).toBe(text);
  // The friendly tone has none of these texts, so they come from the formal fallback.
  expect(translations.t(key, { lng: "FRIENDLY" })).toBe(text);
});

test("a name is filled in as it is written", () => {
  // Escaping would turn "&" into "&amp;".
  expect(translations.t("openAccount:success.description", { name: "علی & رضا" })).toMatch(/^علی & رضا حساب/);
});
