import * as Sentry from "@sentry/react-native";
import { initCrashReports, reportWarning, setCrashReportUser } from "./crash-reports";

jest.mock("@sentry/react-native", () => ({ init: jest.fn(), setUser: jest.fn(), captureMessage: jest.fn() }));
jest.mock("expo-constants", () => ({
  __esModule: true,
  default: { expoConfig: { slug: " tiksabank ", version: "1.2.3" } },
}));
jest.mock("./settings", () => ({
  CRASH_REPORT_DSN: "https://key@reports.test/3",
  CRASH_REPORT_ENVIRONMENT: "production",
}));

const settled = () => new Promise((resolve) => setTimeout(resolve, 0));

test("a start that fails can be repeated; reports never disturb the app", async () => {
  jest.mocked(Sentry.init).mockImplementationOnce(() => {
    throw new Error("No native client");
  });
  await initCrashReports();
  reportWarning("lost");
  await initCrashReports();
  await initCrashReports();
  expect(Sentry.init).toHaveBeenCalledTimes(2);

  jest.mocked(Sentry.setUser).mockImplementationOnce(() => {
    throw new Error("Client is gone");
  });
  setCrashReportUser({ userId: 41 });
  setCrashReportUser({ userId: 42 });
  setCrashReportUser({ userId: "  " });
  await settled();
  expect(jest.mocked(Sentry.setUser).mock.calls.slice(1)).toEqual([[{ id: "42" }]]);
  expect(Sentry.captureMessage).not.toHaveBeenCalled();
});

test("reports name the release and hold no address's query", async () => {
  const options = jest.mocked(Sentry.init).mock.calls[0]?.[0];
  expect(options).toMatchObject({ release: "tiksabank@1.2.3", environment: "production", sendDefaultPii: false });

  const breadcrumb = {
    category: "xhr",
    data: { url: "https://api.test/iban/IR060170000000000000000001?token=secret", status_code: 200 },
  };
  expect(options?.beforeBreadcrumb?.(breadcrumb)).toEqual({
    category: "xhr",
    data: { url: "https://api.test/iban/…", status_code: 200 },
  });
  const step = { category: "navigation", data: { from: "/home", to: "/web-view/shop?url=https%3A%2F%2Fshop.test" } };
  expect(options?.beforeBreadcrumb?.(step)?.data).toEqual({ from: "/home", to: "/web-view/shop" });
  expect(options?.beforeSend?.({ type: undefined, breadcrumbs: [breadcrumb] }, {})).toBeNull();
  const page = "https://bank.test/bill/response?phoneNumber=09120000001";
  const request = { url: page, headers: { Referer: page } };
  expect(options?.beforeSend?.({ type: undefined, message: "late", request }, {})).toEqual({
    message: "late",
    request: { url: "https://bank.test/bill/response", headers: { Referer: "https://bank.test/bill/response" } },
  });
});
