/*
 * Pins down the chart's geometry in exact numbers: where values land, how the curve bends and on
 * which side of a point the tooltip stands.
 */
import { vs } from "@/design/scale";
import { drawArea, drawCurve, placeTooltip, placeValues } from "./chart-shape";

const plot = { width: 300, height: 100 };

// In the first case the range is 30 - 10 = 20, so the value 20 lies at 100 - (10 / 20) * 100 = 50.
test.each([
  [
    "the lowest at the bottom, the highest at the top",
    [20, 10, 30],
    [
      { x: 0, y: 50 },
      { x: 150, y: 100 },
      { x: 300, y: 0 },
    ],
  ],
  [
    "equal ones in the middle",
    [5, 5],
    [
      { x: 0, y: 50 },
      { x: 300, y: 50 },
    ],
  ],
  ["a single one in the centre", [5], [{ x: 150, y: 50 }]],
])("values: %s", (_name, values, spots) => expect(placeValues(values, plot)).toEqual(spots));

test("the curve meets its points, smooth but never outside the plot", () => {
  const straight = placeValues([1, 2], plot);
  expect(drawCurve(straight, 100)).toBe("M0 100C0 100 300 0 300 0");
  expect(drawArea(straight, 100)).toBe("M0 100C0 100 300 0 300 0L300 100L0 100Z");
  // Without its limits it would swing below the two lowest prices.
  const valley = placeValues([6, 0, 0, 6], { width: 360, height: 60 });
  // At the second spot the bend would reach 60 + (60 - 0) / 6 = 70, below the plot, and is held at
  // 60. On its other side 60 + (0 - 60) / 6 = 50 is within the limits and stays.
  expect(drawCurve(valley, 60)).toBe("M0 0C0 0 80 50 120 60C160 60 200 60 240 60C280 50 360 0 360 0");
});

test.each([
  ["above its point", { x: 150, y: 150 }, { left: 150 - vs(60), bottom: 50 + vs(10) }],
  ["below one at the top", { x: 150, y: 20 }, { left: 150 - vs(60), top: 20 + vs(10) }],
  ["clear of the left edge", { x: 0, y: 150 }, { left: vs(16), bottom: 50 + vs(10) }],
  ["clear of the right edge", { x: 300, y: 150 }, { left: 300 - vs(136), bottom: 50 + vs(10) }],
])("the tooltip stands %s", (_name, spot, place) => {
  expect(placeTooltip(spot, { width: 300, height: 200 })).toEqual(place);
});
