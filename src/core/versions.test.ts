/*
 * Checks that versions compare by number, so 1.10.0 is newer than 1.9.0, and that unreadable ones
 * announce nothing.
 */
import { getHasUpdate } from "./versions";

jest.mock("expo-constants", () => ({ __esModule: true, default: { expoConfig: { version: "1.9.0" } } }));

test.each([
  ["1.10.0", true],
  ["1.9.0", false],
  ["1.8.9", false],
  ["", false],
  [undefined, false],
  ["the latest", false],
])("%s as an update: %s", (latest, isUpdate) => expect(getHasUpdate(latest)).toBe(isUpdate));
