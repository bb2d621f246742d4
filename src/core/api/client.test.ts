import { createServer, type IncomingMessage } from "node:http";
import type { AddressInfo } from "node:net";
import { CancelledError, QueryObserver } from "@tanstack/react-query";
import { BIO_TOKEN, BIOMETRIC_ENABLED, useAppStore } from "@/core/app-store";
import { useAuthStore } from "@/core/auth-store";
import { asString, listOf, recordOf } from "@/core/format/records";
import { HOLDS_BALANCE, queryClient } from "@/core/query-client";
import { items, prompt } from "@/core/testing/secure-store";
import { toastService } from "@/core/toast";
import { apiClient, isUnknownEnd, logInByBiometrics } from "./client";
import { LostRead } from "./failed-read";
import { rotateNavigationAbortController } from "./navigation-abort";

jest.mock("axios", () => jest.requireActual("axios/dist/node/axios.cjs"));
const mockHost = { url: "" };
jest.mock("./base-url", () => ({ resolveApiBaseUrl: async () => mockHost.url, getApiBaseUrl: () => mockHost.url }));

interface Answer {
  status?: number;
  body?: unknown;
}

const success = jest.spyOn(toastService, "success").mockReturnValue();
const error = jest.spyOn(toastService, "error").mockReturnValue();

/** What the back end was asked, as "METHOD path token", and how it answers. */
let asked: string[];
let answer: (line: string, request: IncomingMessage) => Answer | Promise<Answer>;
const refused = { status: 401, body: { status: 401, success: false, detail: "نشست معتبر نیست" } };
const fine = { body: { status: 200, success: true, data: "پول" } };

const server = createServer(async (request, response) => {
  const token = request.headers.authorization?.replace("Bearer ", "") ?? "-";
  const line = `${request.method} ${request.url} ${token}`;
  asked.push(line);
  const { status = 200, body } = await answer(line, request);
  response
    .writeHead(status, { "Content-Type": "application/json" })
    .end(body === undefined ? "" : JSON.stringify(body));
});

const bioLogin = "POST /gw/v1/banking/iam/bio/login -";
/** A back end that takes only the renewed token, and hands it out for the biometric one. */
const expired =
  (userId = "ali") =>
  (line: string) => {
    if (line === bioLogin)
      return { body: { status: 200, success: true, data: { token: "new", step: "REFERRAL", userId } } };
    return line.endsWith(" new") ? fine : refused;
  };

