/*
 * Checks when the update sheet opens and what its buttons do, with the installed version fixed at
 * 2.3.9. A mock takes the sheet's place: it records calls to present and dismiss, keeps the props
 * it was given and draws only the footer. The open helper prepares the server's answer, renders
 * and waits for the query.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { type Ref, useEffect, useImperativeHandle } from "react";
import { apiClient } from "@/core/api/client";
import { openBrowser } from "@/core/links";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import type { CommonBottomSheetProps } from "@/design/frames/CommonBottomSheet";
import { AppUpdateBottomSheet } from "./AppUpdateBottomSheet";

jest.mock("react-native-safe-area-context", () => require("react-native-safe-area-context/jest/mock").default);
jest.mock("expo-constants", () => ({ __esModule: true, default: { expoConfig: { version: "2.3.9" } } }));
// Resolves to nothing, so a press on the update button can be checked without opening a page.
jest.mock("@/core/links", () => ({ openBrowser: jest.fn(async () => {}) }));

const present = jest.fn();
const dismiss = jest.fn();
let sheetProps: CommonBottomSheetProps | undefined;

/**
 * The handle is attached before the parent's effects run, so the call to present finds it. The
 * body isn't rendered, so description and picture can't be looked up.
 */
function MockSheet({ ref, ...props }: CommonBottomSheetProps & { ref: Ref<object> }) {
  useImperativeHandle(ref, () => ({ present, dismiss }));
  useEffect(() => {
    sheetProps = props;
  });
  return props.footerComponent?.({});
}
// Jest lifts this call above the imports. That works because MockSheet is a hoisted function and
// its name begins with "mock", which Jest demands of outside names in a factory.
jest.mock("@/design/frames/CommonBottomSheet", () => ({ CommonBottomSheet: MockSheet }));

async function open(record: object | undefined) {
  // An undefined record stays undefined, to stand for an empty answer, while {} gets the defaults
  // but no code.
  const data = record && { description: "", imageUrl: "", downloadPageUrl: "https://example.com/app", ...record };
  jest.spyOn(apiClient, "get").mockResolvedValue(answerOf(data));
  await render(
    <QueryClientProvider client={queryClient}>
      <AppUpdateBottomSheet />
    </QueryClientProvider>,
  );
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
}

beforeEach(() => {
  // Clears the recorded calls but keeps implementations, so openBrowser still returns a promise.
  jest.clearAllMocks();
  queryClient.clear();
});
afterAll(() => queryClient.clear());

test.each([undefined, {}, { code: "2.3.9" }])("%j is no update", async (record) => {
  await open(record);
  expect(present).not.toHaveBeenCalled();
});

// Starting the update leaves the sheet open; only "later" dismisses it.
test("an update can be put off, or fetched from its page", async () => {
  await open({ code: "2.4.0", isForce: false });
  expect(present).toHaveBeenCalledTimes(1);
  expect(sheetProps?.disableClose).toBe(false);

  await fireEvent.press(screen.getByText("به‌روزرسانی"));
  expect(openBrowser).toHaveBeenCalledWith("https://example.com/app");
  expect(dismiss).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText("فعلا نه"));
  expect(dismiss).toHaveBeenCalled();
});

test("a forced update can't be put off", async () => {
  await open({ code: "2.4.0", isForce: true });
  expect(sheetProps?.disableClose).toBe(true);
  expect(screen.queryByText("فعلا نه")).toBeNull();
});
