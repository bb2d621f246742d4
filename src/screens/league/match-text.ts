import { deviceClock, formatJalaliDate, jalaliDayOf } from "@/core/format/dates";
import { en2fa, toFaNum } from "@/core/format/numbers";
import type { FixtureRecord } from "./api";

/** ۱۴۰۳/۰۱/۰۱ - ۱۸:۳۰ where the device is: a fan abroad switches on at his own time. */
export function formatJalaaliDate(date: Date): string {
  if (Number.isNaN(date.getTime())) return "";
  const clock = deviceClock(date);
  return en2fa(`${formatJalaliDate(jalaliDayOf(clock))} - ${clock.toISOString().slice(11, 16)}`);
}

/** ۲ بر ۱, the home team's goals first; nothing while one of them is unknown. */
export const scoreText = ({ homeScore, awayScore }: Pick<FixtureRecord, "homeScore" | "awayScore">) =>
  homeScore && awayScore ? `${toFaNum(homeScore)} بر ${toFaNum(awayScore)}` : undefined;
