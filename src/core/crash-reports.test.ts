import * as Sentry from "@sentry/react-native";
import { pathSegment } from "./api/path-segment";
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

const options = () => jest.mocked(Sentry.init).mock.calls[0]?.[0];

test("reports name the release", () => {
  expect(options()).toMatchObject({ release: "tiksabank@1.2.3", environment: "production", sendDefaultPii: false });
});

test.each([
  ["https://api.test/iban/IR060170000000000000000001?token=secret", "https://api.test/iban/…"],
  ["https://api.test/gw/v1/gift-cards/TIKSA-GOLD-5M7K", "https://api.test/gw/v1/gift-cards/…"],
  [`/gw/v1/gift-cards/${pathSegment("nowruz")}`, "/gw/v1/gift-cards/…"],
  ["/wallet/charge/wallet-100001", "/wallet/charge/…"],
  ["/web-view/shop?url=https%3A%2F%2Fshop.test", "/web-view/shop"],
  ["tiksabnk://archive/55#top", "tiksabnk://archive/…"],
])("of the address %s a report holds %s", (address, told) => {
  const note = options()?.beforeBreadcrumb?.({
    category: "xhr",
    data: { url: address, to: address, status_code: 200 },
  });
  expect(note?.data).toEqual({ url: told, to: told, status_code: 200 });
  const request = { url: address, headers: { Referer: address, "User-Agent": "Chrome/5.0" } };
  const report = { type: undefined, message: "late", request, breadcrumbs: [{ data: { url: address } }] };
  expect(options()?.beforeSend?.(report, {})).toMatchObject({
    request: { url: told, headers: { "User-Agent": "Chrome/5.0" } },
    breadcrumbs: [{ data: { url: told } }],
  });
});

test("a report tells what kind of thing was pressed, never what it is called or what was logged", () => {
  const pressed = {
    category: "ui.click",
    message: 'div > button[aria-label="موارد بیشتر برای امیر کریمی"][type="button"]',
  };
  expect(options()?.beforeBreadcrumb?.(pressed)?.message).toBe("div > button");
  const logged = { category: "console", message: "امیر کریمی", data: { arguments: ["امیر کریمی"] } };
  expect(JSON.stringify(options()?.beforeBreadcrumb?.(logged))).not.toContain("کریمی");
  expect(options()?.beforeSend?.({ type: undefined, breadcrumbs: [pressed] }, {})).toBeNull();
});
