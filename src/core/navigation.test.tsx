import { type Href, router, Stack } from "expo-router";
import { Tabs } from "expo-router/js-tabs";
import { act, renderRouter } from "expo-router/testing-library";
import { useEffect } from "react";
import { BackHandler, DeviceEventEmitter, ToastAndroid } from "react-native";
import {
  navigateAfterPaymentBrowser,
  navigateToArchiveDetail,
  openPayment,
  useBackHandler,
  withArchiveCloseToHome,
} from "./navigation";
import { markPlace, usePlaceHost, useSheetVisit } from "./place";
import { usePress } from "./press";
import { HOLDS_BALANCE, queryClient } from "./query-client";
import { toastService } from "./toast";

jest.mock("react-native/Libraries/Components/ToastAndroid/ToastAndroid", () => ({
  __esModule: true,
  default: { show: () => {}, SHORT: 0 },
}));
afterEach(() => jest.restoreAllMocks());

const page = () => null;

let transferPage: {
  nextStep: ReturnType<typeof usePress>["nextStep"];
  sheet: ReturnType<typeof useSheetVisit>;
};

function TransferPage() {
  const next = { ...usePress(), sheet: useSheetVisit() };
  useEffect(() => {
    transferPage = next;
  });
  return null;
}

function Root() {
  useBackHandler();
  usePlaceHost();
  return <Stack />;
}

const go = (action: () => unknown) => act(async () => void action());
const pressBack = () => go(() => DeviceEventEmitter.emit("hardwareBackPress"));

/** The shape of the real route table: tabs at the foot of the app's stack, a flow with a stack of its own above. */
async function openApp(first: string, ...then: string[]) {
  const app = renderRouter(
    {
      _layout: Root,
      index: page,
      "auth/login": page,
      "(app)/_layout": () => <Stack />,
      "(app)/(tabs)/_layout": () => <Tabs />,
      "(app)/(tabs)/home": page,
      "(app)/(tabs)/fan-club": page,
      "(app)/services": page,
      "(app)/archive/[id]": page,
      "(app)/archive/filters": page,
      "(app)/payment/[id]": page,
      "(app)/web-view/[name]": page,
      "(app)/transfer/_layout": () => <Stack />,
      "(app)/transfer/index": TransferPage,
      "(app)/transfer/confirm": page,
    },
    { initialUrl: first },
  );
  await app;
  await act(async () => jest.runOnlyPendingTimers());
  for (const path of then) await go(() => router.push(path as Href));
  // The result is itself a promise, which returning would unwrap.
  return { app };
}

describe("after a money operation", () => {
  test.each([
    [["/home"]],
    [["/home", "/services", "/payment/7"]],
    [["/home", "/services", "/transfer", "/transfer/confirm"]],
    [["/payment/7"]],
    [["/services", "/transfer", "/payment/7"]],
    [["/services", "/home", "/payment/7"]],
  ])("from %j only the receipt is left", async (paths) => {
    const { app } = await openApp(...(paths as [string]));
    await go(() => navigateToArchiveDetail(42));
    expect(app.getPathnameWithParams()).toBe("/archive/42");
    expect(router.canGoBack()).toBe(false);
  });

  test("a merchant's receipt closes to the home tab", async () => {
    const { app } = await openApp("/home");
    await go(() => navigateToArchiveDetail("a/b", { isMerchantReceipt: true }));
    expect(app.getSearchParams()).toEqual({ id: "a/b", isMerchantReceipt: "1", closeToHome: "1" });
  });

  test.each([undefined, null, "", " ", ".."])("an answer with the id %j opens nothing and says why", async (id) => {
    const error = jest.spyOn(toastService, "error").mockImplementation();
    const { app } = await openApp("/home");
    await go(() => navigateToArchiveDetail(id, { detail: "ثبت نشد" }));
    await go(() => openPayment(id));
    expect(app.getPathname()).toBe("/home");
    expect(error.mock.calls).toEqual([["ثبت نشد"], ["خطایی رخ داده است"]]);
  });

  test.each([
    [{ type: "success", url: "https://tiksa.example/archive/9f3?status=ok" }, true, "/archive/9f3"],
    [{ type: "success", url: "https://tiksa.example/archive" }, true, "/home"],
    [{ type: "cancel" }, false, "/payment/7"],
    [undefined, false, "/payment/7"],
  ])("the gateway's result %j", async (result, isSuccess, path) => {
    const { app } = await openApp("/home", "/payment/7");
    queryClient.setQueryDefaults(["account"], { meta: HOLDS_BALANCE });
    queryClient.setQueryData(["account"], "1000");
    await go(() => expect(navigateAfterPaymentBrowser(result)).toBe(isSuccess));
    expect(queryClient.getQueryData(["account"])).toBe(isSuccess ? undefined : "1000");
    expect(app.getPathname()).toBe(path);
    expect(router.canGoBack()).toBe(!isSuccess);
  });
});

