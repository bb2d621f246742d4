import { act, fireEvent, screen, within } from "@testing-library/react-native";
import { renderInForm } from "@/design/controls/test-form";
import { DateRangeFieldError } from "./DateRangeFieldError";
import { WheelDatePicker } from "./WheelDatePicker";

jest.mock("@/design/frames/CommonBottomSheet");

const open = () => fireEvent.press(screen.getByRole("button", { name: /^از تاریخ/ }));

async function openPicker(from: string) {
  const form = await renderInForm(
    { from, to: "" },
    <>
      <WheelDatePicker
        name="from"
        label="از تاریخ"
        disableHelperText
        defaultDate={{ jy: 1404, jm: 7, jd: 20 }}
        maxDate={{ jy: 1404, jm: 7, jd: 12 }}
      />
      <DateRangeFieldError fromName="from" toName="to" />
    </>,
  );
  await open();
  return form;
}

const wheel = (name: string) => within(screen.getByLabelText(name));
const confirm = () => fireEvent.press(screen.getByRole("button", { name: "تایید" }));

test("confirming an empty field writes the default date, no later than allowed", async () => {
  const form = await openPicker("");
  expect(form.getValues("from")).toBe("");
  await confirm();
  expect(form.getValues("from")).toBe("1404/07/12");
});

test("a date after the latest one is corrected at opening", async () => {
  const form = await openPicker("۱۴۰۴/۱۱/۰۳");
  expect(form.getValues("from")).toBe("1404/07/12");
});

test("the wheels choose by tap, by a screen reader and by coming to rest, and keep the day within the month", async () => {
  const form = await openPicker("1403/6/31");
  await fireEvent.press(wheel("ماه").getByText("آبان", { includeHiddenElements: true }));
  await fireEvent(screen.getByRole("adjustable", { name: "ماه", value: { text: "آبان" } }), "accessibilityAction", {
    nativeEvent: { actionName: "decrement" },
  });
  expect(form.getValues("from")).toBe("1403/6/31");
  await confirm();
  expect(form.getValues("from")).toBe("1403/07/30");

  await open();
  const years = screen.getByLabelText("سال").children[0] as NonNullable<typeof screen.root>;
  await fireEvent.scroll(years, { nativeEvent: { contentOffset: { y: 104 * 48 + 5 } } });
  await fireEvent(years, "momentumScrollEnd");
  await confirm();
  expect(form.getValues("from")).toBe("1404/07/12");
});

test("confirming takes the rows in the frames of wheels that still turn", async () => {
  const form = await openPicker("1403/6/31");
  const turn = async (name: string, row: number) => {
    const list = screen.getByLabelText(name).children[0] as NonNullable<typeof screen.root>;
    await fireEvent(list, "scrollBeginDrag");
    await fireEvent.scroll(list, { nativeEvent: { contentOffset: { y: row * 48 + 20 } } });
  };
  await turn("سال", 102);
  await turn("ماه", 11);
  await confirm();
  expect(form.getValues("from")).toBe("1402/12/29");
});

test("a range shows one error, that of its end first", async () => {
  const form = await openPicker("");
  await act(async () => form.setError("from", { message: "شروع" }));
  expect(screen.getByText("شروع")).toBeOnTheScreen();
  await act(async () => form.setError("to", { message: "پایان" }));
  expect(screen.getByText("پایان")).toBeOnTheScreen();
  expect(screen.queryByText("شروع")).toBeNull();
});
