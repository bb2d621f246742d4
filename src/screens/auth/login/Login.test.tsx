/*
 * Runs the login page inside a small router tree with the app's real layouts, and checks who ends
 * up signed in and on which page. The version request and the biometric login are spies, so each
 * test decides what they answer. `openApp` renders the tree and lets the fake clock run, so that
 * whatever the start sets off by itself has happened before a test goes on.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { router, Stack } from "expo-router";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { DeviceEventEmitter, NativeModules, Text } from "react-native";
import * as client from "@/core/api/client";
import { useAppStore } from "@/core/app-store";
import { LAST_LOGIN_USER_ID, useAuthStore } from "@/core/auth-store";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import { items } from "@/core/testing/secure-store";
import { toastService } from "@/core/toast";
import { AuthLayout } from "@/screens/auth/AuthLayout";
import { redirectSystemPath } from "@/shell/entry/native-intent";
import { AppLayout } from "@/shell/tabs/AppLayout";
import { Login } from "./Login";

// Pins the app's version to 1.0.0 and inherits the rest from the real object. Announced versions
// are measured against it: 0.0.1 is older, 999.0.0 is newer. `__esModule` is set by hand, as a
// spread may lose it and default imports would break.
jest.mock("expo-constants", () => {
  const actual = jest.requireActual("expo-constants");
  return {
    ...actual,
    __esModule: true,
    default: Object.create(actual.default, { expoConfig: { value: { version: "1.0.0" } } }),
  };
});

/**
 * Catches every GET made through `apiClient`, not just the one for the version.
 */
const getVersion = jest.spyOn(client.apiClient, "get");
const logInByFingerprint = jest.spyOn(client, "logInByBiometrics");
const session = { token: "new", step: "FINALIZED", userId: "ali" } as const;
const info = jest.spyOn(toastService, "info").mockReturnValue();

const announce = (code: string) => getVersion.mockResolvedValue(answerOf({ code }));
const wait = () => act(() => jest.advanceTimersByTimeAsync(5000));

async function openApp(initialUrl = "/auth/login") {
  await renderRouter(
    {
      _layout: () => (
        <QueryClientProvider client={queryClient}>
          <Stack />
        </QueryClientProvider>
      ),
      "auth/_layout": AuthLayout,
      "auth/login/index": Login,
      "auth/registration/index": () => null,
      home: () => <Text>home</Text>,
      "(app)/_layout": AppLayout,
      "(app)/archive/[id]": () => <Text>receipt</Text>,
    },
    { initialUrl },
  );
  await wait();
}

beforeEach(() => {
  // Clears the recorded calls but keeps the mocked answers, so a rejection set by one test would
  // reach the next if the defaults weren't set again below.
  jest.clearAllMocks();
  queryClient.clear();
  // With `bioRequested` left true, the fingerprint button would no longer press itself.
  useAppStore.setState({ biometric: { enabled: true }, bioRequested: false });
  useAuthStore.setState({ token: null, userId: null, step: null });
  announce("0.0.1");
  logInByFingerprint.mockResolvedValue({ status: 200, success: true, data: session });
});

