import { useFonts } from "expo-font";
import * as SplashScreen from "expo-splash-screen";
import { act, renderRouter, screen } from "expo-router/testing-library";
import { AppState, Text } from "react-native";
import { useAppStore } from "@/core/app-store";
import { RootLayoutCore } from "./RootLayoutCore";

jest.mock("expo-font", () => ({ ...jest.requireActual("expo-font"), useFonts: jest.fn() }));
jest.mock("expo-splash-screen");
jest.mock("./AppSheets", () => ({ __esModule: true, default: () => null }));
jest.mock("./NotificationManager", () => ({ __esModule: true, default: () => null }));

const page = () => null;
const fonts = jest.mocked(useFonts);

/** The rest of the root stack. */
const others = { auth: page, account: page, "(app)/_layout": page, "(app)/start": page, "+not-found": page };

async function openApp() {
  await renderRouter({ _layout: () => <RootLayoutCore />, index: () => <Text>first page</Text>, ...others });
  await act(() => jest.advanceTimersByTimeAsync(100));
}

test.each([
  ["while the fonts load", [false, null], false],
  ["with the fonts", [true, null], true],
  ["without fonts that can't be had", [false, new Error("no such font")], true],
] as const)("the first page %s", async (_case, result, isShown) => {
  fonts.mockReturnValue([...result]);
  jest.mocked(SplashScreen.hide).mockClear();
  await openApp();
  expect(screen.queryByText("first page") !== null).toBe(isShown);
  expect(SplashScreen.hide).toHaveBeenCalledTimes(isShown ? 1 : 0);
});

test("coming back to the app checks the fingerprints again", async () => {
  const listen = jest.mocked(AppState.addEventListener).mockClear();
  fonts.mockReturnValue([true, null]);
  await openApp();
  const sync = jest.fn(async () => {});
  useAppStore.setState({ syncBiometricAvailability: sync });
  const listeners = listen.mock.calls.filter(([event]) => event === "change").map(([, listener]) => listener);

  listeners.forEach((listener) => listener("background"));
  expect(sync).not.toHaveBeenCalled();
  listeners.forEach((listener) => listener("active"));
  expect(sync).toHaveBeenCalledTimes(1);
});
