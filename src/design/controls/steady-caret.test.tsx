import { act, screen } from "@testing-library/react-native";
import { CurrencyInput, CurrencyInputController } from "./CurrencyInput";
import { renderInForm } from "./test-form";

jest.mock("@/core/remote-config", () => ({ useMaxInputValue: () => 99_999 }));

test.each([
  ["a digit in the middle", CurrencyInputController, "123", "۱9|۲۳", "۱٬۹|۲۳"],
  ["the same in the lighter field", CurrencyInput, "123", "19|23", "1,9|23"],
  ["a digit that makes it too large", CurrencyInputController, "12345", "۱۲6|٬۳۴۵", "۱۲|٬۳۴۵"],
  ["backspace at a separator", CurrencyInputController, "1234", "۱|۲۳۴", "۱|٬۲۳۴"],
])("%s leaves the caret where the next key works on", async (_name, Field, amount, typed, expected) => {
  await renderInForm({ amount }, <Field name="amount" label="مبلغ" />);
  const box = screen.getByLabelText("مبلغ");
  const setSelection = jest.fn();
  const text = typed.replace("|", "");
  await act(async () => {
    const caret = typed.indexOf("|");
    box.props.onChange({
      nativeEvent: { text, selection: { start: caret, end: caret } },
      currentTarget: { setSelection },
    });
    box.props.onChangeText(text);
  });
  expect(box).toHaveDisplayValue(expected.replace("|", ""));
  expect(setSelection.mock.calls).toEqual([[expected.indexOf("|"), expected.indexOf("|")]]);
});
