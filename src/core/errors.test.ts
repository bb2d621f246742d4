import { isWebChunkLoadError } from "./errors";

test.each([
  [Object.assign(new Error("whatever"), { name: "ChunkLoadError" }), true],
  ["loading chunk 42 FAILED", true],
  [{ message: "Failed to fetch dynamically imported module: https://app.test/a.js" }, true],
  [new Error('Requiring unknown module "1042".'), true],
  [new Error("Network request failed"), false],
  [{ detail: "ChunkLoadError" }, false],
  [null, false],
])("%p is a part of the web app that did not load: %s", (value, expected) => {
  expect(isWebChunkLoadError(value)).toBe(expected);
});
