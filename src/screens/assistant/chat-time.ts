import { isValidJalaaliDate, toGregorian } from "jalaali-js";
import { getCalendarFormat, type JalaliDate, parseJalaliDateString, TEHRAN_OFFSET } from "@/core/format/dates";
import { en2fa, fa2en, toLatinDigits } from "@/core/format/numbers";
import { MONTH_NAMES } from "@/design/controls/date-picker/wheel-dates";

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const WEEK = 7 * DAY;

const persianForm = /^(\d{1,2})\s+(\S+)\s+(?:(\d{4})\s+)?(\d{1,2}):(\d{2})$/;

const tehranDay = (moment: number) => getCalendarFormat(moment);
const tehranDate = (moment: number) => parseJalaliDateString(fa2en(tehranDay(moment))) as JalaliDate;
const monthOf = ({ jm }: JalaliDate) => MONTH_NAMES[jm - 1] ?? "";

function parseIso(text: string): number | undefined {
  // Some engines refuse more than three digits of a second.
  const short = text.replace(/(\.\d{3})\d+/, "$1");
  const lacksZone = short.includes("T") && !/(?:z|[+-]\d{2}:?\d{2})$/i.test(short);
  const moment = Date.parse(lacksZone ? `${short}Z` : short);
  return Number.isNaN(moment) ? undefined : moment;
}

function toMoment({ jy, jm, jd }: JalaliDate, hour: number, minute: number): number | undefined {
  if (!isValidJalaaliDate(jy, jm, jd) || hour > 23 || minute > 59) return undefined;
  const { gy, gm, gd } = toGregorian(jy, jm, jd);
  return Date.UTC(gy, gm - 1, gd, hour, minute) - TEHRAN_OFFSET;
}

/**
 * Reads what the assistant's records and `getCurrentTime` hold: an ISO text, or ۲۶ آذر ۱۴۰۵ 14:05 with or without the
 * year. Nothing when it is neither.
 */
export function parseChatTime(text: string, now = Date.now()): number | undefined {
  const latin = toLatinDigits(text.trim());
  if (/^\d{4}-\d{2}-\d{2}/.test(latin)) return parseIso(latin);

  const [, day, month = "", year, hour, minute] = persianForm.exec(latin) ?? [];
  if (!day) return undefined;
  const inYear = (jy: number) =>
    toMoment({ jy, jm: MONTH_NAMES.indexOf(month) + 1, jd: Number(day) }, Number(hour), Number(minute));
  if (year) return inYear(Number(year));

  const thisYear = tehranDate(now).jy;
  const moment = inYear(thisYear);
  // Read in the first days of a year, the last ones of Esfand belong to the year before.
  return moment !== undefined && moment - now > DAY ? inYear(thisYear - 1) : moment;
}

/** How long ago it was; a text that can't be placed shows as it came. */
export function formatChatTime(text: string, now = Date.now()): string {
  const moment = parseChatTime(text, now);
  const age = now - (moment ?? 0);
  if (moment === undefined || age < -MINUTE) return text;
  if (age < MINUTE) return "همین الان";
  if (age < HOUR) return `${en2fa(Math.floor(age / MINUTE))} دقیقه پیش`;
  if (tehranDay(moment) === tehranDay(now)) return `${en2fa(Math.floor(age / HOUR))} ساعت پیش`;
  if (tehranDay(moment) === tehranDay(now - DAY)) return "دیروز";
  const date = tehranDate(moment);
  const dayAndMonth = `${en2fa(date.jd)} ${monthOf(date)}`;
  return date.jy === tehranDate(now).jy ? dayAndMonth : `${dayAndMonth} ${en2fa(date.jy)}`;
}

/** The heading under which the chats of a time stand together. */
export function chatGroupTitle(text: string, now = Date.now()): string {
  const moment = parseChatTime(text, now);
  if (moment === undefined) return "بدون تاریخ";
  if (tehranDay(moment) === tehranDay(now)) return "امروز";
  if (tehranDay(moment) === tehranDay(now - DAY)) return "دیروز";
  if (now - moment < WEEK) return "هفتهٔ گذشته";
  const date = tehranDate(moment);
  return `${monthOf(date)} ${en2fa(date.jy)}`;
}
