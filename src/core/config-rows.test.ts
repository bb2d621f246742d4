import { normalizeHint, normalizeRow, normalizeRowPart, normalizeRows, runConfigAction } from "./config-rows";
import { openAppPath } from "./links";
import { executeServiceAction } from "./service-actions";

jest.mock("./links", () => ({ openAppPath: jest.fn() }));
jest.mock("./service-actions", () => ({ executeServiceAction: jest.fn().mockRejectedValue(new Error("refused")) }));

const action = { actionType: "IN_APP", url: "/credit/home" };

test.each([
  [
    { type: "text", text: 125, variant: "body1" },
    { type: "text", text: "125" },
  ],
  [
    { type: "text", text: 0, variant: "Body1", color: "success" },
    { type: "text", text: "0", variant: "Body1", color: "success" },
  ],
  [{ type: "text", text: "" }, undefined],
  [{ type: "Text", text: "x" }, undefined],
  [
    { type: "text", text: "x", action: { actionType: "IN_APP", url: "" } },
    { type: "text", text: "x" },
  ],
  [
    { type: "avatar", icon: "Bank", size: "24", action },
    { type: "avatar", icon: "Bank", size: 24, action },
  ],
  [
    { type: "icon", icon: "Bank", size: "24px" },
    { type: "icon", icon: "Bank", size: 16 },
  ],
  [
    { type: "icon", icon: "Bank", size: 0 },
    { type: "icon", icon: "Bank", size: 0 },
  ],
  [
    { type: "chip", text: "x", variant: "FILLED", selected: "true" },
    { type: "chip", text: "x", variant: "outline", selected: false },
  ],
  [{ type: "chip", text: 125 }, undefined],
  [
    { type: "textButton", text: "x", action: { actionType: "toString", url: "/x" } },
    { type: "textButton", text: "x" },
  ],
  [null, undefined],
])("the part %j is read as %j", (part, expected) => expect(normalizeRowPart(part)).toEqual(expected));

test("a list of rows keeps what is valid", () => {
  const text = { type: "text", text: "x" };
  const rows = [
    null,
    { label: [], value: [{ type: "video" }] },
    { label: [text, 5], action: { actionType: "UNIMPLEMENTED" } },
  ];
  expect(normalizeRows(rows)).toEqual([{ label: [text], value: [] }]);
  expect(normalizeRows({ 0: rows[2] })).toEqual([]);
  expect(normalizeRow([text])).toBeUndefined();
});

test.each([
  [
    { text: "x", color: "error", icon: "Bank" },
    { text: "x", icon: "Bank" },
  ],
  [
    { text: "x", color: "danger" },
    { text: "x", color: "danger" },
  ],
  [{ text: 125, color: "info" }, undefined],
  ["x", undefined],
])("the hint %j is read as %j", (hint, expected) => expect(normalizeHint(hint)).toEqual(expected));

test("an action of a row navigates, or runs with its address as the merchant's key", () => {
  runConfigAction({ actionType: "IN_APP", url: "/credit/home" });
  runConfigAction({ actionType: "MERCHANT_WEB_VIEW", url: "shop" });
  runConfigAction({ actionType: "EXTERNAL", url: "" });
  runConfigAction(undefined);
  expect(jest.mocked(openAppPath).mock.calls).toEqual([["/credit/home"]]);
  expect(jest.mocked(executeServiceAction).mock.calls).toEqual([
    [{ actionType: "MERCHANT_WEB_VIEW", url: "shop", name: "shop" }],
  ]);
});
