import { act } from "react";
import { createRoot } from "react-dom/client";
import { Text } from "react-native";
import { Accordion } from "./Accordion";

jest.mock("react-native-worklets", () => require("react-native-worklets/lib/module/mock"));
jest.mock("react-native-reanimated", () => {
  Object.assign(globalThis, { matchMedia: () => ({ matches: false }) });
  return require("react-native-reanimated/mock");
});

const sections = ["الف", "ب"].map((title) => ({ value: title, title, content: <Text>پاسخ</Text> }));

beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true }));

test.each(["filled", "outlined"] as const)(
  "each %s section opens and closes by itself, at one press",
  async (variant) => {
    document.body.innerHTML = "<div></div>";
    const root = createRoot(document.body.firstElementChild!);
    await act(() => root.render(<Accordion variant={variant} sections={sections} />));
    const headers = Array.from(document.querySelectorAll<HTMLElement>("[aria-expanded]"));
    const state = () => headers.map((header) => header.getAttribute("aria-expanded") === "true");
    const press = (index: number) => act(() => headers[index]?.click());

    await press(0);
    await press(1);
    expect(state()).toEqual([true, true]);
    await press(0);
    expect(state()).toEqual([false, true]);
    expect(document.querySelectorAll("[inert]")).toHaveLength(1);
  },
);