const inSheet = () => transferPage.sheet.begin();
const closeByHand = () => transferPage.sheet.end({ byHand: true });

test.each([
  ["stays", [], [], "/transfer/confirm"],
  ["leaves the screen", [], [() => router.push("/services")], "/services"],
  ["goes back", [], [() => router.back()], "/home"],
  ["closes the sheet", [inSheet], [closeByHand], "/transfer"],
  ["lets the app close the sheet", [inSheet], [() => transferPage.sheet.end()], "/transfer/confirm"],
  ["opens and closes another sheet", [], [inSheet, closeByHand], "/transfer/confirm"],
])("a late answer to a customer who %s", async (_case, before, meanwhile, path) => {
  const { app } = await openApp("/home", "/transfer");
  for (const step of before) await go(step);
  const { nextStep } = transferPage;
  const standsHere = markPlace();
  for (const step of meanwhile) await go(step);
  expect(standsHere()).toBe(path === "/transfer/confirm");
  await go(() => nextStep("/transfer/confirm" as Href));
  expect(app.getPathname()).toBe(path);
});

test.each([
  ["/archive/77", "/archive/77?closeToHome=1"],
  ["/archive/77?a=1", "/archive/77?a=1&closeToHome=1"],
  ["/archive/77?closeToHome=0", "/archive/77?closeToHome=0"],
  ["tiksabnk://Archive/77", "tiksabnk://Archive/77?closeToHome=1"],
  ["/archive/?a=1", "/archive/?a=1"],
  ["/archive", "/archive"],
  ["", ""],
])("the link %s opens %s", (link, path) => {
  expect(withArchiveCloseToHome(link)).toBe(path);
});

describe("the hardware back key", () => {
  test.each([
    [["/home", "/services"], "/home"],
    [["/home", "/services", "/fan-club"], "/home"],
    [["/home", "/services", "/archive/5?closeToHome=1"], "/home"],
    [["/home", "/services", "/archive/5"], "/services"],
    [["/home", "/services", "/archive/filters?closeToHome=1"], "/services"],
    [["/archive/5"], "/home"],
  ])("from %j leads to %s", async (paths, destination) => {
    const { app } = await openApp(...(paths as [string]));
    await pressBack();
    expect(app.getPathname()).toBe(destination);
  });

  test("leaves the app on the second press within two seconds", async () => {
    const exit = jest.spyOn(BackHandler, "exitApp").mockImplementation();
    const warn = jest.spyOn(ToastAndroid, "show").mockImplementation();
    const { app } = await openApp("/services", "/home");

    await pressBack();
    jest.setSystemTime(Date.now() + 2000);
    await pressBack();
    expect([warn.mock.calls.length, exit.mock.calls.length]).toEqual([2, 0]);
    jest.setSystemTime(Date.now() + 1999);
    await pressBack();
    expect([warn.mock.calls.length, exit.mock.calls.length]).toEqual([2, 1]);
    expect(app.getPathname()).toBe("/home");
  });
});
