import Constants from "expo-constants";
import { IS_WEB } from "./platform";

/**
 * Build settings. Expo writes `process.env.EXPO_PUBLIC_…` into the bundle, letter for letter,
 * so every name must stand here in full. Development builds run without any of them;
 * `app.config.ts` refuses a production build that lacks one.
 */
export const IS_PRODUCTION = process.env.EXPO_PUBLIC_ENV === "production";

/** The origin that serves both app and stand-in bank while developing. */
function developmentOrigin(): string {
  if (IS_WEB) return window.location.origin;
  const host = Constants.expoConfig?.hostUri?.split(":")[0] ?? "localhost";
  return `http://${host}:8040`;
}

const origin = IS_PRODUCTION ? "" : developmentOrigin();

/** The API host used until the discovery file names another one. */
export const DEFAULT_API_HOST = process.env.EXPO_PUBLIC_API_HOST ?? origin;
/** Addresses of the discovery file, joined by commas, asked side by side. */
export const DISCOVERY_SOURCES = process.env.EXPO_PUBLIC_DISCOVERY_URLS ?? `${DEFAULT_API_HOST}/discovery`;
/** Origin of the public web site, the return address of gateway payments. */
export const PUBLIC_WEB_ORIGIN = process.env.EXPO_PUBLIC_WEB_ORIGIN ?? origin;
/** Origin of the web build of this app. */
export const WEB_APP_ORIGIN = process.env.EXPO_PUBLIC_WEB_APP_ORIGIN ?? origin;
/** Where remote illustrations lie: `${ASSET_PREFIX}/icons/pages/….svg`. */
export const ASSET_PREFIX = process.env.EXPO_PUBLIC_ASSET_PREFIX ?? (IS_PRODUCTION ? WEB_APP_ORIGIN : DEFAULT_API_HOST);
export const PAYMENT_ENV_ID = process.env.EXPO_PUBLIC_PAYMENT_ENV_ID ?? "00000000-0000-4000-8000-000000000001";

export const APP_SCHEME = "tiksabnk";
export const DEVELOPMENT_SCHEME = process.env.EXPO_PUBLIC_DEVELOPMENT_SCHEME ?? "tiksabnk-dev";

/** Third-party services stay off while their setting is empty. */
export const CRASH_REPORT_DSN = process.env.EXPO_PUBLIC_CRASH_REPORT_DSN ?? "";
/** A release whose setting was forgotten still runs in customers' hands. */
export const CRASH_REPORT_ENVIRONMENT = process.env.EXPO_PUBLIC_ENV ?? (__DEV__ ? "development" : "production");
export const ADTRACE_APP_TOKEN = process.env.EXPO_PUBLIC_ADTRACE_APP_TOKEN ?? "";
/** The secret's id and its four numbers; they never stand in the build as one value. */
export const ADTRACE_APP_SECRET = [
  process.env.EXPO_PUBLIC_ADTRACE_SECRET_ID ?? "",
  process.env.EXPO_PUBLIC_ADTRACE_SECRET_1 ?? "",
  process.env.EXPO_PUBLIC_ADTRACE_SECRET_2 ?? "",
  process.env.EXPO_PUBLIC_ADTRACE_SECRET_3 ?? "",
  process.env.EXPO_PUBLIC_ADTRACE_SECRET_4 ?? "",
];
/** The service's token for each event: "tk_login_success:abc123,tk_login_error:def456". */
export const ADTRACE_TOKENS = process.env.EXPO_PUBLIC_ADTRACE_TOKENS ?? "";
export const WEB_PUSH_PUBLIC_KEY = process.env.EXPO_PUBLIC_WEB_PUSH_PUBLIC_KEY ?? "";
/** Letter of the store that this build is released in; it goes out with every request. */
export const RELEASE_STORE_LETTER = process.env.EXPO_PUBLIC_RELEASE_STORE_LETTER ?? "M";
