/*
 * Checks both select fields inside a real form: choosing, clearing, retrying a failed load, paging
 * and searching. The virtual list is replaced by a plain ScrollView that draws each row it
 * receives, so the counts measure the data the component hands over, not what would fit on a
 * screen. Results are read back from the form's values as well as from the screen.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { Fragment, type ReactNode } from "react";
import { AccessibilityInfo, ScrollView, type FlatListProps, type ListRenderItemInfo } from "react-native";
import { Autocomplete, FormAutocomplete } from "./Autocomplete";
import type { SelectOption } from "./BottomSheetList";
import { renderInForm } from "./test-form";

jest.mock("@/design/frames/CommonBottomSheet");
// A list that draws everything it is given.
const mockList = ({ data, renderItem, ListEmptyComponent, onEndReached }: FlatListProps<SelectOption>) => (
  <ScrollView {...{ onEndReached }}>
    {Array.from(data ?? [], (item) => (
      <Fragment key={item.value}>{renderItem?.({ item } as ListRenderItemInfo<SelectOption>)}</Fragment>
    ))}
    {data?.length === 0 ? (ListEmptyComponent as ReactNode) : null}
  </ScrollView>
);
jest.mock("@/design/frames/sheet-scroll", () => ({
  // Jest moves this call above the constants, so the arrow puts off reading `mockList` until a
  // list is drawn. A factory may name an outer variable only if the name begins with "mock".
  SheetFlatList: (props: FlatListProps<SelectOption>) => mockList(props),
}));

const options = Array.from({ length: 40 }, (_, index) => ({ value: index + 1, label: `شهر ${index + 1}` }));

const renderSelect = (Select: typeof Autocomplete | typeof FormAutocomplete, chosen = "") =>
  renderInForm({ city: chosen, cityLabel: chosen }, <Select name="city" label="شهر" options={options} />);

const openList = () => fireEvent.press(screen.getByRole("button", { name: /^شهر/ }));
/**
 * The digit keeps out the field itself, whose name here is the bare label.
 */
const shownOptions = () => screen.queryAllByRole("button", { name: /^شهر \d/ });
const countOptions = () => shownOptions().length;

test.each([
  ["Autocomplete", Autocomplete],
  ["FormAutocomplete", FormAutocomplete],
])("%s has its error read, stores value and label, and the error goes away", async (_, Select) => {
  const form = await renderSelect(Select);
  const read = jest.fn();
  // The hint is read at the moment the event is sent. Were the event to go out before the error is
  // rendered, the recorded hint would lack the message.
  jest
    .spyOn(AccessibilityInfo, "sendAccessibilityEvent")
    .mockImplementation(() => read(screen.getByRole("button", { name: "شهر" }).props.accessibilityHint));
  await act(async () => form.setError("cityLabel", { message: "شهر را انتخاب کنید." }, { shouldFocus: true }));
  expect(read.mock.calls).toEqual([["شهر را انتخاب کنید."]]);
  await openList();
  await fireEvent.press(screen.getByText("شهر 7"));
  expect(form.getValues()).toEqual({ city: 7, cityLabel: "شهر 7" });
  expect(screen.queryByText("شهر را انتخاب کنید.")).toBeNull();
  expect(countOptions()).toBe(0);
});

test("clearing empties both fields and opens nothing", async () => {
  const form = await renderSelect(Autocomplete, "شهر 7");
  await fireEvent.press(screen.getAllByLabelText("پاک کردن")[0]!);
  expect(form.getValues()).toEqual({ city: "", cityLabel: "" });
  expect(countOptions()).toBe(0);
});

test("options that failed to load are asked for again, instead of an empty list", async () => {
  const query = { isError: true, refetch: jest.fn() };
  await renderInForm({}, <Autocomplete name="city" label="شهر" options={[]} query={query} />);
  await openList();
  expect(query.refetch).toHaveBeenCalledTimes(1);
  expect(screen.queryByText("لیست خالی است")).toBeNull();
});

test("the list grows page by page, and a search begins anew", async () => {
  await renderSelect(Autocomplete);
  await openList();
  // The event climbs from the first row to the nearest ancestor with an `onEndReached` handler,
  // the ScrollView of the mock.
  const reachEnd = () => fireEvent(shownOptions()[0]!, "endReached");
  expect(countOptions()).toBe(15);
  await reachEnd();
  expect(countOptions()).toBe(30);
  // The third page holds the last 10 of the 40 options; the call after it finds 45 places for 40
  // matches and adds nothing.
  await reachEnd();
  await reachEnd();
  expect(countOptions()).toBe(40);

  const search = screen.getByPlaceholderText("جستجو...");
  // All 40 labels match this text, so the fall from 40 to 15 comes from the new search alone.
  await fireEvent.changeText(search, "شهر");
  expect(countOptions()).toBe(15);
  // Persian digits must find labels written with Latin ones.
  await fireEvent.changeText(search, "شهر ۱۲");
  expect(countOptions()).toBe(1);
  await fireEvent.changeText(search, "شهر 12 ");
  expect(countOptions()).toBe(1);
  await fireEvent.changeText(search, "شهر 41");
  expect(screen.getByText("موردی یافت نشد")).toBeOnTheScreen();
});
