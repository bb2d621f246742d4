import * as LocalAuthentication from "expo-local-authentication";
import { canUseBiometricAuthentication } from "expo-secure-store";
import { useEffect, useState } from "react";
import { AppState, Linking } from "react-native";
import { useAppStore } from "./app-store";
import { confirm } from "./confirm";
import { BiometricError } from "./errors";
import { IS_ANDROID, IS_WEB } from "./platform";
import { toastService } from "./toast";

/** Asks for identifier and password in the confirm sheet. */
export const confirmSecurePayment = () =>
  confirm({ type: "secure-payment", title: "تایید فرآیند", confirmationText: "تایید و ادامه" });

async function isPresenceConfirmed(): Promise<boolean> {
  try {
    // The token is not sent anywhere: that the system gave it out proves who holds the phone.
    const bioToken = await useAppStore.getState().getBiometricToken();
    return Boolean(bioToken) || (await confirmSecurePayment()).confirmed;
  } catch {
    return false;
  }
}

/**
 * Puts the proof of presence in front of a call that moves money. Without it the call doesn't run and the caller
 * gets a `BiometricError`; failures of the call itself pass through. `force` asks even with secure payment off.
 */
export function withBiometricConfirmation<Argument, Result>(
  call: (argument: Argument) => Result | Promise<Result>,
  options?: { force?: boolean },
) {
  return async (argument: Argument): Promise<Result> => {
    const isGuarded = options?.force || useAppStore.getState().securePayment.enabled;
    if (isGuarded && !(await isPresenceConfirmed())) {
      const error = new BiometricError();
      toastService.error(error.message);
      throw error;
    }
    return call(argument);
  };
}

async function openFingerprintSettings() {
  toastService.info("برای ورود بیومتریک، اثر انگشت یا چهره خود را در تنظیمات دستگاه فعال کنید.");
  try {
    await (IS_ANDROID ? Linking.sendIntent("android.settings.SECURITY_SETTINGS") : Linking.openURL("app-settings:"));
  } catch {
    toastService.error("اثر انگشت تشخیص داده نشد.");
  }
}

/** Whether the device can do biometrics at all; never in a browser. */
export function useBiometricsHardware() {
  const [facts, setFacts] = useState({ hasHardware: false, isEnrolled: false });

  useEffect(() => {
    if (IS_WEB) return;
    const ask = async () => {
      // An iPhone that may not use its customer's face claims to have no sensor, but still tells which one.
      const sensors = await LocalAuthentication.supportedAuthenticationTypesAsync();
      const hasHardware = sensors.length > 0 || (await LocalAuthentication.hasHardwareAsync());
      // Android has sensors that unlock the phone, but not the store in which the token lies.
      setFacts({ hasHardware, isEnrolled: canUseBiometricAuthentication() });
    };
    // A device that cannot say counts as one without biometrics.
    const askQuietly = () => void ask().catch(() => {});
    askQuietly();
    // The customer may come back from the system settings with a new fingerprint.
    const listener = AppState.addEventListener("change", (state) => {
      if (state === "active") askQuietly();
    });
    return () => listener.remove();
  }, []);

  return { ...facts, isEnabled: facts.hasHardware && facts.isEnrolled, openFingerprintSettings };
}
