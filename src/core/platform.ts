import { Platform } from "react-native";

/** Facts about the device and the browser that never change while the app runs. */
export const IS_ANDROID = Platform.OS === "android";
export const IS_IOS = Platform.OS === "ios";
export const IS_WEB = Platform.OS === "web";

const userAgent = IS_WEB ? navigator.userAgent : "";

export const IS_DESKTOP = IS_WEB && !/Android|webOS|iPhone|iPad|iPod|BlackBerry|IEMobile|Opera Mini/i.test(userAgent);
export const IS_CHROME = /Chrome/i.test(userAgent);
export const IS_SAFARI = /Safari/i.test(userAgent);
export const IS_FIREFOX = /Firefox/i.test(userAgent);
export const IS_APPLE_SAFARI =
  /AppleWebKit/i.test(userAgent) && !/Chrome|Chromium|CriOS|FxiOS|EdgiOS|OPiOS|OPR|Android/i.test(userAgent);

/** The page runs as an installed web app. */
export const isPWA =
  IS_WEB &&
  (window.matchMedia?.("(display-mode: standalone)").matches === true ||
    (navigator as { standalone?: boolean }).standalone === true);

/** Whether the sheets of the balance screens can be dragged by their content, and by their handle. */
export const PANNING_GESTURE_ENABLED = !IS_DESKTOP;
export const HANDLE_PANNING_GESTURE_ENABLED = true;

export const OTP_CODE_LENGTH = 6;
