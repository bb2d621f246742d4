import { asString, listOf, recordOf } from "@/core/format/records";
import { toPage } from "@/core/paging";
import { dropIgnoredCursorPage, getCursorNextPageParam } from "./pages";

const pageOf = (...ids: string[]) => ids.map((id) => ({ id }));
const readPage = listOf(recordOf({ id: asString }, "id"));

test.each([
  ["goes on after a full page", [pageOf("a", "b")], "b"],
  ["goes on after a full page of which an entry couldn't be read", [readPage([{ id: "a" }, {}])!], "a"],
  ["ends with a page that isn't full", [pageOf("a", "b"), pageOf("c")], undefined],
  ["ends with an empty page", [pageOf("a", "b"), []], undefined],
  ["ends with a page that repeats an earlier item", [pageOf("a", "b"), pageOf("a", "c")], undefined],
])("a list %s", (_rule, lists, next) => {
  const pages = lists.map((list) => toPage(list, 2));
  expect(getCursorNextPageParam(pages.at(-1)!, pages)).toBe(next);
});

test("the first page that comes instead of the second one is dropped, one that only repeats another item is kept", () => {
  expect(dropIgnoredCursorPage(pageOf("a", "b"), "b")).toEqual([]);
  expect(dropIgnoredCursorPage(pageOf("a", "c"), "b")).toHaveLength(2);
});
