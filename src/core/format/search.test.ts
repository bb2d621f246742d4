import { searchPattern } from "./search";

const found = (text: string, typed: string) => searchPattern(typed).exec(text)?.[0];

test.each([
  ["شارژ سیم‌کارت", "شارژ سیم کارت ", "شارژ سیم‌کارت"],
  ["کارت هدیه", "کارتهدیه", "کارت هدیه"],
  ["پیش‌بینی", "پيش بيني", "پیش‌بینی"],
  ["كارت هديه", "کارت‌هدیه", "كارت هديه"],
  ["قبض آب", "اب", "آب"],
  ["قبض گاز ۲۰", "گاز 2", "گاز ۲"],
  ["کارت VIP (طلایی)", "vip (", "VIP ("],
  ["طلای تَک", "تک", "تَک"],
  ["شارژ", "  ", ""],
  ["شارژ", "شارژ.", undefined],
  ["کارت به کارت", "کارت کارت", undefined],
])("in “%s”, “%s” finds %p", (text, typed, expected) => expect(found(text, typed)).toBe(expected));
