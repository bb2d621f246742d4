import { AxiosError, AxiosHeaders } from "axios";
import type * as Analytics from "./analytics";

const sdk = { start: jest.fn(), setPushToken: jest.fn(), trackEvent: jest.fn(), stop: jest.fn() };
const settings = {
  IS_PRODUCTION: true,
  ADTRACE_APP_TOKEN: "abcdefghij12",
  ADTRACE_APP_SECRET: ["1", "1234567890", "1234567891", "1234567892", "1234567893"],
  ADTRACE_TOKENS: "tk_login_success:abc123, tk_login_error: def456",
};

/** The module anew, as after a start of the app. */
function load(changes: Partial<typeof settings> = {}, userId: string | null = null): typeof Analytics {
  jest.resetModules();
  jest.doMock("expo", () => ({ requireOptionalNativeModule: () => sdk }));
  jest.doMock("./settings", () => ({ ...settings, ...changes }));
  jest.doMock("./auth-store", () => ({ useAuthStore: { getState: () => ({ userId }) } }));
  return require("./analytics");
}

beforeEach(() => jest.resetAllMocks());

test("events wait for a running start, and the last push token is handed over then", async () => {
  const { initAdtrace, setAdtracePushToken, traceIt } = load();
  await traceIt("tk_login_success");
  setAdtracePushToken("old");
  setAdtracePushToken("new");
  void initAdtrace();
  await Promise.all([traceIt("tk_login_error"), traceIt("tk_login_success"), traceIt("tk_signup_started")]);
  expect(sdk.start).toHaveBeenCalledTimes(1);
  expect(sdk.setPushToken.mock.calls).toEqual([["new"]]);
  expect(sdk.trackEvent.mock.calls).toEqual([
    ["def456", {}],
    ["abc123", {}],
  ]);
});

test.each([
  [{}, [1, 1234567890, 1234567891, 1234567892, 1234567893]],
  [{ ADTRACE_APP_SECRET: ["1", "2", "", "4", "5"] }, undefined],
])("with the settings %j the secret is %j", async (changes, secret) => {
  await load(changes).initAdtrace();
  expect(sdk.start).toHaveBeenCalledWith(expect.objectContaining({ secret }));
});

test("outside production nothing starts, and a failed start may be tried again", async () => {
  expect(load({ IS_PRODUCTION: false }).initAdtrace()).toBeUndefined();
  const { initAdtrace, traceIt } = load();
  sdk.start.mockRejectedValueOnce(new Error("offline"));
  await initAdtrace();
  await traceIt("tk_login_success");
  expect(sdk.trackEvent).not.toHaveBeenCalled();
  await initAdtrace();
  await traceIt("tk_login_success");
  expect(sdk.trackEvent).toHaveBeenCalledTimes(1);
});

test.each([
  [null, { user_id: "7", login_method: "otp" }],
  ["9", { user_id: "9", login_method: "otp" }],
])("only texts travel, and the session %j knows the user best", async (userId, expected) => {
  const { initAdtrace, traceIt } = load({}, userId);
  await initAdtrace();
  await traceIt("tk_login_success", { user_id: "7", login_method: "otp", design_id: 5 as unknown as string, type: "" });
  expect(sdk.trackEvent).toHaveBeenCalledWith("abc123", expected);
});

const failure = (status?: number, code?: unknown) => {
  const config = { headers: new AxiosHeaders() };
  const response = status ? { status, data: { code }, statusText: "", headers: {}, config } : undefined;
  return new AxiosError("failed", undefined, config, {}, response);
};

test.each([
  [failure(406, "  "), undefined, "HTTP_406"],
  [failure(406, " LIMIT "), undefined, "LIMIT"],
  [failure(), undefined, "NETWORK_ERROR"],
  [new Error("x"), undefined, "UNKNOWN_ERROR"],
  [undefined, "CLIENT_INVALID_POSTAL_CODE", "CLIENT_INVALID_POSTAL_CODE"],
])("the code of a failure, %#", (error, explicit, code) => {
  jest.unmock("./settings");
  const { resolveAdtraceErrorCode } = jest.requireActual<typeof Analytics>("./analytics");
  expect(resolveAdtraceErrorCode(error, explicit)).toBe(code);
});
