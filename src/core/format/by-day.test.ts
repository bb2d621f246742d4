import { groupByDay } from "./by-day";

test("what happened stands newest first under its day in Tehran, whatever came first", () => {
  const at = (date: string) => ({ date });
  const morning = at("2026-12-17T05:00:00Z");
  const evening = at("2026-12-17T20:29:00Z");
  // Two minutes later a new day has begun in Tehran.
  const night = at("2026-12-17T20:31:00Z");
  const twin = at("2026-12-17T05:00:00Z");
  const undated = at("soon");
  expect(groupByDay([undated, morning, night, twin, evening], ({ date }) => date)).toEqual([
    "جمعه ۲۷ آذر ۱۴۰۵",
    night,
    "پنجشنبه ۲۶ آذر ۱۴۰۵",
    evening,
    morning,
    twin,
    undated,
  ]);
});