beforeAll(async () => {
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  mockHost.url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => server.close());

beforeEach(async () => {
  jest.clearAllMocks();
  asked = [];
  items.clear();
  items.set(BIOMETRIC_ENABLED, "1").set(BIO_TOKEN, "finger");
  useAppStore.setState({ biometric: { enabled: true } });
  await useAuthStore.getState().signIn("old", "FINALIZED", { userId: "ali" });
});

/** A lost read may be asked for again: its toast waits. */
const leftToCache = (failure: unknown) => (failure instanceof LostRead ? [["error", failure.message]] : []);

describe("the user is told", () => {
  const detail = "موجودی کافی نیست";
  const vpn = "جهت استفاده از اپلیکیشن VPN خود را خاموش کنید.";

  test.each([
    ["a change that went well", "post", { body: { status: 200, success: true, detail } }, {}, ["success", detail]],
    ["nothing when the server says nothing", "post", { body: { status: 200, success: true, detail: "" } }, {}, null],
    ["nothing of a read", "get", { body: { status: 200, success: true, detail } }, {}, null],
    ["nothing of a refused read, which its screen shows", "get", { body: { success: false, detail } }, {}, null],
    ["a refusal inside HTTP 200", "post", { body: { status: 200, success: false, detail } }, {}, ["error", detail]],
    ["a failure", "put", { status: 400, body: { detail } }, {}, ["error", detail]],
    ["to switch the VPN off", "get", { status: 406, body: { detail } }, {}, ["error", `${detail}\n${vpn}`]],
    ["a failure without words", "get", { status: 500 }, {}, ["error", "خطایی رخ داده است"]],
    ["nothing when the caller tells it", "post", { status: 400, body: { detail } }, { skipErrorToast: true }, null],
  ] as const)("%s", async (_, method, given, options, toast) => {
    answer = () => given;
    const outcome = method === "get" ? apiClient.get("/x", options) : apiClient[method]("/x", {}, options);
    const failure = await outcome.then(
      () => null,
      (reason: unknown) => reason,
    );

    const told = [
      ...success.mock.calls.map(([text]) => ["success", text]),
      ...error.mock.calls.map(([text]) => ["error", text]),
      ...leftToCache(failure),
    ];
    expect(told).toEqual(toast ? [toast] : []);
    const isRefused = "body" in given && "success" in given.body && !given.body.success;
    expect(failure !== null).toBe("status" in given || isRefused);
  });

  test("that there is no connection", async () => {
    const { url } = mockHost;
    mockHost.url = "http://127.0.0.1:1";
    await expect(apiClient.get("/x")).rejects.toThrow("مشکل در برقراری ارتباط");
    await expect(apiClient.post("/x")).rejects.toThrow();
    mockHost.url = url;
    expect(error.mock.calls).toEqual([["مشکل در برقراری ارتباط"]]);
  });
});

/** A broken connection, an empty-handed proxy, the login page of a hotel's network. */
describe.each([undefined, null, '{"status":200,"succ', "<html>"])("HTTP 200 with the body %j", (body) => {
  test.each(["get", "post"] as const)("is no answer to a %s", async (method) => {
    answer = () => ({ body });
    const failure = await apiClient[method]("/x").catch((reason: unknown) => reason);
    const told = [...error.mock.calls.map(([text]) => ["error", text]), ...leftToCache(failure)];
    expect(told).toEqual([["error", "مشکل در برقراری ارتباط"]]);
  });
});

describe("a call whose answer says nothing", () => {
  test.each([
    ["no content", { status: 204 }, true],
    ["an empty body", {}, true],
    ["half an answer", { body: '{"status":200,"succ' }, false],
    ["a page of the network", { body: "<html>" }, false],
    ["a refusal", { body: { success: false } }, false],
  ])("takes %s for a success: %s", async (_, given, isSuccess) => {
    answer = () => given;
    const outcome = apiClient.delete("/x", { expectsNothing: true });
    await (isSuccess ? expect(outcome).resolves : expect(outcome).rejects).toBeTruthy();
    expect(error).toHaveBeenCalledTimes(isSuccess ? 0 : 1);
  });
});

test("a payload arrives without a null", async () => {
  const ask = async (data: unknown) => {
    answer = () => ({ body: { status: 200, success: true, detail: null, data } });
    return (await apiClient.get("/x")).data;
  };
  expect(await ask(null)).toEqual({ status: 200, success: true });
  expect((await ask({ list: null, rows: [null, { fee: null, sum: 0 }] })).data).toEqual({ rows: [{ sum: 0 }] });
});

test("a payload is what its reader finds in it; when that is nothing, the call has failed", async () => {
  const ask = (body: object) => {
    answer = () => ({ body: { status: 200, success: true, ...body } });
    return apiClient.get("/x", { read: listOf(recordOf({ id: asString, title: asString }, "id")) });
  };
  const wallets = [{ id: 7, title: { fa: "پس‌انداز" } }, { title: "no id" }, "wallet"];
  expect((await ask({ data: wallets })).data.data).toEqual([{ id: "7", title: "" }]);
  expect(error).not.toHaveBeenCalled();
  expect((await ask({ data: [] })).data.data).toEqual([]);
  await expect(ask({ data: [{ title: "no id" }] })).rejects.toThrow();
  await expect(ask({ data: { 0: wallets } })).rejects.toThrow("مشکل در برقراری ارتباط");
});

test.each([
  ["the value", "https://gateway.ir/1", undefined],
  ["a refusal, which has an envelope all the same", { success: false, detail: "درگاه بسته است" }, "درگاه بسته است"],
  ["a page of the network", "<html>", "مشکل در برقراری ارتباط"],
])("who awaits a bare value gets %s", async (_case, body, failure) => {
  answer = () => ({ body });
  const read = (value: unknown) => (String(value).startsWith("https:") ? value : undefined);
  const outcome = apiClient.request({ method: "POST", url: "/x", read }).then(({ data }) => data);
  await (failure ? expect(outcome).rejects.toThrow() : expect(outcome).resolves.toBe(body));
  expect(error.mock.calls).toEqual(failure ? [[failure]] : []);
});

test("a request whose caller reads the HTTP status takes a refusal as an answer", async () => {
  answer = () => ({ status: 202, body: { status: 202, success: false, detail: "پرونده کامل نیست" } });
  await expect(apiClient.put("/x", {}, { ignoresSuccessFlag: true })).resolves.toMatchObject({ status: 202 });
  expect(success).not.toHaveBeenCalled();
});

describe("an expired session", () => {
  test("is renewed once for all requests, late ones included, and each is sent again", async () => {
    let releaseLate = () => {};
    const late = new Promise<void>((resolve) => (releaseLate = resolve));
    answer = async (line) => {
      if (line === "GET /late old") await late;
      return expired()(line);
    };
    const lateCall = apiClient.get("/late");
    const calls = await Promise.all([apiClient.get("/a"), apiClient.post("/b"), apiClient.get("/c")]);
    releaseLate();

    expect([...calls, await lateCall].map(({ data }) => data.data)).toEqual(Array(4).fill("پول"));
    expect(prompt).toHaveBeenCalledTimes(1);
    expect(asked.filter((line) => line === bioLogin)).toHaveLength(1);
    expect(asked.filter((line) => line.endsWith(" new")).sort()).toEqual([
      "GET /a new",
      "GET /c new",
      "GET /late new",
      "POST /b new",
    ]);
    expect(useAuthStore.getState()).toMatchObject({ token: "new", step: "FINALIZED", userId: "ali" });
    expect(error).not.toHaveBeenCalled();
  });

  test("ends when there is no biometric token: signed out without a toast", async () => {
    prompt.mockRejectedValueOnce(new Error("User canceled"));
    answer = expired();
    await expect(apiClient.get("/a")).rejects.toMatchObject({ response: { status: 401 } });
    expect(useAuthStore.getState()).toMatchObject({ token: null, step: null });
    expect(error).not.toHaveBeenCalled();
  });

  test("ends with the bank's words for whoever was about to pay", async () => {
    prompt.mockRejectedValueOnce(new Error("User canceled"));
    answer = expired();
    await expect(apiClient.post("/pay")).rejects.toMatchObject({ response: { status: 401 } });
    expect(error.mock.calls).toEqual([["نشست معتبر نیست"]]);
  });

  test("ends when the new token is refused as well; there is no second login", async () => {
    answer = (line) => (line === bioLogin ? expired()(line) : refused);
    await expect(apiClient.get("/a")).rejects.toMatchObject({ response: { status: 401 } });
    expect(asked).toEqual(["GET /a old", bioLogin, "GET /a new"]);
    expect(useAuthStore.getState().token).toBeNull();
  });

  test("ends, and biometric login with it, when the biometric token is refused", async () => {
    answer = () => refused;
    await expect(apiClient.get("/a")).rejects.toThrow();
    expect(useAppStore.getState().biometric.enabled).toBe(false);
    expect(items.has(BIO_TOKEN)).toBe(false);
    expect(error).toHaveBeenCalledTimes(1);
  });

  test("is not renewed under another user's name", async () => {
    answer = expired("sara");
    await expect(apiClient.get("/a")).rejects.toThrow();
    expect(useAuthStore.getState().token).toBeNull();
    expect(asked).toEqual(["GET /a old", bioLogin]);
  });

  test("goes on when the repeated request fails for a reason of its own", async () => {
    const poor = { status: 400, body: { detail: "موجودی کافی نیست" } };
    answer = (line) => (line === "POST /transfer new" ? poor : expired()(line));
    await expect(apiClient.post("/transfer")).rejects.toMatchObject({ response: { status: 400 } });
    expect(error.mock.calls).toEqual([["موجودی کافی نیست"]]);
    expect(useAuthStore.getState().token).toBe("new");
  });

  test.each([
    ["a refused token", refused],
    ["a success", { body: { status: 200, success: true, detail: "انتقال انجام شد", data: { receiptId: 7 } } }],
    ["a failure", { status: 400, body: { detail: "موجودی کافی نیست" } }],
  ])("keeps %s that comes late from the next user", async (_, late) => {
    let release = () => {};
    const signedOver = new Promise<void>((resolve) => (release = resolve));
    answer = () => signedOver.then(() => late);
    const transfer = apiClient.post("/transfer");
    while (asked.length === 0) await new Promise((resolve) => setTimeout(resolve, 5));

    await useAuthStore.getState().signOut();
    await useAuthStore.getState().signIn("saras", "FINALIZED", { userId: "sara" });
    release();

    await expect(transfer).rejects.toBeInstanceOf(CancelledError);
    expect(asked).toEqual(["POST /transfer old"]);
    expect([...success.mock.calls, ...error.mock.calls]).toEqual([]);
    expect(useAuthStore.getState().token).toBe("saras");
  });
});

test("what a user has asked for isn't sent in the next one's name", async () => {
  answer = () => fine;
  // It still waits to learn where the bank is.
  const transfer = expect(apiClient.post("/transfer")).rejects.toBeInstanceOf(CancelledError);
  const { signOut, signIn } = useAuthStore.getState();
  await Promise.all([signOut(), signIn("saras", "FINALIZED", { userId: "sara" }), transfer]);
  expect(asked).toEqual([]);
});

test.each([
  ["a wrong password", { checksCredentials: true }, "old"],
  ["a refused token of the caller's own", { headers: { Authorization: "Bearer reset" } }, "reset"],
])("%s is a plain failure: toast, no login, the session stays", async (_, options, sent) => {
  answer = () => refused;
  await expect(apiClient.post("/x", {}, options)).rejects.toMatchObject({ response: { status: 401 } });
  expect(asked).toEqual([`POST /x ${sent}`]);
  expect(error.mock.calls).toEqual([["نشست معتبر نیست"]]);
  expect(useAuthStore.getState().token).toBe("old");
});

test("the login screen learns whose the fingerprint is, and decides itself", async () => {
  await useAuthStore.getState().signOut();
  answer = expired();
  await expect(logInByBiometrics()).resolves.toMatchObject({ data: { step: "REFERRAL", userId: "ali" } });
  expect(useAuthStore.getState().token).toBeNull();
});

test.each([
  [{ receiptId: "r1" }, true],
  [{ receiptId: "" }, false],
  [{}, false],
  [null, false],
  [undefined, false],
])("a payment answered with %j has moved money: %s; balances are asked for anew", async (data, isDone) => {
  queryClient.setQueryDefaults(["account"], { meta: HOLDS_BALANCE });
  queryClient.setQueryData(["account"], 100);
  answer = () => ({ body: { status: 200, success: true, detail: "", data } });
  const payment = apiClient.once("post", "/pay", {}, { read: recordOf({ receiptId: asString }, "receiptId") });
  expect(asked).toEqual([]);
  const end = await payment.send().catch((failure: unknown) => failure);
  expect(isUnknownEnd(end)).toBe(!isDone);
  // Whoever has sent it says more than that the line has failed.
  expect(error).not.toHaveBeenCalled();
  expect(queryClient.getQueryData(["account"])).toBeUndefined();
});

test.each([
  [{ status: 400, body: { success: false, detail: "موجودی کافی نیست." } }, false],
  [{ status: 200, body: { status: 200, success: false, detail: "موجودی کافی نیست." } }, false],
  [{ status: 504, body: { success: false, detail: "Gateway Timeout" } }, true],
  [{ status: 403, body: undefined }, true],
])("after %j nobody knows what the bank has done: %s", async (given, isUnknown) => {
  answer = () => given;
  const end = await apiClient.post("/pay").catch((failure: unknown) => failure);
  expect(isUnknownEnd(end)).toBe(isUnknown);
});

test("a read that ends with its screen is silent and leaves the query as it was", async () => {
  answer = () => new Promise(() => {});
  const observer = new QueryObserver(queryClient, { queryKey: ["A"], queryFn: () => apiClient.get("/a") });
  const stop = observer.subscribe(() => {});
  const kept = apiClient.get("/kept", { skipCancelOnNavigate: true, timeout: 200 });
  while (asked.length < 2) await new Promise((resolve) => setTimeout(resolve, 5));
  rotateNavigationAbortController()();

  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(error).not.toHaveBeenCalled();
  expect(observer.getCurrentResult()).toMatchObject({ status: "pending", fetchStatus: "idle" });
  stop();
  await expect(kept).rejects.toMatchObject({ code: "ECONNABORTED" });
});
