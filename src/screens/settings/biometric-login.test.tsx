/*
 * Plays through switching biometric login on and off, and the guard on payments that needs it, on
 * the real settings and login pages inside a test router. The bank's answers, the secure store's
 * prompt and the system's settings are replaced by mocks. The app store and the query client are
 * shared by the tests, so they are reset before each one. The checks look at three places: the
 * switches on the screen, the requests to the bank and the items in the secure store.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { AxiosError } from "axios";
import { Stack } from "expo-router";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { AppState, Linking } from "react-native";
import { apiClient } from "@/core/api/client";
import { BIO_TOKEN, BIOMETRIC_ENABLED, SECURE_PAYMENT, useAppStore } from "@/core/app-store";
import { useConfirmStore } from "@/core/confirm";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import { canUseBiometricAuthentication, items, prompt } from "@/core/testing/secure-store";
import { wait } from "@/core/testing/wait";
import { toastService } from "@/core/toast";
import { AppSettingsPage } from "./AppSettingsPage";
import { BiometricPage } from "./BiometricPage";

// An iPhone whose customer has refused Face ID answers like this, and an Android that knows a face but no finger has
// somebody enrolled all the same.
jest.mock("expo-local-authentication", () => ({
  hasHardwareAsync: async () => false,
  supportedAuthenticationTypesAsync: async () => [2],
  isEnrolledAsync: async () => true,
}));
jest.mock("@/design/frames/CommonBottomSheet");

/**
 * A bare spy passes calls on to the real method, so an answer has to be set before a step that
 * posts.
 */
const post = jest.spyOn(apiClient, "post");
const info = jest.spyOn(toastService, "info").mockReturnValue();
const openSystemSettings = jest.spyOn(Linking, "sendIntent").mockResolvedValue();
/**
 * Looks the switch up anew at each use, so an expectation sees its current state.
 */
const row = (name: RegExp) => screen.getByRole("switch", { name });
const biometric = /بیومتریک$/;
const securePayment = /پرداخت امن/;

async function press(control: ReturnType<typeof row>) {
  await fireEvent.press(control);
  // Gives the asynchronous work that the press started time to settle before the next expectation.
  await wait();
}

async function openSettings() {
  const app = renderRouter(
    {
      _layout: () => (
        <QueryClientProvider client={queryClient}>
          <Stack />
        </QueryClientProvider>
      ),
      "settings/app": AppSettingsPage,
      "settings/biometric": BiometricPage,
    },
    { initialUrl: "/settings/app" },
  );
  await app;
  await wait();
  // A function, so that the path is read when a test asks and not when the page was opened.
  return { path: () => app.getPathname() };
}

beforeEach(async () => {
  // Forgets recorded calls but keeps the mocks' implementations. That is why the biometric check
  // is set to true again below: the third test leaves it at false.
  jest.clearAllMocks();
  jest.spyOn(apiClient, "get").mockResolvedValue(answerOf({ settings: { tone: "FORMAL", layout: "NORMAL" } }));
  canUseBiometricAuthentication.mockReturnValue(true);
  queryClient.clear();
  // The second test ends with the token still stored, which would otherwise carry over into the
  // next one.
  await useAppStore.getState().disableBiometric();
  await useAppStore.getState().disableSecurePayment();
});

