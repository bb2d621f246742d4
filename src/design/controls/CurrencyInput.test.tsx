/*
 * Checks the two amount fields and the text that puts an amount into words, mounted in a real form
 * through renderInForm. Typed texts go in with fireEvent.changeText, and the tests compare what
 * the box displays with what the form stores, since the two differ in digits and separators. The
 * common limit is a mock shared by the whole file: unless a test sets it, it is undefined and sets
 * no bound. Several tests run the same steps on both field styles, which have to agree on the
 * stored value.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { CurrencyInput, CurrencyInputController, CurrencyText } from "./CurrencyInput";
import { renderInForm } from "./test-form";

/**
 * The mock prefix lets the hoisted jest.mock factory refer to this constant, and the arrow
 * function in the factory puts off reading it until a field renders.
 */
const mockCommonLimit = jest.fn<number | undefined, []>();
jest.mock("@/core/remote-config", () => ({ useMaxInputValue: () => mockCommonLimit() }));

// Takes back the limit of 20000 that one test sets, which would otherwise refuse larger amounts in
// later tests.
afterEach(() => mockCommonLimit.mockReset());

const box = () => screen.getByLabelText("مبلغ");

// The last digit is the rial part and the digits before it are toman: 15 gives 1 and 5. In the
// longest row the toman part is 9007199254740993, which as a number would become 9007199254740992,
// so its words prove that the amount stays a text.
test.each([
  ["5", "پنج ریال"],
  ["10", "یک تومان"],
  ["15", "یک تومان و پنج ریال"],
  ["15.00", "یک تومان و پنج ریال"],
  ["1000000", "یکصد هزار تومان"],
  ["1000005", "یکصد هزار تومان و پنج ریال"],
  [
    "90071992547409931",
    "نه بیلیارد و هفت بیلیون و یکصد و نود و نه میلیارد و دویست و پنجاه و چهار میلیون و هفتصد و چهل هزار و نهصد و نود و سه تومان و یک ریال",
  ],
])("%s rials in words, in both field styles", async (amount, words) => {
  await renderInForm(
    { amount },
    <>
      <CurrencyInputController name="amount" />
      <CurrencyInput name="amount" />
    </>,
  );
  expect(screen.getAllByText(words)).toHaveLength(2);
});

// Five rials keep their words even with showRialPart off, because there is no toman part to show
// instead. The short form divides by ten million: 25,000,000 rials are 2.5 million toman.
test("CurrencyText can leave out the rials, and be short", async () => {
  await render(
    <>
      <CurrencyText value={15} showRialPart={false} />
      <CurrencyText value={5} showRialPart={false} />
      <CurrencyText value={0} />
      <CurrencyText value={25_000_000} compact />
    </>,
  );
  for (const text of ["یک تومان", "پنج ریال", "صفر تومان", "۲٫۵ میلیون تومان"]) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
});

test("shows a typed amount grouped in Persian digits and stores plain ones, however large", async () => {
  const changed = jest.fn();
  const form = await renderInForm(
    { amount: "" },
    <CurrencyInputController name="amount" label="مبلغ" onChangeText={changed} />,
  );
  await fireEvent.changeText(box(), "۰۱۲۳");
  expect(box()).toHaveDisplayValue("۱۲۳");
  expect(form.getValues("amount")).toBe("123");
  await fireEvent.changeText(box(), "۱۲۳90071992547409931");
  expect(box()).toHaveDisplayValue("۱۲٬۳۹۰٬۰۷۱٬۹۹۲٬۵۴۷٬۴۰۹٬۹۳۱");
  expect(form.getValues("amount")).toBe("12390071992547409931");

  await fireEvent.press(screen.getByLabelText("پاک کردن"));
  expect(box()).toHaveDisplayValue("");
  expect(changed).toHaveBeenLastCalledWith("");
});

// As a number the typed 9007199254740993 rounds to 9007199254740992, still one above the largest
// safe integer, so the change is refused.
test("an amount that is sent as a number can't outgrow what a number holds", async () => {
  const largest = String(Number.MAX_SAFE_INTEGER);
  const form = await renderInForm(
    { amount: largest },
    <>
      <CurrencyInputController name="amount" label="مبلغ" sentAsNumber />
      <CurrencyInput name="amount" label="مبلغ انتقال" sentAsNumber />
    </>,
  );
  for (const label of ["مبلغ", "مبلغ انتقال"]) {
    await fireEvent.changeText(screen.getByLabelText(label), "9007199254740993");
    expect(form.getValues("amount")).toBe(largest);
  }
});

test.each([
  ["CurrencyInputController", CurrencyInputController],
  ["CurrencyInput", CurrencyInput],
])("%s refuses an amount above its own limit, or else above the common one", async (_, Field) => {
  mockCommonLimit.mockReturnValue(20000);
  const form = await renderInForm(
    { amount: "10000" },
    <>
      <Field name="amount" label="مبلغ" maxNumber={10000} />
      <Field name="amount" label="مبلغ انتقال" />
    </>,
  );
  await fireEvent.changeText(box(), "۱۰٬۰۰۱");
  expect(form.getValues("amount")).toBe("10000");
  await fireEvent.changeText(screen.getByLabelText("مبلغ انتقال"), "20,001");
  expect(form.getValues("amount")).toBe("10000");
  // The limit itself is allowed. Both boxes are bound to the same form value, so this one sees the
  // 10000 stored before.
  await fireEvent.changeText(screen.getByLabelText("مبلغ انتقال"), "20,000");
  expect(form.getValues("amount")).toBe("20000");
});

test("an empty amount has no words, a typed zero has some in the lighter field", async () => {
  await renderInForm({ amount: "" }, <CurrencyInput name="amount" label="مبلغ" />);
  expect(screen.queryByText(/تومان/)).toBeNull();
  await fireEvent.changeText(box(), "0");
  expect(screen.getByText("صفر تومان")).toBeOnTheScreen();
  await fireEvent.changeText(box(), "1234567");
  expect(box()).toHaveDisplayValue("1,234,567");
});

// A fraction is dropped rather than read as two more digits, which would make 1850000 of
// 18,500.00. A point put into 123 is ignored instead, as cutting there would leave 1.
test.each([
  ["a pasted fraction", "", "18,500.00", "18500"],
  ["a Persian one beside words, over another amount", "18500", "مبلغ: ۱۸٬۵۰۰٫۰۰ ریال", "18500"],
  ["a point typed in the middle", "123", "1.23", "123"],
])("%s leaves an amount what it is", async (_name, amount, text, expected) => {
  const form = await renderInForm(
    { first: amount, second: amount },
    <>
      <CurrencyInputController name="first" label="مبلغ" />
      <CurrencyInput name="second" label="مبلغ" />
    </>,
  );
  for (const box of screen.getAllByLabelText("مبلغ")) await fireEvent.changeText(box, text);
  expect(form.getValues()).toEqual({ first: expected, second: expected });
});
