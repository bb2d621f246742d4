import { fitWheels, parseJalaliDateParts, readFieldDate } from "./wheel-dates";

const latest = { jy: 1404, jm: 7, jd: 12 };
const limits = { firstYear: 1300, lastYear: 1404, latest };

test.each([
  ["1403/1/5", [1403, 1, 5]],
  ["۱۴۰۳-۰۱-۰۵", [1403, 1, 5]],
  [" ١٤٠٣ . ١ . ٥ ", [1403, 1, 5]],
  ["14030105", [1403, 1, 5]],
  [14030105, [1403, 1, 5]],
  ["1403/0105", [1403, 1, 5]],
  ["1403/01", undefined],
  ["", undefined],
  [null, undefined],
])("%p reads as %p", (value, parts) => {
  const read = parseJalaliDateParts(value);
  expect(read && [read.year, read.month, read.day]).toEqual(parts);
});

test.each([
  ["1403/07/31", { jy: 1403, jm: 7, jd: 30 }],
  ["1404/12/01", { jy: 1404, jm: 12, jd: 1 }],
  ["1299/01/01", undefined],
  ["1405/01/01", undefined],
  ["1403/13/01", undefined],
])("a field holding %p opens at %p", (value, date) => {
  expect(readFieldDate(value, limits)).toEqual(date);
});

const wheels = (jy: number, jm: number, jd: number, changed = {}) => {
  const { months, days, date } = fitWheels({ jy, jm, jd }, { ...limits, ...changed });
  return { months: months.length, days: days.length, date: [date.jy, date.jm, date.jd] };
};

test.each([
  ["a month of 30 days takes 31 back", wheels(1403, 7, 31), { months: 12, days: 30, date: [1403, 7, 30] }],
  ["a leap year's last month", wheels(1403, 12, 31), { months: 12, days: 30, date: [1403, 12, 30] }],
  ["a common year's last month", wheels(1402, 12, 31), { months: 12, days: 29, date: [1402, 12, 29] }],
  ["the last year ends at the latest date", wheels(1404, 9, 20), { months: 7, days: 12, date: [1404, 7, 12] }],
  ["earlier in the last year", wheels(1404, 6, 31), { months: 7, days: 31, date: [1404, 6, 31] }],
  [
    "years that end early are whole",
    wheels(1386, 12, 29, { lastYear: 1386 }),
    { months: 12, days: 29, date: [1386, 12, 29] },
  ],
  ["no date after the last year", wheels(1400, 1, 1, { lastYear: 1386 }), { months: 12, days: 31, date: [1386, 1, 1] }],
  ["no year at all", wheels(1400, 1, 1, { firstYear: 1410 }), { months: 12, days: 31, date: [1400, 1, 1] }],
])("%s", (_name, shown, expected) => {
  expect(shown).toEqual(expected);
});
