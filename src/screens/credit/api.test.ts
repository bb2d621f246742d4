import { apiClient } from "@/core/api/client";
import type { Reader } from "@/core/format/records";
import * as api from "./api";
import * as repayments from "./repayment-api";
import * as requests from "./request-api";

/** What the app takes from an answer. */
function understood(call: () => unknown, sent: unknown): unknown {
  let read: Reader = () => undefined;
  const answer = async (options?: { read?: Reader }) => {
    read = options?.read ?? read;
    return {} as never;
  };
  jest.spyOn(apiClient, "get").mockImplementation((_url, options) => answer(options));
  jest.spyOn(apiClient, "post").mockImplementation((_url, _body, options) => answer(options));
  call();
  return read(sent);
}

const row = { label: [{ type: "text", text: "مبلغ" }], value: [] };
const action = { actionType: "IN_APP", url: "/home" };

test("types come in sections or without; what can't be told apart or read is left out", () => {
  const card = { id: "FAN_CREDIT", title: "وام هواداری" };
  const types = (sent: unknown) => understood(api.getCreditTypes, sent);
  expect(types({ types: [card, { ...card, id: 12 }] })).toMatchObject({
    sections: [{ title: "", types: [{ id: "FAN_CREDIT", enabled: true }] }],
  });
  expect(types({ sections: [{ title: "خالی", types: [] }], types: [card] })).toEqual({ sections: [] });
  expect(types("سلام")).toBeUndefined();
});

test("an amount lies between its bounds, and opens at the most that can be borrowed", () => {
  const ask = () => requests.estimateCreditAmount({ requestId: "1", params: {} });
  const form = (amount: object, option: object = { key: "M6" }) =>
    understood(ask, {
      amount: { min: 10, max: "100", step: 10, ...amount },
      durations: { selected: "M6", options: [option] },
    });
  expect(form({})).toMatchObject({ amount: { max: 100, value: 100 }, durations: { options: [{ title: "M6" }] } });
  expect(form({ value: "50" })).toMatchObject({ amount: { value: 50 } });
  expect(form({ value: 1000 })).toMatchObject({ amount: { value: 100 } });
  expect([form({ step: 0 }), form({ min: 200 }), form({}, { title: "بی‌نام" })]).toEqual(Array(3).fill(undefined));
});

test("a pledge needs a step and a balance", () => {
  const ask = () => requests.getCreditCollateralForm({ requestId: "1" });
  const assets = [
    { id: "gold", availableAmount: 1, step: "0.5" },
    { id: "silver", availableAmount: 1 },
    { id: "funds", availableAmount: -1, step: 1 },
  ];
  const categories = [
    { key: "METAL", assets },
    { key: "FUNDS", assets: assets.slice(1) },
  ];
  expect(understood(ask, { categories })).toMatchObject({
    summary: { canContinue: false },
    categories: [{ key: "METAL", assets: [{ id: "gold", step: 0.5 }] }],
  });
});

test("nothing of a loan can be paid before its money has arrived, and no installment twice", () => {
  const ask = () => repayments.getCreditLoan({ creditId: "1" });
  const item = (status: string) => ({ id: status, creditId: "1", status, selectable: true });
  const loan = {
    id: "1",
    canPay: true,
    canSettle: true,
    rows: [row],
    nextInstallment: item("UPCOMING"),
    installments: ["PAID", "OVERDUE", "LOST"].map(item),
  };
  expect(understood(ask, { ...loan, status: "DISBURSED" })).toMatchObject({
    canPay: true,
    installments: [
      { id: "PAID", selectable: false },
      { id: "OVERDUE", selectable: true },
    ],
  });
  for (const status of ["PENDING_DISBURSEMENT", undefined]) {
    expect(understood(ask, { ...loan, status })).toMatchObject({
      canPay: false,
      canSettle: false,
      nextInstallment: undefined,
      rows: [row],
      installments: [],
    });
  }
});

test("a payment that can't be told from another, or has run out, isn't begun", () => {
  const ask = () => repayments.createCreditPayment({ payload: { installmentIds: ["1"] } });
  expect(understood(ask, { paymentId: "7", expiresAt: "5", action })).toEqual({ paymentId: "7", expiresAt: 5, action });
  expect([{ paymentId: "7" }, { paymentId: 7, expiresAt: 5 }].map((sent) => understood(ask, sent))).toEqual([
    null,
    null,
  ]);
});
