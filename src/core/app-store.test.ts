import * as LocalAuthentication from "expo-local-authentication";
import { AppState } from "react-native";
import { BIO_TOKEN, BIOMETRIC_ENABLED, SECURE_PAYMENT, useAppStore } from "./app-store";
import * as crashReports from "./crash-reports";
import { storage } from "./storage";
import { items, prompt } from "./testing/secure-store";

jest.mock("expo-local-authentication");

const reportWarning = jest.spyOn(crashReports, "reportWarning").mockReturnValue();
const reasons = () => reportWarning.mock.calls.map(([, context]) => context?.tags?.biometric_reason);
const store = () => useAppStore.getState();

beforeEach(async () => {
  jest.clearAllMocks();
  items.clear();
  await store().enableBiometric("finger");
  await store().enableSecurePayment();
  jest.clearAllMocks();
});

describe("reading the biometric token", () => {
  test.each([
    ["the user cancels", new Error("User canceled the authentication"), true, []],
    ["the user cancels, in other words", "Authentication was CANCELLED", true, []],
    ["the sensor fails for once", new Error("Sensor is busy"), true, ["temporary_error"]],
    ["no fingerprint is left", new Error("No biometrics are currently enrolled"), false, ["permanent_error"]],
  ])("when %s", async (_, failure, staysOn, reported) => {
    prompt.mockRejectedValueOnce(failure);
    await expect(store().getBiometricToken()).resolves.toBeNull();
    expect(store().biometric.enabled).toBe(staysOn);
    expect(store().securePayment.enabled).toBe(true);
    expect(items.has(BIO_TOKEN)).toBe(staysOn);
    expect(reasons()).toEqual(reported);
  });

  test.each([
    [BIOMETRIC_ENABLED, "flag_missing"],
    [BIO_TOKEN, "token_missing"],
  ])("without %s switches biometric login off", async (key, reason) => {
    items.delete(key);
    await expect(store().getBiometricToken()).resolves.toBeNull();
    expect(store().biometric.enabled).toBe(false);
    expect(reasons()).toEqual([reason]);
  });

  test("is shared: many ask, one prompt", async () => {
    await expect(Promise.all([store().getBiometricToken(), store().getBiometricToken()])).resolves.toEqual([
      "finger",
      "finger",
    ]);
    expect(prompt).toHaveBeenCalledTimes(1);
  });

  test("shows no prompt in the background", async () => {
    const before = AppState.currentState;
    AppState.currentState = "background";
    await expect(store().getBiometricToken()).resolves.toBeNull();
    AppState.currentState = before;
    expect(prompt).not.toHaveBeenCalled();
    expect(store().biometric.enabled).toBe(true);
  });

  test("gives up after a minute, and the next read asks anew", async () => {
    jest.useFakeTimers();
    prompt.mockReturnValueOnce(new Promise(() => {}));
    const read = store().getBiometricToken();
    await jest.advanceTimersByTimeAsync(60_000);
    jest.useRealTimers();
    await expect(read).resolves.toBeNull();
    expect(reasons()).toEqual(["read_timeout"]);
    await expect(store().getBiometricToken()).resolves.toBe("finger");
  });
});

test("a refused prompt leaves biometric login off", async () => {
  await store().disableBiometric();
  prompt.mockRejectedValueOnce(new Error("User canceled"));
  await store().enableBiometric("finger");
  expect(store().biometric.enabled).toBe(false);
  expect(items.has(BIOMETRIC_ENABLED)).toBe(false);
});

test.each([
  ["none enrolled", () => Promise.resolve(false), false, "not_enrolled"],
  ["a check that fails", () => Promise.reject(new Error("busy")), true, "enrollment_check"],
])("coming back to the app with %s", async (_, isEnrolled, staysOn, reason) => {
  jest.mocked(LocalAuthentication.isEnrolledAsync).mockImplementationOnce(isEnrolled);
  await store().syncBiometricAvailability();
  expect(store().biometric.enabled).toBe(staysOn);
  expect(reasons()).toEqual([reason]);
});

test("settings come back after a restart; when they cannot be read, payments stay guarded", async () => {
  store().toggleShowPassword();
  const shown = store().showPassword;
  useAppStore.setState(useAppStore.getInitialState());
  await store().hydrate();
  expect(store()).toMatchObject({
    isLoading: false,
    biometric: { enabled: true },
    securePayment: { enabled: true },
    showPassword: shown,
  });

  items.delete(SECURE_PAYMENT);
  await store().hydrate();
  expect(store().securePayment.enabled).toBe(false);

  const getItem = jest.spyOn(storage, "getItem").mockRejectedValue(new Error("The key store is broken"));
  await store().hydrate();
  getItem.mockRestore();
  expect(store()).toMatchObject({ isLoading: false, biometric: { enabled: false }, securePayment: { enabled: true } });
});