test("a password switches it on, which lets payments be guarded; switched off, it is gone here and at the bank", async () => {
  const { path } = await openSettings();
  await press(row(securePayment));
  // As long as biometric login is off, the press yields this hint and the switch stays off.
  expect(info.mock.calls).toEqual([["ابتدا بیومتریک را فعال کنید."]]);
  expect(row(securePayment)).not.toBeChecked();

  await press(row(biometric));
  expect(path()).toBe("/settings/biometric");
  // Typed in Persian digits; the request below must carry the same number in Latin ones.
  await fireEvent.changeText(screen.getByLabelText("شماره همراه/ کد ملی"), "۰۹۱۲۰۰۰۰۰۰۱");
  await fireEvent.changeText(screen.getByLabelText("رمز عبور"), "secret");
  post.mockResolvedValue(answerOf({ bioToken: "finger" }));
  await press(screen.getByRole("button", { name: "فعال‌سازی" }));
  // Comparing the whole list also proves that there was just one request. The third argument is
  // left out of the comparison.
  expect(post.mock.calls.map(([url, body]) => [url, body])).toEqual([
    ["/gw/v1/banking/iam/bio/create-token", { identifier: "09120000001", password: "secret" }],
  ]);
  expect(path()).toBe("/settings/app");
  expect(row(biometric)).toBeChecked();
  expect(items.get(BIO_TOKEN)).toBe("finger");

  await press(row(securePayment));
  expect(row(securePayment)).toBeChecked();

  post.mockResolvedValue(answerOf(null));
  await press(row(biometric));
  expect(post).toHaveBeenLastCalledWith("/gw/v1/banking/iam/bio/revoke", { bioToken: "finger" }, expect.anything());
  expect(row(biometric)).not.toBeChecked();
  // Filtering for the keys that are left makes a failure name the one that wasn't removed.
  expect([BIO_TOKEN, BIOMETRIC_ENABLED].filter((key) => items.has(key))).toEqual([]);
  // Switching biometric login off doesn't take the guard on payments with it.
  expect(row(securePayment)).toBeChecked();

  // Without the finger the password proves who wants payments to go unguarded.
  const answer = async (how: "handleCancel" | "handleConfirm") => {
    await press(row(securePayment));
    // Read after the press, because the press creates the request whose id the answer has to
    // carry.
    const sheet = useConfirmStore.getState();
    await act(async () => sheet[how](sheet.requestId));
    await wait();
  };
  // Cancelling comes first, as confirming ends the state that both answers need.
  await answer("handleCancel");
  expect(row(securePayment)).toBeChecked();
  await answer("handleConfirm");
  expect(row(securePayment)).not.toBeChecked();
  expect(items.has(SECURE_PAYMENT)).toBe(false);
});

test("it stays on when the customer cancels, and when the bank still knows the token", async () => {
  await useAppStore.getState().enableBiometric("finger");
  await openSettings();
  // Rejects a single prompt; the second press below gets past it and reaches the bank.
  prompt.mockRejectedValueOnce(new Error("User canceled"));
  await press(row(biometric));
  // The prompt comes before the request, so a cancelled one leaves the token valid at the bank
  // too.
  expect(post).not.toHaveBeenCalled();

  post.mockRejectedValue(new AxiosError("offline"));
  await press(row(biometric));
  expect(post).toHaveBeenCalledTimes(1);
  expect(row(biometric)).toBeChecked();
  // The token may go from the device only after the bank has revoked it; here it is still there
  // for another try.
  expect(items.get(BIO_TOKEN)).toBe("finger");
});

test("without a fingerprint the system's settings open; one that was added there counts at once", async () => {
  // Has to be in place before the page mounts, or the listeners it adds wouldn't be recorded.
  const listen = jest.spyOn(AppState, "addEventListener");
  canUseBiometricAuthentication.mockReturnValue(false);
  const { path } = await openSettings();
  await press(row(biometric));
  expect(openSystemSettings).toHaveBeenCalledTimes(1);
  expect(path()).toBe("/settings/app");

  canUseBiometricAuthentication.mockReturnValue(true);
  // Plays the return from the system's settings by telling the recorded listeners that the app is
  // active, so that the page checks again without being reopened.
  await act(async () => listen.mock.calls.forEach(([, onChange]) => onChange("active")));
  await press(row(biometric));
  expect(path()).toBe("/settings/biometric");
});

test("who cancels the prompt that keeps the token comes back to a switch that is off", async () => {
  const { path } = await openSettings();
  await press(row(biometric));
  await fireEvent.changeText(screen.getByLabelText("شماره همراه/ کد ملی"), "0012345679");
  await fireEvent.changeText(screen.getByLabelText("رمز عبور"), "secret");
  post.mockResolvedValue(answerOf({ bioToken: "finger" }));
  // The bank has already answered with a token at this point; what fails is storing it on the
  // device.
  prompt.mockRejectedValueOnce(new Error("User canceled"));
  await press(screen.getByRole("button", { name: "فعال‌سازی" }));
  expect(path()).toBe("/settings/app");
  expect(row(biometric)).not.toBeChecked();
});
