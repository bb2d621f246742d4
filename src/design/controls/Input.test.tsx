/*
 * Exercises the form-bound inputs of both styles as a user would: type, clear, look at the
 * message, and read back what the form stored. The fields differ on purpose in one respect checked
 * here: an accepted change removes the error in InputController but leaves it in FormInput. Most
 * tests share the label behind box() and the form field called "field".
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { formatNumberWithSeparator } from "@/core/format/numbers";
import { endPress, forgetPress } from "@/core/press-rest";
import { takesTap } from "@/core/testing/tap";
import { PrimaryButton } from "./Button";
import { FormInput, type FormInputProps } from "./FormInput";
import { InputController, PasswordInputController } from "./Input";
import { renderInForm } from "./test-form";

const box = () => screen.getByLabelText("کد");
const problem = "کد نادرست است.";

test("an accepted change removes the field's error; a refused one and the clear button leave it", async () => {
  const stored = jest.fn();
  const form = await renderInForm(
    { field: "12" },
    <InputController name="field" label="کد" helperText="راهنما" onlyNumbers onChangeText={stored} />,
  );
  // The error is set from outside the fields, so act is needed to let the form's update render
  // before the next step.
  await act(async () => form.setError("field", { message: problem }));
  // Clearing stores an empty text without going through the change handler, which is where the
  // error is removed.
  await fireEvent.press(screen.getByLabelText("پاک کردن"));
  expect(stored).toHaveBeenLastCalledWith("");
  expect(box()).toHaveDisplayValue("");
  expect(screen.queryByLabelText("پاک کردن")).toBeNull();
  // The letter is refused by onlyNumbers, so the handler that would clear the error isn't reached.
  await fireEvent.changeText(box(), "x");
  expect(screen.getByText(problem)).toBeOnTheScreen();

  // Persian digits are accepted and stored as plain ones; with the error gone, the helper text
  // takes its place again.
  await fireEvent.changeText(box(), "۴۵");
  expect(form.getValues("field")).toBe("45");
  expect(screen.queryByText(problem)).toBeNull();
  expect(screen.getByText("راهنما")).toBeOnTheScreen();
});

// Zero is falsy but is not an empty value, so it must still reach formatValue.
test("a formatted field stores plain digits and shows a stored zero", async () => {
  const form = await renderInForm(
    { field: 0 },
    <InputController name="field" label="کد" onlyNumbers formatValue={formatNumberWithSeparator} />,
  );
  expect(box()).toHaveDisplayValue("0");
  // This is what a box showing 1,234 holds right after a 5 is typed at its end: the old separator
  // is dropped for storing and the digits are grouped afresh for display.
  await fireEvent.changeText(box(), "1,2345");
  expect(form.getValues("field")).toBe("12345");
  expect(box()).toHaveDisplayValue("12,345");
});

test.each([
  ["a field", <InputController key="field" name="field" label="کد" />],
  ["the lighter one", <FormInput key="field" name="field" label="کد" />],
])("whoever has mended %s can press the button again at once", async (_name, field) => {
  await renderInForm({ field: "" }, [field, <PrimaryButton key="go">ادامه</PrimaryButton>]);
  const button = () => screen.getByRole("button", { name: "ادامه" });
  // Starts from a clean state, as the record of the last press lies outside the components and
  // could carry over from another test.
  forgetPress();
  expect(takesTap(button())).toBe(true);
  endPress();
  expect(takesTap(button())).toBe(false);
  // Typing forgets the last press, so the button that just refused a tap takes one again.
  await fireEvent.changeText(box(), "1");
  expect(takesTap(button())).toBe(true);
});

test("a password can be seen once there is one", async () => {
  await renderInForm({ field: "" }, <PasswordInputController name="field" label="کد" />);
  // No button at all is expected: the eye needs a value, and password fields have no clear button
  // by default.
  expect(screen.queryByRole("button")).toBeNull();
  await fireEvent.changeText(box(), "s3cret");
  expect(box()).toHaveProp("secureTextEntry", true);
  await fireEvent.press(screen.getByLabelText("نمایش"));
  expect(box()).toHaveProp("secureTextEntry", false);
});

// Every row starts from a stored "12", so that result means the typed text was refused. The long
// paste loses its spaces before it is cut to 11 digits, and the text to format is cut after
// formatting.
test.each<[string, Partial<FormInputProps>, string, string]>([
  ["a number within its limit", { onlyNumbers: true, maxNumber: 1000 }, "1000", "1000"],
  ["a number beyond its limit", { onlyNumbers: true, maxNumber: 1000 }, "10001", "12"],
  ["a long paste", { onlyNumbers: true, maxLength: 11 }, "0912 345 6789 10", "09123456789"],
  ["a text to format", { formatter: (text) => text.toUpperCase(), maxLength: 3 }, "abcd", "ABC"],
  ["a text that is no good", { validator: () => false }, "13", "12"],
])("FormInput takes %s", async (_, rules, typed, stored) => {
  const form = await renderInForm({ field: "12" }, <FormInput name="field" label="کد" {...rules} />);
  await fireEvent.changeText(box(), typed);
  expect(form.getValues("field")).toBe(stored);
});

// FormInput doesn't call clearErrors, so the error stays, and the helper text stays hidden,
// although the new text is stored.
test("FormInput groups digits, shows an error alone and keeps it on a change", async () => {
  const form = await renderInForm(
    { field: "1234567" },
    <FormInput name="field" label="کد" helperText="راهنما" numberSeparator="," onlyNumbers />,
  );
  expect(box()).toHaveDisplayValue("1,234,567");
  await act(async () => form.setError("field", { message: problem }));
  await fireEvent.changeText(box(), "1,234,5678");
  expect(form.getValues("field")).toBe("12345678");
  expect(screen.getByText(problem)).toBeOnTheScreen();
  expect(screen.queryByText("راهنما")).toBeNull();
});
