/*
 * Renders the whole contact page with a made-up list of items and checks what presses lead to. The
 * share, clipboard and action functions are replaced by mocks that record their calls, while the
 * rows, the menu and the text building run for real. Each test sets its items through open, which
 * must fill mockItems before it renders.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { runConfigAction } from "@/core/config-rows";
import type { ContactUsItem } from "@/core/remote-config";
import { copyToClipboard } from "@/core/service-actions";
import { shareText } from "@/core/share";
import { ContactUsPage } from "./ContactUsPage";

jest.mock("react-native-safe-area-context", () => require("react-native-safe-area-context/jest/mock").default);
jest.mock("expo-router", () => ({ Stack: { Screen: () => null } }));
jest.mock("@/design/frames/CommonBottomSheet");
jest.mock("@/core/share", () => ({ shareText: jest.fn(async () => {}) }));
jest.mock("@/core/service-actions", () => ({ copyToClipboard: jest.fn(async () => {}) }));
// The rest of the module stays real, because the row needs normalizeConfigAction to turn an item's
// action into something pressable.
jest.mock("@/core/config-rows", () => ({
  ...jest.requireActual("@/core/config-rows"),
  runConfigAction: jest.fn(),
}));

/**
 * Jest lifts the mock factories above the imports and lets them refer to outside variables only
 * when the name starts with "mock". The list is read when the hook is called, so a later
 * assignment still counts.
 */
let mockItems: Partial<ContactUsItem>[] = [];
jest.mock("@/core/remote-config", () => ({
  useGetConfigsQuery: () => ({ data: { contactUs: { items: mockItems } } }),
  useConfig: () => undefined,
}));

const call = { actionType: "EXTERNAL", url: "tel:021" } as const;

async function open(...items: Partial<ContactUsItem>[]) {
  mockItems = items;
  await render(<ContactUsPage />);
}

// Forgets the recorded calls but keeps the mock implementations, so one test's presses cannot
// satisfy or break the expectations of the next.
beforeEach(() => jest.clearAllMocks());

test("a row runs its action, and the button in it only its own", async () => {
  await open({ title: "تلفن", value: "021", copyable: true, action: call });
  await fireEvent.press(screen.getByLabelText("کپی کردن، تلفن"));
  expect(copyToClipboard).toHaveBeenCalledWith("تلفن تیکسابانک\n\n021");
  expect(runConfigAction).not.toHaveBeenCalled();
  // The name starts with the icon's label, which comes from the "tel" in the address, followed by
  // the title.
  await fireEvent.press(screen.getByRole("button", { name: /^تماس با تلفن/ }));
  expect(runConfigAction).toHaveBeenCalledWith(call);
});

test("who can both share and copy is asked; both give the value meant for sharing", async () => {
  await open({ title: "نشانی", value: "تهران", shareValue: "تهران، ۱۵۱", copyable: true });
  // The menu is opened anew for each choice, since choosing either one must also close it.
  for (const choice of ["اشتراک‌گذاری", "کپی کردن"]) {
    await fireEvent.press(screen.getByLabelText("موارد بیشتر، نشانی"));
    await fireEvent.press(screen.getByText(choice));
    expect(screen.queryByText(choice)).toBeNull();
  }
  const text = "نشانی تیکسابانک\n\nتهران، ۱۵۱";
  expect(shareText).toHaveBeenCalledWith({ title: "ارتباط با تیکسابانک", text });
  expect(copyToClipboard).toHaveBeenCalledWith(text);
});

test("a row without anything to copy offers nothing", async () => {
  // Copying is allowed here, but there is no value to copy, and the empty address leaves the row
  // without a press of its own.
  await open({ title: "شعبه‌ها", copyable: true, action: { ...call, url: "" } });
  expect(screen.queryByRole("button")).toBeNull();
});
