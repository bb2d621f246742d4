import { jalaaliMonthLength, toGregorian, toJalaali } from "jalaali-js";
import { fa2en } from "./numbers";

export interface JalaliDate {
  jy: number;
  /** 1 to 12 */
  jm: number;
  jd: number;
}

const MINUTE = 60_000;

/**
 * Ahead of UTC, in winter and summer. Phones whose zone data is from before 2022 still add an hour in summer, so none is
 * asked for Tehran's time.
 */
export const TEHRAN_OFFSET = 210 * MINUTE;
const OLD_SUMMER_OFFSET = 270 * MINUTE;

/** The day and the time that the device's clock should show at a moment: read them from the UTC fields. */
export function deviceClock(moment: Date): Date {
  const offset = -moment.getTimezoneOffset() * MINUTE;
  const isWrong =
    offset === OLD_SUMMER_OFFSET && new Intl.DateTimeFormat().resolvedOptions().timeZone === "Asia/Tehran";
  return new Date(moment.getTime() + (isWrong ? TEHRAN_OFFSET : offset));
}

/** The Jalali day of a clock as `deviceClock` gives it. */
export const jalaliDayOf = (clock: Date): JalaliDate =>
  toJalaali(clock.getUTCFullYear(), clock.getUTCMonth() + 1, clock.getUTCDate());

export const getTodayJalali = () => jalaliDayOf(deviceClock(new Date()));

const twoDigits = (value: number) => String(value).padStart(2, "0");

/** 1403/01/05: what date fields hold. */
export function formatJalaliDate({ jy, jm, jd }: JalaliDate): string {
  return `${jy}/${twoDigits(jm)}/${twoDigits(jd)}`;
}

export function getTodayJalaliString(): string {
  return formatJalaliDate(getTodayJalali());
}

/** 14030105: what the back end takes. */
export function toCompactJalaliDate(text: string): string {
  return text.replace(/\//g, "");
}

/** Doesn't check ranges: month 13 and day 0 pass. */
export function parseJalaliDateString(text: string | null | undefined): JalaliDate | null {
  const parts = text ? text.split("/").map(Number) : [];
  const [jy, jm, jd] = parts;
  if (parts.length !== 3 || !parts.every(Number.isInteger)) return null;
  return { jy: jy ?? 0, jm: jm ?? 0, jd: jd ?? 0 };
}

export function subtractJalaliYears(text: string, years: number): string {
  const date = parseJalaliDateString(text);
  if (!date) return text;
  const jy = date.jy - years;
  return formatJalaliDate({ jy, jm: date.jm, jd: Math.min(date.jd, jalaaliMonthLength(jy, date.jm)) });
}

/** Below zero when `a` is the earlier one, above when it is the later one. */
export function compareJalaliDate(a: JalaliDate, b: JalaliDate): number {
  return a.jy - b.jy || a.jm - b.jm || a.jd - b.jd;
}

export function isJalaliDateAfter(a: JalaliDate, b: JalaliDate): boolean {
  return compareJalaliDate(a, b) > 0;
}

export function clampJalaliDate(date: JalaliDate, max: JalaliDate): JalaliDate {
  return { ...(isJalaliDateAfter(date, max) ? max : date) };
}

/** The first or the last millisecond of a day in the device's zone. */
export function jalaliDateStringToEpoch(text: string, bound: "start" | "end" = "start"): number | undefined {
  const date = parseJalaliDateString(text);
  if (!date) return undefined;
  const { gy, gm, gd } = toGregorian(date.jy, date.jm, date.jd);
  return (bound === "start" ? new Date(gy, gm - 1, gd) : new Date(gy, gm - 1, gd, 23, 59, 59, 999)).getTime();
}

export const FUTURE_JALALI_DATE_MESSAGE = "انتخاب تاریخ آینده مجاز نیست.";
export const DATE_RANGE_ORDER_MESSAGE = "تاریخ پایان باید بعد از تاریخ شروع باشد.";

export function isFutureJalaliDate(text: string | null | undefined): boolean {
  const date = parseJalaliDateString(text);
  return date !== null && isJalaliDateAfter(date, getTodayJalali());
}

/** An open end is never wrong, nor are two equal days. */
export function isJalaliDateRangeInvalid(from: string | null | undefined, to: string | null | undefined): boolean {
  const start = parseJalaliDateString(from);
  const end = parseJalaliDateString(to);
  return start !== null && end !== null && isJalaliDateAfter(start, end);
}

/** MM:SS in Latin digits; a second that has begun counts whole. */
export function formatCountDownTimer(milliseconds: number): string {
  const seconds = Math.ceil(milliseconds / 1000);
  return `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;
}

type Moment = Date | string | number | null | undefined;
type Fields = Intl.DateTimeFormatOptions;

/** Making a formatter costs far more than using one, and lists show a date in each row. */
const formatters = new Map<string, Intl.DateTimeFormat>();

function formatInTehran(moment: Moment, fields: Fields): string {
  const date = new Date(moment || NaN);
  if (Number.isNaN(date.getTime())) return "";
  const key = JSON.stringify(fields);
  const formatter =
    formatters.get(key) ??
    new Intl.DateTimeFormat("fa-IR-u-ca-persian", { calendar: "persian", timeZone: "UTC", ...fields });
  formatters.set(key, formatter);
  return formatter.format(date.getTime() + TEHRAN_OFFSET);
}

/** ۲۶ آذر; `{ year: "numeric" }` adds the year. */
export function formattedDate(moment: Moment, options?: Fields): string {
  return formatInTehran(moment, { day: "numeric", month: "long", ...options });
}

/** پنجشنبه ۲۶ آذر ۱۴۰۵. Asked for in one go, the locale would put the weekday last. */
export function formattedFullDate(moment: Moment): string {
  return `${formatInTehran(moment, { weekday: "long" })} ${formattedDate(moment, { year: "numeric" })}`.trim();
}

/** ۱۴:۰۵; `{ second: "2-digit" }` adds the seconds. */
export function formattedTime(moment: Moment, options?: Fields): string {
  return formatInTehran(moment, { hour: "2-digit", minute: "2-digit", ...options });
}

/** ۱۴۰۵/۹/۲۶ */
export function getCalendarFormat(moment: Moment, options?: Fields): string {
  return formatInTehran(moment, { year: "numeric", month: "numeric", day: "numeric", ...options });
}

/** The time of a message sent just now, written like the server's: ۲۶ آذر 14:05. */
export function getCurrentTime(): string {
  const now = Date.now();
  return `${formattedDate(now)} ${fa2en(formattedTime(now))}`;
}
