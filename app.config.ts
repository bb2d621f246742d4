import type { ExpoConfig } from "expo/config";
import { version } from "./package.json";

/** What a production build cannot do without; development has defaults for all of it (src/core/settings.ts). */
const required = [
  "EXPO_PUBLIC_API_HOST",
  "EXPO_PUBLIC_DISCOVERY_URLS",
  "EXPO_PUBLIC_WEB_ORIGIN",
  "EXPO_PUBLIC_WEB_APP_ORIGIN",
  "EXPO_PUBLIC_PAYMENT_ENV_ID",
];

const production = process.env.EXPO_PUBLIC_ENV === "production";
const missing = required.filter((name) => !process.env[name]);
if (production && missing.length > 0) {
  throw new Error(`A production build needs these settings: ${missing.join(", ")}`);
}
// Passwords and tokens must not travel in the clear.
if (production && !process.env.EXPO_PUBLIC_API_HOST?.startsWith("https://")) {
  throw new Error("A production build needs an EXPO_PUBLIC_API_HOST that begins with https://");
}

/** Gateway payments come back to this host; the phone hands such an address to the app. */
const publicHost = new URL(process.env.EXPO_PUBLIC_WEB_ORIGIN ?? "http://localhost").hostname;

/** Stores take a release only with a higher number than the last one's: 10203 for version 1.2.3. */
const [major = 0, minor = 0, patch = 0] = version.split(".").map((part) => parseInt(part, 10));
const buildNumber = major * 10_000 + minor * 100 + patch;

const RED = "#c81428";

const config: ExpoConfig = {
  name: "تیکسابانک",
  slug: "tiksabank",
  version,
  scheme: production ? "tiksabnk" : ["tiksabnk", process.env.EXPO_PUBLIC_DEVELOPMENT_SCHEME ?? "tiksabnk-dev"],
  orientation: "portrait",
  userInterfaceStyle: "light",
  icon: "./assets/icon.png",
  android: {
    package: "com.tiksabank.app",
    versionCode: buildNumber,
    // Phones cut it to a shape of their own, and draw it in the colours of the customer's choice.
    adaptiveIcon: {
      foregroundImage: "./assets/adaptive-icon.png",
      monochromeImage: "./assets/adaptive-icon.png",
      backgroundColor: RED,
    },
    // Without it the phone gives out no push token.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    // Libraries ask for these; no feature needs them.
    blockedPermissions: [
      "android.permission.SYSTEM_ALERT_WINDOW",
      "android.permission.READ_MEDIA_VISUAL_USER_SELECTED",
    ],
    intentFilters: [
      {
        action: "VIEW",
        autoVerify: true,
        data: [{ scheme: "https", host: publicHost, pathPrefix: "/archive" }],
        category: ["BROWSABLE", "DEFAULT"],
      },
    ],
  },
  ios: {
    bundleIdentifier: "com.tiksabank.app",
    buildNumber: String(buildNumber),
    supportsTablet: false,
    // The app encrypts by https and the system's own means alone; otherwise the store asks at each release.
    config: { usesNonExemptEncryption: false },
    associatedDomains: [`applinks:${publicHost}`],
    infoPlist: {
      // Without them the system's own screens, such as the gallery, speak English.
      CFBundleDevelopmentRegion: "fa",
      CFBundleLocalizations: ["fa"],
      // What the system says when it asks the customer.
      NSCameraUsageDescription: "برای گرفتن عکس پروفایل و مدارک شما",
      NSMicrophoneUsageDescription: "برای ضبط صدا هنگام احراز هویت و پرسیدن از دستیار",
      NSPhotoLibraryUsageDescription: "برای ذخیره رسید در گالری و انتخاب عکس پروفایل و مدارک شما",
      NSPhotoLibraryAddUsageDescription: "برای ذخیره رسید در گالری",
      NSFaceIDUsageDescription: "برای ورود و تایید پرداخت با چهره",
    },
  },
  web: { bundler: "metro", output: "single", favicon: "./assets/favicon.png" },
  plugins: [
    ["expo-router", { sitemap: false, asyncRoutes: { web: "production", default: false } }],
    ["expo-splash-screen", { image: "./assets/splash.png", imageWidth: 160, backgroundColor: "#ffffff" }],
    "expo-secure-store",
    "expo-local-authentication",
    // Android draws the picture in one colour, and puts what names no channel into this one.
    ["expo-notifications", { icon: "./assets/notification.png", color: RED, defaultChannel: "default" }],
    "expo-font",
    "expo-image",
    "expo-sharing",
    "expo-web-browser",
    // A picture is picked in the system's own gallery, which shows the app nothing else.
    ["expo-media-library", { granularPermissions: [] }],
    "expo-image-picker",
    "expo-camera",
    "./plugins/closed-web-view",
    "./plugins/keep-no-answers",
    "./plugins/newest-link",
    "./plugins/right-to-left",
    "./plugins/send-changes-once",
    "./plugins/spoken-states",
  ],
  experiments: { reactCompiler: true, typedRoutes: true },
};

export default config;
