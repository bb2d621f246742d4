import { Dimensions, useWindowDimensions } from "react-native";
import { IS_WEB } from "@/core/platform";

/** The phone screen that every size in the app is written for. */
const GUIDELINE_BASE_WIDTH = 393;
const GUIDELINE_BASE_HEIGHT = 852;

/** The whole screen, not the window: a split screen or a rotation changes no size. */
function screenSides() {
  const { width, height } = Dimensions.get("screen");
  return { short: Math.min(width, height), long: Math.max(width, height) };
}

/** Scales by the screen's short side; never enlarges. For horizontal page padding. */
export function s(size: number): number {
  const { short } = screenSides();
  return short ? Math.min((short / GUIDELINE_BASE_WIDTH) * size, size) : size;
}

const scaled = new Map<number, number>();

/** Scales by the screen's long side; never enlarges a positive size. For everything else. */
export function vs(size: number): number {
  const known = scaled.get(size);
  if (known !== undefined) return known;
  const { long } = screenSides();
  const result = long ? Math.min((long / GUIDELINE_BASE_HEIGHT) * size, size) : size;
  scaled.set(size, result);
  return result;
}

export { s as scale, vs as verticalScale };

export const PAGE_PX = s(16);
export const PAGE_PT = vs(16);
export const PAGE_PB = vs(16);
export const HEADER_HEIGHT = vs(56);
/** Shrinks less than the rest, so that icon and label have their room. */
export const TABS_HEIGHT = Math.max(vs(56), 50);
export const WEB_MAX_WIDTH = 450;
/** Height over width of the national card. */
export const NATIONAL_CARD_ASPECT_RATIO = 135 / 214;

export function setBorderRadius(radius: number) {
  const corner = vs(radius);
  return {
    borderTopLeftRadius: corner,
    borderTopRightRadius: corner,
    borderBottomLeftRadius: corner,
    borderBottomRightRadius: corner,
  };
}

/** The app's window; on the web at most as wide as the column that the app is drawn in. */
export function useScreenDimensions() {
  const { width, height } = useWindowDimensions();
  return { width: IS_WEB ? Math.min(WEB_MAX_WIDTH, width) : width, height };
}

export { useSafeAreaInsets } from "react-native-safe-area-context";
