import { pathSegment } from "./path-segment";

test.each([
  [7, "7"],
  ["a/b?c#d", "a%2Fb%3Fc%23d"],
  ["..%2f", "..%252f"],
  ["کارت", encodeURIComponent("کارت")],
])("%s is one segment", (value, segment) => expect(pathSegment(value)).toBe(segment));

test.each(["", ".", "..", null, undefined])("%s is none", (value) => expect(() => pathSegment(value)).toThrow());
