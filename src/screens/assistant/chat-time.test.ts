/*
 * Checks how chat times are read and worded, against fixed moments instead of the real clock.
 * Expected values are written in UTC while the Persian texts are in Tehran time, three and a half
 * hours ahead. Most cases sit on or right beside a limit, so a changed comparison shows up.
 */
import { chatGroupTitle, formatChatTime, parseChatTime } from "./chat-time";

const at = (iso: string) => Date.parse(iso);
/** ۱۱ دی ۱۴۰۵, 12:00 in Tehran. */
const noon = at("2027-01-01T08:30:00Z");

// 9:05 in Tehran is 05:35 UTC. A text without a year takes that of `noon`, 1405. 30 Esfand exists
// in the leap year 1403 but not in 1404, hence the `undefined`.
test.each([
  ["۱۲ مهر ۱۴۰۲ ۹:۰۵", "2023-10-04T05:35:00Z"],
  [" ١٢ مهر ١٤٠٢ ٩:٠٥ ", "2023-10-04T05:35:00Z"],
  ["10 دی 23:59", "2026-12-31T20:29:00Z"],
  ["30 اسفند 1403 00:00", "2025-03-19T20:30:00Z"],
  ["2026-12-31T10:00:00.123456", "2026-12-31T10:00:00.123Z"],
  ["2026-12-31T10:00:00.123456+03:30", "2026-12-31T06:30:00.123Z"],
  ["2026-12-31", "2026-12-31T00:00:00Z"],
  ["30 اسفند 1404 10:00", undefined],
  ["12 مهرماه 10:00", undefined],
  ["12 مهر 24:00", undefined],
  ["12 مهر 10:60", undefined],
  ["12 مهر 140 10:00", undefined],
  ["2026-13-41T10:00", undefined],
  ["", undefined],
])("%p is the moment %p", (text, iso) => {
  // An `undefined` expectation passes through `&&` as it is, and stands for a text that can't be
  // read.
  expect(parseChatTime(text, noon)).toBe(iso && at(iso));
});

test("a day without its year lies at most one day ahead", () => {
  const nowruz = at("2026-03-21T08:30:00Z");
  // Taken as 1405 this would lie almost a year ahead, so it falls to 1404.
  expect(parseChatTime("29 اسفند 12:00", nowruz)).toBe(at("2026-03-20T08:30:00Z"));
  // Exactly one day ahead still counts as this year; the next case is a minute later and goes back
  // a year.
  expect(parseChatTime("2 فروردین 12:00", nowruz)).toBe(at("2026-03-22T08:30:00Z"));
  expect(parseChatTime("2 فروردین 12:01", nowruz)).toBe(at("2025-03-22T08:31:00Z"));
  // Neither this year nor the last one has this day.
  expect(formatChatTime("30 اسفند 12:00", nowruz)).toBe("30 اسفند 12:00");
  expect(chatGroupTitle("30 اسفند 12:00", nowruz)).toBe("بدون تاریخ");
  // Tehran is already in the new year while a device further west is not.
  expect(formatChatTime("1 فروردین 00:05", at("2026-03-20T20:36:00Z"))).toBe("۱ دقیقه پیش");
});

// Counted back from noon: 13 hours reach 23:00 of the day before. 36 hours reach the midnight that
// begins 10 Dey, and one millisecond more is 9 Dey. The last case lies in 1404, so its year is
// shown.
test.each([
  [59_999, "همین الان"],
  [-60_000, "همین الان"],
  [60_000, "۱ دقیقه پیش"],
  [3_599_999, "۵۹ دقیقه پیش"],
  [2 * 3_600_000, "۲ ساعت پیش"],
  [13 * 3_600_000, "دیروز"],
  [36 * 3_600_000 + 1, "۹ دی"],
  [400 * 86_400_000, "۶ آذر ۱۴۰۴"],
])("%d ms ago reads %p", (age, label) => {
  expect(formatChatTime(new Date(noon - age).toISOString(), noon)).toBe(label);
});

test("minutes win over yesterday, yesterday over hours, and what lies ahead shows as it came", () => {
  // This is 00:10 in Tehran: 30 minutes ago was already the day before but still reads in minutes,
  // while 120 minutes ago reads as yesterday.
  const afterMidnight = at("2026-12-31T20:40:00Z");
  const ago = (minutes: number) => new Date(afterMidnight - minutes * 60_000).toISOString();
  expect([ago(30), ago(120)].map((text) => formatChatTime(text, afterMidnight))).toEqual(["۳۰ دقیقه پیش", "دیروز"]);
  // One millisecond beyond the minute ahead that still reads as now.
  const ahead = new Date(noon + 60_001).toISOString();
  expect(formatChatTime(ahead, noon)).toBe(ahead);
});

// Seven full days are no longer under a week, so the month takes over. A moment three days ahead
// has a negative age, which is also under a week.
test.each([
  [0, "امروز"],
  [1, "دیروز"],
  [3, "هفتهٔ گذشته"],
  [-3, "هفتهٔ گذشته"],
  [7, "دی ۱۴۰۵"],
])("a chat of %d days ago stands under %p", (days, heading) => {
  expect(chatGroupTitle(new Date(noon - days * 86_400_000).toISOString(), noon)).toBe(heading);
});
