import { jalaaliMonthLength } from "jalaali-js";
import type { JalaliDate } from "@/core/format/dates";
import { toLatinDigits } from "@/core/format/numbers";

export const MONTH_NAMES = "فروردین,اردیبهشت,خرداد,تیر,مرداد,شهریور,مهر,آبان,آذر,دی,بهمن,اسفند".split(",");

/** Reads year, month and day with anything between them, and eight digits in a row, in any script. */
export function parseJalaliDateParts(value: unknown): { year: number; month: number; day: number } | undefined {
  const text = toLatinDigits(String(value ?? ""));
  const digits = text.replace(/\D/g, "");
  const [year, month, day] = text.match(/\d+/g) ?? [];
  if (year && month && day) return { year: Number(year), month: Number(month), day: Number(day) };
  if (digits.length !== 8) return undefined;
  return { year: Number(digits.slice(0, 4)), month: Number(digits.slice(4, 6)), day: Number(digits.slice(6)) };
}

/** What the wheels may choose from: whole years, and nothing after `latest`. */
interface WheelLimits {
  firstYear: number;
  lastYear: number;
  latest: JalaliDate;
}

const range = (from: number, to: number) => Array.from({ length: Math.max(0, to - from + 1) }, (_, at) => from + at);
const clamp = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max));

/** The rows of the three wheels, and the date nearest to `date` that stands on them. */
export function fitWheels(date: JalaliDate, { firstYear, lastYear, latest }: WheelLimits) {
  const years = range(firstYear, lastYear);
  const jy = years.length ? clamp(date.jy, firstYear, lastYear) : date.jy;
  const months = range(1, jy >= latest.jy ? latest.jm : 12);
  const jm = clamp(date.jm, 1, months.length);
  const days = range(1, jy >= latest.jy && jm >= latest.jm ? latest.jd : jalaaliMonthLength(jy, jm));
  return { years, months, days, date: { jy, jm, jd: clamp(date.jd, 1, days.length) } };
}

/** The date that a field holds, where the wheels can show it; it may still lie after `latest`. */
export function readFieldDate(value: unknown, { firstYear, lastYear }: WheelLimits): JalaliDate | undefined {
  const parts = parseJalaliDateParts(value);
  if (!parts || parts.year < firstYear || parts.year > lastYear || parts.month < 1 || parts.month > 12)
    return undefined;
  const { year: jy, month: jm, day } = parts;
  return { jy, jm, jd: clamp(day, 1, jalaaliMonthLength(jy, jm)) };
}
