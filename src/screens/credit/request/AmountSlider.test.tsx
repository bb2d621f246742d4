import { render, screen } from "@testing-library/react-native";
import { AmountSlider, normalizeSliderAmount } from "./AmountSlider";

test.each([
  ["rounds down to the grid", 94, { min: 0, max: 95, step: 10 }, 90],
  ["rounds a half up", 15, { min: 0, max: 95, step: 10 }, 20],
  ["reaches a largest amount off the grid", 95, { min: 0, max: 95, step: 10 }, 95],
  ["keeps to the grid where that amount lies too near below it", 94, { min: 0, max: 94, step: 10 }, 90],
  ["counts from the smallest amount", 12, { min: 5, max: 50, step: 10 }, 15],
  ["leaves no error of decimals", 0.3000001, { min: 0, max: 1, step: 0.1 }, 0.3],
  ["rounds half a decimal step up", 0.25, { min: 0, max: 1, step: 0.1 }, 0.3],
  ["takes what is no number for the smallest amount", NaN, { min: 5, max: 50, step: 10 }, 5],
])("%s", (_case, raw, { min, max, step }, expected) => {
  expect(normalizeSliderAmount(raw, min, max, step)).toBe(expected);
});

test("the sum that the bank has accepted stands there as it will be lent, also off the grid", async () => {
  const amount = { title: "مبلغ", min: 20, max: 95, step: 10, value: 74, minLabel: [], maxLabel: [] };
  await render(<AmountSlider amount={amount} value={74} onValueChange={() => {}} disabled={false} />);
  screen.getByText("۷۴");
});
