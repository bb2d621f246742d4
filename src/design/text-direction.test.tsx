/*
 * Checks the string that a text finally draws: whether a right-to-left mark stands where a line
 * needs one, and that text styled to run left to right has none.
 */
import { render, screen } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { directionOf } from "./styles";
import { Body1, Body4 } from "./text";

// Puts the real hook back in place of a mock, since the mark is what these cases look for.
jest.unmock("./text-direction");
// The mocked one doesn't tell the texts inside it where they are.
jest.unmock("react-native/Libraries/Text/Text");

const card = "6063 7300";

test.each<[string, ReactNode, string]>([
  ["a kick-off", "۱۴۰۳/۰۱/۰۱ - ۱۸:۳۰", "<۱۴۰۳/۰۱/۰۱ - ۱۸:۳۰"],
  ["a Latin beginning", ["VIP", " کارت"], "<VIP کارت"],
  ["a Latin line", "کارت\nVIP\n12,000", "کارت\n<VIP\n12,000"],
  ["a Persian beginning", "«کارت» VIP", "«کارت» VIP"],
  ["an amount with its unit", [12_000, <Body4 key="unit"> Rial</Body4>], "12000 Rial"],
  ["a part in another style", ["VIP ", <Body4 key="more">Gold</Body4>], "<VIP Gold"],
])("on Android a mark turns %s right to left, if it needs one", async (_case, text, shown) => {
  // The table writes `<` where a mark is expected, as U+200F can't be seen in source; it is
  // swapped in just before comparing.
  await render(<Body1 testID="text">{text}</Body1>);
  expect(screen.getByTestId("text")).toHaveTextContent(shown.replaceAll("<", "\u200f"));
});

// `getByText` matches the whole string, so an added mark would make the query fail.
test("what is to run left to right gets no mark", async () => {
  await render(<Body1 style={directionOf(card)}>{card}</Body1>);
  expect(screen.getByText(card)).toBeOnTheScreen();
});