describe("with the biometric login on", () => {
  const fingerprint = () => screen.getByRole("button", { name: "ورود با اثر انگشت" });

  test.each([
    ["no newer version", () => announce("0.0.1")],
    ["a failed check for one", () => getVersion.mockRejectedValue(new Error("offline"))],
  ])("the app's start signs in without a press, given %s", async (_case, prepare) => {
    // Runs after `beforeEach` and so overrides its answer. A failed check must count as no update,
    // or the button would wait forever.
    prepare();
    await openApp();
    expect(logInByFingerprint).toHaveBeenCalledTimes(1);
    expect(screen.getByText("home")).toBeOnTheScreen();
  });

  test("a newer version comes first; a press signs in all the same", async () => {
    announce("999.0.0");
    await openApp();
    expect(logInByFingerprint).not.toHaveBeenCalled();
    // The waiting update holds back only the automatic press; the button's own `onPress` doesn't
    // ask about it.
    await fireEvent.press(fingerprint());
    await wait();
    expect(screen.getByText("home")).toBeOnTheScreen();
  });

  test("a cancelled prompt doesn't come back by itself", async () => {
    logInByFingerprint.mockRejectedValue(new Error("cancelled"));
    await openApp();
    // Should the way there and back mount the button anew, its effect runs again, and
    // `bioRequested` has to hold it back.
    await fireEvent.press(screen.getByText("ورود با شماره تلفن"));
    await fireEvent.press(screen.getByText("ورود با رمز عبور"));
    await wait();
    expect(fingerprint()).toBeOnTheScreen();
    expect(screen.getByRole("button", { name: "ورود" })).not.toBeBusy();
    expect(logInByFingerprint).toHaveBeenCalledTimes(1);
  });

  test("who signs out stays signed out, though the fingerprint hasn't been asked for yet", async () => {
    await useAuthStore.getState().signIn("old", "FINALIZED", { userId: "ali" });
    await openApp("/archive/12");
    // The app opened on a receipt, so no prompt has been shown yet. The login page that now
    // appears must not undo the sign-out by pressing its own button.
    await act(() => useAuthStore.getState().signOut());
    await wait();
    expect(fingerprint()).toBeOnTheScreen();
    expect(logInByFingerprint).not.toHaveBeenCalled();
  });

  test("an answer that comes once another way in was chosen signs nobody in", async () => {
    let arrive: (answer: Awaited<ReturnType<typeof client.logInByBiometrics>>) => void = () => {};
    // The promise's callback runs at once, so `arrive` is set before the app opens, and the login
    // stays pending until the test calls it.
    logInByFingerprint.mockReturnValue(new Promise((resolve) => (arrive = resolve)));
    await openApp();
    await fireEvent.press(screen.getByText("ورود با شماره تلفن"));
    arrive({ status: 200, success: true, data: session });
    await wait();
    expect(useAuthStore.getState().token).toBeNull();
  });
});

test.each([
  ["its customer", "ali", "receipt"],
  ["another customer", "sara", "home"],
])("a link that starts the app waits for the sign-in of %s", async (_case, lastUser, opened) => {
  // The fingerprint signs in "ali". When he was also the last user, the link's receipt opens;
  // after "sara" it is dropped for home.
  items.set(LAST_LOGIN_USER_ID, lastUser);
  await openApp(redirectSystemPath({ path: "tiksabnk://archive/12" }));
  expect(screen.getByText(opened)).toBeOnTheScreen();
});

test("who signs in over somebody's session finds none of their pages behind home", async () => {
  useAuthStore.setState({ token: "old", userId: "sara", step: "FINALIZED" });
  await openApp("/archive/12");
  await act(async () => router.push("/auth/login"));
  await wait();
  expect(screen.getByText("home")).toBeOnTheScreen();
  // Seeing home isn't enough: the receipt opened in sara's session could still lie beneath it.
  expect(router.canGoBack()).toBe(false);
});

test("a link that comes before the sign-in takes nothing typed away", async () => {
  useAppStore.setState({ biometric: { enabled: false } });
  await openApp();
  // Looked up anew at each call, as the link may have the page rendered again; what counts is the
  // text.
  const field = () => screen.getByLabelText("شماره همراه/ کد ملی");
  await fireEvent.changeText(field(), "09120000001");
  await act(async () => router.push("/archive/12"));
  await wait();
  expect(field()).toHaveDisplayValue("09120000001");
});

test("the keyboard takes the room of heading and registration, and leaves the fields as they are", async () => {
  useAppStore.setState({ biometric: { enabled: false } });
  await openApp();
  const field = screen.getByLabelText("شماره همراه/ کد ملی");
  await act(async () => DeviceEventEmitter.emit("keyboardDidShow", {}));
  expect(screen.queryByText("ورود با شماره تلفن")).toBeNull();
  expect(screen.queryByText("ثبت‌نام در تیکسابانک")).toBeNull();
  // Compares the very same element, as a field mounted anew would lose its focus.
  expect(screen.getByLabelText("شماره همراه/ کد ملی")).toBe(field);
  await act(async () => DeviceEventEmitter.emit("keyboardDidHide", {}));
  expect(screen.getByText("ورود با شماره تلفن")).toBeOnTheScreen();
  expect(screen.getByText("ثبت‌نام در تیکسابانک")).toBeOnTheScreen();
});

test.each([
  ["is on", 1, async () => true],
  ["is off", 0, async () => false],
  ["can't be asked about", 0, () => Promise.reject(new Error("no permission"))],
])("a VPN that %s raises %i warnings", async (_case, times, isVpnConnected) => {
  // Has to be there before the app opens, and is removed before the expectation, so that a failing
  // one doesn't leave it to later tests.
  NativeModules.VpnStatusModule = { isVpnConnected };
  useAppStore.setState({ biometric: { enabled: false } });
  await openApp();
  delete NativeModules.VpnStatusModule;
  expect(info).toHaveBeenCalledTimes(times);
});
