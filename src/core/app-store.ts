import * as LocalAuthentication from "expo-local-authentication";
import * as SecureStore from "expo-secure-store";
import { AppState } from "react-native";
import { create } from "zustand";
import { reportWarning } from "./crash-reports";
import { BiometricCanceledError, isPermanentBiometricError } from "./errors";
import { storage } from "./storage";

export const BIOMETRIC_ENABLED = "biometric_enabled";
export const SECURE_PAYMENT = "secure_payment";
export const SHOW_PASSWORD = "show_password";
export const DARK_MODE = "dark_mode";
export const BIO_TOKEN = "bio_token";
export const BIOMETRIC_READ_TIMEOUT_MS = 60_000;

interface DisableBiometricOptions {
  reason: string;
  error?: unknown;
}

interface AppStore {
  /** True until `hydrate` has run. */
  isLoading: boolean;
  biometric: { enabled: boolean };
  /** Calls that move money need a confirmation. Only the customer switches that off, with a confirmation too. */
  securePayment: { enabled: boolean };
  /** The home tab shows amounts. */
  showPassword: boolean;
  /** The login screen offers the biometric login by itself once, and not after a sign-in of this process. */
  bioRequested: boolean;
  theme: { dark: boolean };

  toggleShowPassword: () => void;
  setBioRequested: () => void;
  enableBiometric: (bioToken: string) => Promise<void>;
  /** Payments stay guarded: they ask for the password then. */
  disableBiometric: (options?: DisableBiometricOptions) => Promise<void>;
  /** Shows the system's prompt; gives null, never an error, when there is no token to be had. */
  getBiometricToken: () => Promise<string | null>;
  syncBiometricAvailability: () => Promise<void>;
  enableSecurePayment: () => Promise<void>;
  disableSecurePayment: () => Promise<void>;
  enableDarkMode: () => Promise<void>;
  disableDarkMode: () => Promise<void>;
  toggleDarkMode: () => Promise<void>;
  hydrate: () => Promise<void>;
}

const ignoreFailure = () => {};

/** Nobody waits for a flag to be written, nor learns of a failure: until the next start the state in memory counts. */
const remember = (key: string, flag: boolean) => void storage.setItem(key, flag ? "1" : "0").catch(ignoreFailure);
const forget = (key: string) => void storage.removeItem(key).catch(ignoreFailure);

async function readFlag(key: string, whenUnreadable: boolean): Promise<boolean> {
  try {
    return (await storage.getItem(key)) === "1";
  } catch {
    return whenUnreadable;
  }
}

function reportBiometric(message: string, { reason, error }: DisableBiometricOptions) {
  reportWarning(message, {
    tags: { area: "biometric", biometric_reason: reason },
    extra: { error: error instanceof Error ? error.message : error && String(error) },
  });
}

let tokenRead: Promise<string | null> | undefined;

export const useAppStore = create<AppStore>((set, get) => {
  async function readBiometricToken(): Promise<string | null> {
    if (!(await storage.getItem(BIOMETRIC_ENABLED))) {
      if (get().biometric.enabled) await get().disableBiometric({ reason: "flag_missing" });
      return null;
    }
    if (AppState.currentState === "background") return null;

    try {
      const token = await SecureStore.getItemAsync(BIO_TOKEN, {
        requireAuthentication: true,
        authenticationPrompt: "تایید هویت",
      });
      if (!token) await get().disableBiometric({ reason: "token_missing" });
      return token || null;
    } catch (error) {
      if (BiometricCanceledError.is(error)) return null;
      if (isPermanentBiometricError(error)) await get().disableBiometric({ reason: "permanent_error", error });
      else reportBiometric("Biometric token read failed, kept enabled", { reason: "temporary_error", error });
      return null;
    }
  }

  async function readBiometricTokenInTime(): Promise<string | null> {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeout = new Promise<null>((resolve) => {
      timer = setTimeout(() => {
        reportBiometric("Biometric token read timed out", { reason: "read_timeout" });
        resolve(null);
      }, BIOMETRIC_READ_TIMEOUT_MS);
    });
    try {
      return await Promise.race([readBiometricToken(), timeout]);
    } catch {
      return null;
    } finally {
      clearTimeout(timer);
    }
  }

  async function setSecurePayment(enabled: boolean) {
    if (enabled) remember(SECURE_PAYMENT, true);
    else forget(SECURE_PAYMENT);
    set({ securePayment: { enabled } });
  }

  async function setDarkMode(dark: boolean) {
    remember(DARK_MODE, dark);
    set({ theme: { dark } });
  }

  return {
    isLoading: true,
    biometric: { enabled: false },
    securePayment: { enabled: false },
    showPassword: false,
    bioRequested: false,
    theme: { dark: false },

    toggleShowPassword: () => {
      const showPassword = !get().showPassword;
      remember(SHOW_PASSWORD, showPassword);
      set({ showPassword });
    },

    setBioRequested: () => set({ bioRequested: true }),

    enableBiometric: async (bioToken) => {
      if (!bioToken) return;
      try {
        await SecureStore.setItemAsync(BIO_TOKEN, bioToken, {
          requireAuthentication: true,
          authenticationPrompt: "فعال‌سازی بیومتریک",
        });
      } catch {
        return;
      }
      remember(BIOMETRIC_ENABLED, true);
      set({ biometric: { enabled: true } });
    },

    disableBiometric: async (options) => {
      if (options) reportBiometric("Biometric login disabled", options);
      await SecureStore.deleteItemAsync(BIO_TOKEN).catch(ignoreFailure);
      forget(BIOMETRIC_ENABLED);
      set({ biometric: { enabled: false } });
    },

    getBiometricToken: () => {
      tokenRead ??= readBiometricTokenInTime().finally(() => {
        tokenRead = undefined;
      });
      return tokenRead;
    },

    syncBiometricAvailability: async () => {
      if (!get().biometric.enabled) return;
      try {
        if (!(await LocalAuthentication.isEnrolledAsync())) await get().disableBiometric({ reason: "not_enrolled" });
      } catch (error) {
        reportBiometric("Biometric enrollment check failed", { reason: "enrollment_check", error });
      }
    },

    enableSecurePayment: () => setSecurePayment(true),
    disableSecurePayment: () => setSecurePayment(false),

    enableDarkMode: () => setDarkMode(true),
    disableDarkMode: () => setDarkMode(false),
    toggleDarkMode: () => setDarkMode(!get().theme.dark),

    hydrate: async () => {
      const biometric = await readFlag(BIOMETRIC_ENABLED, false);
      // When nobody can tell whether payments are guarded, they are.
      const securePayment = await readFlag(SECURE_PAYMENT, true);
      const showPassword = await readFlag(SHOW_PASSWORD, false);
      set({
        biometric: { enabled: biometric },
        securePayment: { enabled: securePayment },
        showPassword,
        theme: { dark: false },
        isLoading: false,
      });
    },
  };
});
