/*
 * Checks both scaling functions against screens of several sizes, including a turned one and one
 * that reports no size.
 */
import { Dimensions } from "react-native";

/** Sizes are computed as the module loads, so every screen gets a fresh one. */
function scaleOn(width: number, height: number): typeof import("./scale") {
  const screen = { width, height, scale: 1, fontScale: 1 };
  jest.spyOn(Dimensions, "get").mockReturnValue(screen);
  let scale: typeof import("./scale") | undefined;
  jest.isolateModules(() => {
    // The isolated registry loads its own copy of react-native, so the spy above doesn't reach the
    // one that the scale module reads.
    jest.spyOn(require("react-native").Dimensions, "get").mockReturnValue(screen);
    scale = require("./scale");
  });
  return scale!;
}

test.each([
  [360, 800, 16, 14.6565, 15.0235],
  [800, 360, 16, 14.6565, 15.0235],
  [320, 640, 16, 13.028, 12.0188],
  [412, 915, 16, 16, 16],
  [412, 915, -3, -3.145, -3.2218],
  [0, 0, 16, 16, 16],
])("on a %d × %d screen, %d becomes s %d and vs %d", (width, height, size, short, long) => {
  // For -3 on 412 points, 412 / 393 * -3 = -3.145 is the smaller value, so the minimum lets
  // negative sizes grow.
  const { s, vs } = scaleOn(width, height);
  expect(s(size)).toBeCloseTo(short, 4);
  expect(vs(size)).toBeCloseTo(long, 4);
});
