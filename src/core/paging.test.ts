import { asString, listOf, recordOf, withoutNulls } from "./format/records";
import { afterLastId, toPage } from "./paging";

const read = listOf(recordOf({ id: asString }, "id"));

test.each([
  ["full", [{ id: 1 }, { id: 2 }, { id: 3 }], "3"],
  ["full, but ends where it was to begin", [{ id: 7 }, { id: 8 }, { id: 9 }], undefined],
  ["full, with entries that can't be read", [null, { id: 2 }, {}], "2"],
  ["short", [{ id: 1 }, null], undefined],
  ["empty", [], undefined],
])("a page that is %s", (_, sent, next) => {
  const items = read(withoutNulls(sent)) ?? [];
  expect(afterLastId(toPage(items, 3), [], "9")).toBe(next);
});
