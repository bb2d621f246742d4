import { normalizeBankingPayment } from "./api";

const methods = (...list: unknown[]) => normalizeBankingPayment({ methods: list }).methods;
const rows = (...list: unknown[]) => normalizeBankingPayment({ receipt: list }).receipt;

test.each([null, "text", [1], { receipt: {}, items: "x", methods: 1 }])("%j reads as an empty checkout", (answer) => {
  expect(normalizeBankingPayment(answer)).toEqual({ receipt: [], items: [], methods: [] });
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
