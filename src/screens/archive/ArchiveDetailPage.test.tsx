import { QueryClientProvider } from "@tanstack/react-query";
import { type Href, router, Stack } from "expo-router";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { AccessibilityInfo } from "react-native";
import { apiClient } from "@/core/api/client";
import { queryClient } from "@/core/query-client";
import * as actions from "@/core/service-actions";
import { answerOf } from "@/core/testing/answer";
import { wait } from "@/core/testing/wait";
import { SheetProvider } from "@/design/frames/CommonBottomSheet";
import { StackHeader } from "@/design/frames/Header";
import { IntroProvider } from "@/shell/intros/IntroProvider";
import { ArchiveDetailPage } from "./ArchiveDetailPage";
import { downloadReceipt } from "./download-receipt";

jest.mock("./download-receipt", () => ({ downloadReceipt: jest.fn() }));

const download = jest.mocked(downloadReceipt);
const execute = jest.spyOn(actions, "executeServiceAction");
const copy = jest.spyOn(actions, "copyToClipboard");
const get = jest.spyOn(apiClient, "get");
const say = jest.spyOn(AccessibilityInfo, "announceForAccessibilityWithOptions");
jest.spyOn(console, "error").mockReturnValue();

const page = () => null;
/** The navigator draws the header's buttons once more, in a native header that stays hidden. */
const button = (name: string) => screen.queryAllByRole("button", { name })[0] ?? null;
const press = async (name: string) => {
  const found = button(name);
  if (!found) throw new Error(`No button is named ${name}`);
  await fireEvent.press(found);
};

async function openReceipt(query = "", receipt: object = {}) {
  const data = { title: "پرداخت قبض", status: "SUCCEEDED", mainItems: [], extraItems: [], ...receipt };
  get.mockResolvedValue(answerOf(data));
  const app = renderRouter(
    {
      _layout: () => (
        <QueryClientProvider client={queryClient}>
          <SheetProvider>
            <IntroProvider>
              <Stack screenOptions={{ header: (props) => <StackHeader {...props} /> }} />
            </IntroProvider>
          </SheetProvider>
        </QueryClientProvider>
      ),
      home: page,
      bill: page,
      "archive/[id]": ArchiveDetailPage,
    },
    { initialUrl: "/bill" },
  );
  await app;
  await act(async () => router.push(`/archive/7${query}` as Href));
  await wait();
  return { path: () => app.getPathname() };
}

beforeEach(() => {
  jest.resetAllMocks();
  queryClient.clear();
});

test.each([
  ["?closeToHome=1", "بستن", "/home"],
  ["?closeToHome=true", "بازگشت", "/bill"],
  ["?closeToHome=0", "بازگشت", "/bill"],
  ["", "بازگشت", "/bill"],
])("opened with %j it is left by %s to %s", async (query, name, target) => {
  const { path } = await openReceipt(query);
  await press(name);
  expect(path()).toBe(target);
});

test("a picture that fails gives the screen back", async () => {
  await openReceipt();
  let fail = () => {};
  download.mockReturnValue(new Promise((_resolve, reject) => (fail = () => reject(new Error("no memory")))));
  await press("دانلود");
  await wait();
  expect(download).toHaveBeenCalledTimes(1);
  expect(screen.queryByLabelText("بازگشت")).toBeNull();

  await act(async () => fail());
  expect(screen.getByLabelText("بازگشت")).toBeTruthy();
});

test.each([
  ["photo", "https://bank.example/paid.png", "Image"],
  ["drawing", "https://bank.example/paid.svg?v=2", "ViewManagerAdapter_ExpoImage"],
])("a %s on a receipt is drawn by a view that Android can save", async (_kind, imageUrl, view) => {
  await openReceipt("", { imageUrl });
  const pictures = screen.container.queryAll(({ props }) => JSON.stringify(props.source ?? "").includes(imageUrl));
  expect(pictures.map(({ type }) => type)).toEqual([view]);
});

test("a phone's screen reader hears a receipt's name and then how it went, once", async () => {
  await openReceipt("", { statusItem: { persianName: "وضعیت:", value: "موفق" } });
  get.mockClear();
  await act(async () => queryClient.refetchQueries());
  expect(get).toHaveBeenCalled();
  expect(say.mock.calls.map(([text]) => text)).toEqual(["پرداخت قبض", "وضعیت: موفق"]);
});

test("copies a value without its blanks and hyphens", async () => {
  await openReceipt("", { mainItems: [{ persianName: "کارت", value: "6063-7300 1000 0190", copiable: true }] });
  // An iPhone's screen reader would find no button in a row that it stops at.
  for (let around = button("کپی کارت")?.parent; around; around = around.parent) {
    expect(around.props.accessible).not.toBe(true);
  }
  await press("کپی کارت");
  expect(copy).toHaveBeenCalledWith("6063730010000190");
});

describe("the way back to the merchant", () => {
  const merchant = "?isMerchantReceipt=1";
  const redirectUrl = { url: "https://shop.ir", lifeTime: 30 };

  test.each([
    ["a receipt that isn't a merchant's", "?isMerchantReceipt=true", redirectUrl],
    ["no address", merchant, { ...redirectUrl, url: "" }],
    ["no redirect", merchant, null],
  ])("is missing with %s", async (_case, query, redirect) => {
    await openReceipt(query, { redirectUrl: redirect });
    expect(button("ادامه")).toBeNull();
  });

  test.each([0, -5, undefined])("waits for a press when its time is %j", async (lifeTime) => {
    await openReceipt(merchant, { redirectUrl: { ...redirectUrl, lifeTime } });
    await wait(5);
    expect(screen.queryByRole("timer")).toBeNull();
    expect(execute).not.toHaveBeenCalled();
    await press("ادامه");
    expect(execute).toHaveBeenCalledWith(
      { actionType: "EXTERNAL", url: "https://shop.ir", name: "archive-redirect", persianName: "ادامه" },
      { closeToHome: true },
    );
  });

  test("is taken once when the time is up", async () => {
    await openReceipt(merchant, { redirectUrl });
    expect(screen.getByRole("timer")).toHaveTextContent("00:29");
    await wait(60);
    expect(execute).toHaveBeenCalledTimes(1);
  });

  test("can be tried again after a failure, while the time goes on", async () => {
    await openReceipt(merchant, { redirectUrl });
    execute.mockRejectedValueOnce(new Error("no merchant"));
    await press("ادامه");
    expect(button("ادامه")).toBeEnabled();
    expect(screen.getByRole("timer")).toHaveTextContent("00:29");
    await wait(60);
    expect(execute).toHaveBeenCalledTimes(2);
  });

  test("is not taken from under another screen", async () => {
    const { path } = await openReceipt(merchant, {
      redirectUrl: { ...redirectUrl, actionType: "IN_APP", url: "/home" },
    });
    await act(async () => router.push("/bill"));
    await wait(60);
    expect(path()).toBe("/bill");
  });
});
