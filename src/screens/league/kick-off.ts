import { deviceClock, formatJalaliDate, jalaliDayOf } from "@/core/format/dates";
import { en2fa } from "@/core/format/numbers";

/** ۱۴۰۳/۰۱/۰۱ - ۱۸:۳۰ where the device is: a fan abroad switches on at his own time. */
export function formatJalaaliDate(date: Date): string {
  if (Number.isNaN(date.getTime())) return "";
  const clock = deviceClock(date);
  return en2fa(`${formatJalaliDate(jalaliDayOf(clock))} - ${clock.toISOString().slice(11, 16)}`);
}
