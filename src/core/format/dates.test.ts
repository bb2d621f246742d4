import {
  clampJalaliDate,
  formatCountDownTimer,
  formatJalaliDate,
  formattedDate,
  formattedFullDate,
  formattedTime,
  getCalendarFormat,
  getCurrentTime,
  getTodayJalaliString,
  isFutureJalaliDate,
  isJalaliDateRangeInvalid,
  jalaliDateStringToEpoch,
  parseJalaliDateString,
  subtractJalaliYears,
  toCompactJalaliDate,
} from "./dates";

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  ["1403/1/5", { jy: 1403, jm: 1, jd: 5 }],
  ["1403/13/0", { jy: 1403, jm: 13, jd: 0 }],
  ["1403-01-05", null],
  ["1403/01", null],
  ["1403/01/5.5", null],
  ["1403/01/x", null],
  ["", null],
  [undefined, null],
])("%p parses to %p", (text, date) => {
  expect(parseJalaliDateString(text)).toEqual(date);
});

test("form text, wire text and limits", () => {
  const date = { jy: 1403, jm: 1, jd: 5 };
  const text = formatJalaliDate(date);
  expect([text, toCompactJalaliDate(text)]).toEqual(["1403/01/05", "14030105"]);
  expect(clampJalaliDate(date, { jy: 1402, jm: 12, jd: 29 })).toEqual({ jy: 1402, jm: 12, jd: 29 });
  expect(clampJalaliDate(date, { jy: 1403, jm: 2, jd: 1 })).toEqual(date);
  expect(subtractJalaliYears("1403/12/30", 1)).toBe("1402/12/29");
});

test("a day runs from midnight to its last millisecond", () => {
  const start = jalaliDateStringToEpoch("1405/01/01") ?? 0;
  expect(new Date(start)).toEqual(new Date(2026, 2, 21));
  expect(jalaliDateStringToEpoch("1405/01/01", "end")).toBe(new Date(2026, 2, 22).getTime() - 1);
  expect(jalaliDateStringToEpoch("")).toBeUndefined();
});

test("future means after today", () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 20, 12) });
  expect(getTodayJalaliString()).toBe("1404/12/29");
  expect(["1404/12/29", "1405/01/01", "", "soon"].map(isFutureJalaliDate)).toEqual([false, true, false, false]);
});

test.each([
  ["1404/02/02", "1404/02/02", false],
  ["1404/02/02", "1404/02/01", true],
  ["1404/02/02", "1405/01/01", false],
  ["", "1404/02/01", false],
  ["1404/02/02", undefined, false],
])("range %p to %p wrong: %p", (from, to, wrong) => {
  expect(isJalaliDateRangeInvalid(from, to)).toBe(wrong);
});

test.each([
  [120000, "02:00"],
  [119001, "02:00"],
  [119000, "01:59"],
  [1, "00:01"],
  [0, "00:00"],
  [6000000, "100:00"],
])("%d ms left show %s", (milliseconds, shown) => {
  expect(formatCountDownTimer(milliseconds)).toBe(shown);
});

test("moments show in Tehran's day and time, wherever the device is", () => {
  const justAfterMidnight = "2026-12-16T20:35:09Z";
  expect(formattedDate(justAfterMidnight)).toBe("۲۶ آذر");
  expect(formattedDate(justAfterMidnight, { year: "numeric" })).toBe("۲۶ آذر ۱۴۰۵");
  expect(formattedFullDate(justAfterMidnight)).toBe("پنجشنبه ۲۶ آذر ۱۴۰۵");
  expect(formattedTime(justAfterMidnight)).toBe("۰۰:۰۵");
  expect(formattedTime(justAfterMidnight, { second: "2-digit" })).toBe("۰۰:۰۵:۰۹");
  expect(getCalendarFormat(new Date(justAfterMidnight))).toBe("۱۴۰۵/۹/۲۶");
  // Old zone data adds an hour to each summer, as the newest does to this one.
  expect(formattedTime("2021-07-01T08:30:00Z")).toBe("۱۲:۰۰");

  jest.useFakeTimers({ now: new Date(justAfterMidnight) });
  expect(getCurrentTime()).toBe("۲۶ آذر 00:05");
});

test.each([
  ["Asia/Tehran", "1405/04/10"],
  ["Asia/Kabul", "1405/04/11"],
])("where clocks stand at +4:30 in %s, today is %s", (timeZone, today) => {
  jest.useFakeTimers({ now: new Date("2026-07-01T20:00:00Z") });
  jest.spyOn(Date.prototype, "getTimezoneOffset").mockReturnValue(-270);
  jest.spyOn(Intl.DateTimeFormat.prototype, "resolvedOptions").mockReturnValue({ timeZone } as never);
  expect(getTodayJalaliString()).toBe(today);
});

test.each([formattedDate, formattedFullDate, formattedTime, getCalendarFormat])(
  "%p shows no date as nothing",
  (format) => {
    expect([0, "", undefined, null, "no date"].map((moment) => format(moment))).toEqual(["", "", "", "", ""]);
  },
);
