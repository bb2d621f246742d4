import { checkout } from "./api";

const methods = (...list: unknown[]) => checkout({ methods: list })?.methods;
const rows = (...list: unknown[]) => checkout({ receipt: list })?.receipt;

test.each([
  ["what are no lists", { receipt: {}, items: "x", methods: 1 }, {}],
  ["rows that nobody can read", { receipt: ["row"], items: [{}] }, { receipt: [], items: [] }],
  ["no method that can be read", { methods: [{ id: "w", type: "CARD" }] }, undefined],
])("%s: %j reads as %j", (_what, answer, read) => {
  expect(checkout(answer)).toEqual(read);
});

test("offers only methods that can be named and sent", () => {
  const wallet = { id: "w", type: "WALLET", title: "کیف", balance: "12" };
  expect(methods(wallet, { ...wallet, id: 7 }, { ...wallet, type: "CARD" }, { ...wallet, id: "" }, null)).toEqual([
    wallet,
  ]);
  expect(methods({ id: "w", type: "WALLET", balance: 12 })).toEqual([{ id: "w", type: "WALLET", title: "" }]);
});

test("shows a row that has a label or a value", () => {
  expect(rows({ value: 12 }, { persianName: "بابت", unit: 3, copiable: "yes" }, { unit: "ریال" }, "row")).toEqual([
    { persianName: "", value: "12" },
    { persianName: "بابت", value: "" },
  ]);
});
