/*
 * Drives the search sheet as a customer would, through a small page with buttons that open and
 * close it. The first test follows the way into a category and back, the second the closing of the
 * sheet around a service that takes time to start. The service itself is replaced by mockRun,
 * whose return value decides whether the sheet has something to wait for.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useRef } from "react";
import { Pressable } from "react-native";
import type { LayoutSection, LayoutService } from "@/core/service-actions";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { ServicesSearchBottomSheet } from "./ServicesSearchBottomSheet";

jest.mock("react-native-safe-area-context", () => require("react-native-safe-area-context/jest/mock").default);
jest.mock("@/design/frames/CommonBottomSheet");
jest.mock("@/design/frames/sheet-scroll", () => ({ SheetFlatList: require("react-native").FlatList }));

/**
 * The name has to begin with "mock": Jest lifts jest.mock above the other statements and lets its
 * factory refer only to outer variables named so.
 */
const mockRun = jest.fn<unknown, [LayoutService]>();
jest.mock("@/shell/services/useServices", () => ({
  useServices: () => ({ getLinkAction: (service: LayoutService) => () => mockRun(service) }),
}));

const service = (persianName: string, comingSoon = false) => ({ persianName, comingSoon }) as LayoutService;
const sections = [
  { type: "SERVICE_SET", headerName: "قبض", services: [service("قبض آب"), service("خلافی", true)] },
  { type: "SERVICE_SET", headerName: "کارت", services: [service("صدور کارت")] },
] as LayoutSection[];

function Page() {
  const sheet = useRef<CommonBottomSheetRef>(null);
  return (
    <>
      <Pressable aria-label="open" onPress={() => sheet.current?.present()} />
      <Pressable aria-label="close" onPress={() => sheet.current?.dismiss()} />
      <ServicesSearchBottomSheet ref={sheet} sections={sections} />
    </>
  );
}

const press = (text: string) => fireEvent.press(screen.getByText(text));
const pressLabel = (label: string) => fireEvent.press(screen.getByLabelText(label));
/**
 * Matches both placeholders, the one for all services and the one inside a category.
 */
const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText(/^(نام|جستجو)/), text);
const shows = (...texts: string[]) => texts.map((text) => screen.queryByText(text) !== null);

test("the customer walks into a category, searches there, and finds all categories again afterwards", async () => {
  await render(<Page />);
  await pressLabel("open");
  expect(shows("قبض", "۲ خدمت", "کارت", "۱ خدمت", "قبض آب")).toEqual([true, true, true, true, false]);
  // Blanks are trimmed away, so the categories stay instead of a search result.
  await type("  ");
  expect(shows("۲ خدمت")).toEqual([true]);

  await press("۲ خدمت");
  expect(shows("قبض آب", "به زودی", "صدور کارت")).toEqual([true, true, false]);
  // Inside the first category only its own two services are searched; the card service belongs to
  // the other one, so nothing is found.
  await type("کارت");
  expect(shows("موردی یافت نشد")).toEqual([true]);
  await pressLabel("بازگشت");
  expect(shows("جستجو خدمات", "۲ خدمت", "۱ خدمت")).toEqual([true, true, true]);

  // Leaves text in the field on purpose: closing has to clear it, or the next opening would show
  // results instead of the categories.
  await type("کارت");
  await pressLabel("close");
  await pressLabel("open");
  expect(shows("۲ خدمت", "۱ خدمت")).toEqual([true, true]);
});

test("the sheet closes once its service has started, unless it was opened anew meanwhile", async () => {
  await render(<Page />);
  const start = async () => {
    await pressLabel("open");
    await type("آب");
    await press("قبض آب");
  };
  // mockRun returns undefined here, so the sheet closes at once.
  await start();
  expect(shows("جستجو خدمات")).toEqual([false]);

  let settle = () => {};
  // Keeps the service pending until settle is called, which lets the test act in between.
  const answer = () => new Promise<void>((resolve) => (settle = resolve));
  mockRun.mockClear().mockImplementation(answer);
  await start();
  // A second press while the first is still running must not start the service again.
  await press("قبض آب");
  expect(mockRun).toHaveBeenCalledTimes(1);
  expect(shows("جستجو خدمات")).toEqual([true]);
  await act(async () => settle());
  expect(shows("جستجو خدمات")).toEqual([false]);

  // The answer belongs to the first opening. By the time it settles, the sheet has been closed and
  // opened again, so it must stay.
  await start();
  await pressLabel("close");
  await pressLabel("open");
  await act(async () => settle());
  expect(shows("جستجو خدمات")).toEqual([true]);
});
