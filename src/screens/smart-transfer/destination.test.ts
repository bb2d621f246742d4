/*
 * Checks how the server's pattern is split into branches and how these recognise a destination.
 * extractDestination may find it anywhere in a text, while normalizeDestination accepts only a
 * text that is a destination from end to end.
 */
import {
  extractDestination,
  formatRecipientIdentifier,
  normalizeDestination,
  parseNamedGroupBranches,
} from "./destination";

/**
 * `^` and `$` stand outside the named groups and are lost when the pattern is split, so a card
 * inside a message can match. The `\\b` marks stand inside and stay: they keep the card branch
 * from taking 16 of the 17 digits in 60379912345678931.
 */
const pattern =
  "^(?<card>\\b\\d{4}(?:[ -]?\\d{4}){3}\\b)|(?<sheba>(?:\\bIR[ -]?|\\b)\\d{2}(?:[ -]?\\d){22}\\b)|(?<account>\\b\\d{3,4}-\\d+-\\d\\b)$";
const card = { type: "card", value: "6037991234567893" };
const sheba = { type: "sheba", value: "IR060170000000000000000001" };

test("the branches of a pattern come in its order, whatever stands around them and inside", () => {
  // `(?<!n)` is a lookbehind and no name, so it is passed over. The last group is never closed,
  // which ends the reading but keeps the two branches found before it.
  expect(parseNamedGroupBranches("^(?:(?<a>x(?:y|(z)))|(?<!n)(?<b>[0-9]))|(?<open>(")).toEqual([
    { name: "a", source: "x(?:y|(z))", priority: 0 },
    { name: "b", source: "[0-9]", priority: 1 },
  ]);
});

// Where a text holds two destinations, the branch order decides and not the position: in the
// second row the card, with priority 0, beats the account in front of it, with priority 2.
test.each<[string, object | undefined]>([
  ["سلام، ۵۰۰ هزار تومان به ۶۰۳۷ ۹۹۱۲ ۳۴۵۶ ۷۸۹۳ بزن", card],
  ["حساب 1001-100002-1 یا کارت 6037-9912-3456-7893", card],
  ["شبای من ir06 0170 0000 0000 0000 0000 01 است", sheba],
  ["060170000000000000000001", sheba],
  ["حساب 1001-100002-1", { type: "account", value: "1001-100002-1" }],
  ["60379912345678931", undefined],
  ["", undefined],
])("finds the destination in %p", (text, destination) => {
  expect(extractDestination(text, pattern)).toEqual(destination);
});

test.each<[string, object | undefined]>([
  ["۶۰۳۷ ۹۹۱۲ ۳۴۵۶ ۷۸۹۳", card],
  ["ir-060170000000000000000001", sheba],
  ["کارت 6037991234567893", undefined],
])("takes %p as a whole", (text, destination) => {
  expect(normalizeDestination(text, pattern)).toEqual(destination);
});

// The two functions differ on a broken branch. extractDestination joins all branches into one
// expression, which then fails as a whole; normalizeDestination tries them one by one and goes on
// to the next. A branch of an unknown kind can win in both, but has no conversion to a value.
test.each([
  ["no pattern", undefined, undefined, undefined],
  ["a branch of an unknown kind", `(?<phone>\\d{16})|${pattern}`, undefined, undefined],
  [
    "a branch that is no expression",
    `(?<card>[)|(?<sheba>\\d{16})`,
    undefined,
    { type: "sheba", value: `IR${card.value}` },
  ],
  [
    "a branch that also matches nothing",
    `(?<account>\\d*)|(?<card>x*)`,
    { type: "account", value: card.value },
    { type: "account", value: card.value },
  ],
])("%s", (_case, odd, found, whole) => {
  expect(extractDestination(card.value, odd)).toEqual(found);
  expect(normalizeDestination(card.value, odd)).toEqual(whole);
});

// Behind IR06 the other 22 digits are grouped from the right, which leaves 01 as a short group in
// front.
test.each([
  ["6037991234567893", "6037 9912 3456 7893"],
  ["IR060170000000000000000001", "IR06 01 7000 0000 0000 0000 0001"],
  ["1001-100002-1", "1001-100002-1"],
])("%s reads as %s", (identifier, shown) => {
  expect(formatRecipientIdentifier(identifier)).toBe(shown);
});
