import {
  asBoolean,
  asFigure,
  asId,
  asNumber,
  asOptionalNumber,
  asOptionalString,
  asString,
  extrasOf,
  isRecord,
  listOf,
  parseArray,
  recordOf,
} from "./records";

test.each([
  ["12", 12],
  [" 1.5 ", 1.5],
  [7, 7],
  ["  ", -1],
  ["1,250", 1250],
  ["12a", -1],
  [Infinity, -1],
  [null, -1],
  [true, -1],
  [[5], -1],
])("asNumber(%p, -1) is %p", (value, number) => {
  expect(asNumber(value, -1)).toBe(number);
});

test.each([
  [0, 0],
  ["1,250,000", "1250000"],
  ["۱٬۲۵۰٬۰۰۰", "1250000"],
  [" 90071992547409931.50 ", "90071992547409931.50"],
  ["-", undefined],
  ["", undefined],
])("the figure %p is %p", (sent, figure) => {
  expect(asFigure(sent)).toBe(figure);
});

test("an id stays what the bank sent", () => {
  expect([5, "5", "", { id: 5 }].map(asId)).toEqual([5, "5", undefined, undefined]);
});

test("unexpected types give the fallback or nothing", () => {
  expect([asString(5), asString(true), asString(null, "-")]).toEqual(["5", "", "-"]);
  expect([asOptionalString(""), asOptionalString(5), asOptionalNumber("x")]).toEqual([undefined, undefined, undefined]);
  expect([asBoolean(false, true), asBoolean("true"), asBoolean(1, true)]).toEqual([false, false, true]);
  expect([{}, [], null, "x"].map(isRecord)).toEqual([true, false, false, false]);
});

test("parseArray keeps order and drops only what gives nothing", () => {
  const items = [0, "x", { id: 1 }, null, [2, 3]];
  expect(parseArray(items, (item) => (typeof item === "string" ? null : item))).toEqual([0, { id: 1 }, [2, 3]]);
  expect(parseArray({ length: 1 }, (item) => item)).toEqual([]);
});

const titled = recordOf({ title: asOptionalString }, "title");
const group = recordOf({ items: listOf(titled), badges: extrasOf(titled) });
const title = "قسط";

test.each([
  ["none came", { items: [] }, { items: [] }],
  ["none is there", {}, {}],
  ["some can be read", { items: [{}, { title }] }, { items: [{ title }] }],
  ["none can be read", { items: [{}, 5] }, undefined],
  ["none of the badges can be read", { items: [{ title }], badges: [{}] }, { items: [{ title }], badges: [] }],
])("a record of which %s", (_, sent, read) => {
  expect(group(sent)).toEqual(read);
  expect(listOf(group)([sent])).toEqual(read ? [read] : []);
});
