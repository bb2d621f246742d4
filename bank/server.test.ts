import { DEMO_PASSWORD } from "./customers";
import { BankServer } from "./server";

const server = new BankServer({ fixedCode: "123456" });
let address = "";

beforeAll(async () => {
  address = await server.start();
});
beforeEach(() => server.reset());
afterAll(() => server.stop());

async function call(method: string, path: string, body?: object, token = "") {
  const response = await fetch(`${address}/gw/v1${path}`, {
    method,
    headers: { "content-type": "application/json", ...(token && { authorization: `Bearer ${token}` }) },
    body: body && JSON.stringify(body),
  });
  return { status: response.status, ...(await response.json()) };
}

async function signIn(at: number) {
  const customer = server.bank.customers[at]!;
  const { data } = await call("POST", "/banking/iam/sign-in", {
    identifier: customer.phone,
    password: customer.password,
  });
  const balance = () => server.bank.ledger.holding(customer.depositNumber).balance;
  return { customer, balance, token: data.token as string };
}

async function confirmTransfer(token: string, recipientIdentifier: string, amount: string) {
  const { data } = await call("POST", "/banking/transfer/initiate", { recipientIdentifier, amount }, token);
  const { trackingId, types } = data;
  await call("POST", "/banking/transfer/type", { trackingId, type: types[0].type }, token);
  const confirm = { trackingId, description: "", saveAsFavorite: false, expirationDate: "140701", cvv2: "123" };
  await call("POST", "/banking/transfer/confirm", confirm, token);
  await call("POST", "/banking/transfer/code", { trackingId }, token);
  return trackingId as string;
}

test("a transfer between two customers moves the money once, and both see its receipt", async () => {
  const sender = await signIn(0);
  const receiver = await signIn(1);
  const before = [sender.balance(), receiver.balance()] as const;
  const trackingId = await confirmTransfer(sender.token, receiver.customer.ibanNumber, "1000000");

  const verify = (otp: string) => call("POST", "/banking/transfer/verify", { trackingId, otp }, sender.token);
  expect(await verify("000000")).toMatchObject({ status: 400, code: "INVALID_CODE" });
  expect(sender.balance()).toBe(before[0]);

  const first = await verify("123456");
  expect(await verify("123456")).toMatchObject({ status: 409, success: false });
  expect([sender.balance(), receiver.balance()]).toEqual([before[0] - 1_000_000, before[1] + 1_000_000]);

  expect(await call("GET", `/banking/archive/${first.data.receiptId}`, undefined, sender.token)).toMatchObject({
    status: 200,
  });
  expect(await call("GET", `/banking/archive/${first.data.receiptId}`, undefined, receiver.token)).toMatchObject({
    status: 404,
  });
  const { data } = await call("GET", "/banking/archive?lastId=&limit=10", undefined, receiver.token);
  expect(data.archives[0].transactions[0].details).toMatchObject({ type: "DEPOSIT", amount: 1_000_000 });
});

test("a wrong coupon takes away nothing that a right one has given", async () => {
  const { customer, balance, token } = await signIn(0);
  const before = balance();
  const payment = { paymentId: "bill-100001" };
  const apply = (couponCode: string) =>
    call("POST", "/banking/payment/apply-coupon", { ...payment, couponCode }, token);
  await apply("TIKSA10");
  expect(await apply("NOTHING")).toMatchObject({ code: "INVALID_COUPON" });
  await call("POST", "/banking/payment", { ...payment, paymentMethodId: customer.depositNumber }, token);
  expect(balance()).toBe(before - 1_125_000);
});

test.each([
  ["delivery of a card", "/order", { addressId: "address-1" }],
  ["fan card", "/vip/order", { addressId: "address-1", cardTemplateCode: "black", panMode: "KEEP_OLD_PAN" }],
  ["block of a card", "/temporary-deactivation", {}],
])("of two checkouts for one %s only one can be paid", async (_case, path, order) => {
  const { customer, balance, token } = await signIn(1);
  const ask = async () => (await call("POST", `/banking/card${path}`, order, token)).data.paymentId as string;
  const pay = (paymentId: string) =>
    call("POST", "/banking/payment", { paymentId, paymentMethodId: customer.depositNumber }, token);
  const [first, second] = [await ask(), await ask()];
  expect(await pay(second)).toMatchObject({ status: 200 });
  const paid = balance();
  expect(await pay(first)).toMatchObject({ code: "NOT_DUE" });
  expect(balance()).toBe(paid);
});

test("refuses what a bank refuses", async () => {
  const { customer, token } = await signIn(1);
  const transfer = { recipientIdentifier: "6037990000000000", amount: "99000000000" };
  expect(await call("POST", "/banking/transfer/initiate", transfer, token)).toMatchObject({
    code: "INSUFFICIENT_BALANCE",
  });
  const mistyped = { recipientIdentifier: customer.ibanNumber.replace(/.$/, "9"), amount: "1000" };
  expect(await call("POST", "/banking/transfer/initiate", mistyped, token)).toMatchObject({
    code: "INVALID_DESTINATION",
  });
  expect(await call("GET", "/banking/wallet/wallet-100001", undefined, token)).toMatchObject({
    code: "WALLET_NOT_FOUND",
  });
  const password = { password: "Tiksa@1406" };
  expect(await call("POST", "/banking/iam/init-password", password, token)).toMatchObject({ code: "STEP_DONE" });
  expect(customer.password).toBe(DEMO_PASSWORD);
  // Otherwise one customer could have another's sign-in code sent to himself.
  expect(await call("GET", "/banking/iam/code?trackingId=user-100001", undefined, token)).toMatchObject({
    code: "TRANSFER_NOT_FOUND",
  });
  expect(await call("GET", "/banking/iam/profile")).toMatchObject({ status: 401 });
  const login = { identifier: customer.phone, password: "wrong" };
  expect(await call("POST", "/banking/iam/sign-in", login)).toMatchObject({ status: 401, code: "INVALID_CREDENTIALS" });
});

test("a planned fault spoils one answer of its path, and the requests are there to read", async () => {
  server.desk.plan({ path: "/gw/v1/config", status: 503, body: { detail: "بعدا" } });
  expect(await call("GET", "/config")).toMatchObject({ status: 503, detail: "بعدا" });
  expect(await call("GET", "/config")).toMatchObject({ status: 200 });
  expect(server.desk.requests("GET", "/gw/v1/config")).toHaveLength(2);
});
