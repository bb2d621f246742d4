import type { CreditRepayment } from "./repayment-api";
import { normalizeDecimalInput, toggleCreditInstallmentSelection, validateCollateralAmount } from "./rules";

describe("installments are chosen in their order, each loan by itself", () => {
  const item = (id: string, selectable = true) => ({ id, creditId: id.charAt(0), selectable }) as CreditRepayment;
  const items = [item("A0", false), item("A1"), item("B1"), item("A2"), item("B2"), item("A3")];

  test.each<[selected: string[], tapped: string, outcome: string[] | undefined]>([
    [[], "A1", ["A1"]],
    [[], "A2", undefined],
    [["A1"], "B1", ["A1", "B1"]],
    [["A1", "B1"], "A2", ["A1", "B1", "A2"]],
    [["A1", "A2"], "A1", undefined],
    [["A1", "A2"], "A2", ["A1"]],
    [["A1"], "A0", ["A1"]],
  ])("%j and a tap on %s", (selected, tapped, outcome) => {
    expect(toggleCreditInstallmentSelection(items, selected, tapped)).toEqual(outcome);
  });
});

test.each([
  ["12٫345", 0.01, "12.34"],
  [".5", 0.01, "0.5"],
  ["1.2.3", 0.01, "1.23"],
  ["1,", 0.01, "1."],
  ["12.7", 1, "12"],
  ["", 0.01, ""],
])("%s typed with the step %d is %s", (text, step, cleaned) => {
  expect(normalizeDecimalInput(text, step)).toBe(cleaned);
});

test.each([
  ["", 0.25, "required"],
  ["0", 0.25, "required"],
  ["5", 0.25, "exceeds"],
  ["0.3", 0.25, "step"],
  ["0.5", 0.25, undefined],
  ["4", 0.25, undefined],
  ["0.3", 0.1, undefined],
  // What the whole balance leaves behind the step's decimals.
  ["0.254", 0.25, "step"],
  ["3.4", 1, "step"],
])("a pledge of %s in steps of %d: %s", (text, step, problem) => {
  expect(validateCollateralAmount(text, { available: 4, step })).toBe(problem);
});
