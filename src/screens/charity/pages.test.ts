import { dropIgnoredCursorPage, getCursorNextPageParam } from "./pages";

const pageOf = (...ids: string[]) => ids.map((id) => ({ id }));

test.each([
  ["goes on after a full page", [pageOf("a", "b")], "b"],
  ["ends with a page that isn't full", [pageOf("a", "b"), pageOf("c")], undefined],
  ["ends with an empty page", [pageOf("a", "b"), []], undefined],
  ["ends with a page that repeats an earlier item", [pageOf("a", "b"), pageOf("a", "c")], undefined],
])("a list %s", (_rule, pages, next) => {
  expect(getCursorNextPageParam(pages.at(-1)!, pages, 2)).toBe(next);
});

test("the first page that comes instead of the second one is dropped, one that only repeats another item is kept", () => {
  expect(dropIgnoredCursorPage(pageOf("a", "b"), "b")).toEqual([]);
  expect(dropIgnoredCursorPage(pageOf("a", "c"), "b")).toHaveLength(2);
});
