import { toJalaali } from "jalaali-js";
import { formatJalaliDate } from "@/core/format/dates";
import { en2fa } from "@/core/format/numbers";

/** ۱۴۰۳/۰۱/۰۱ - ۱۸:۳۰ where the device is: a fan abroad switches on at his own time. */
export function formatJalaaliDate(date: Date): string {
  if (Number.isNaN(date.getTime())) return "";
  const time = [date.getHours(), date.getMinutes()].map((part) => String(part).padStart(2, "0")).join(":");
  return en2fa(`${formatJalaliDate(toJalaali(date))} - ${time}`);
}
