import { QueryClientProvider } from "@tanstack/react-query";
import { router, Stack } from "expo-router";
import { act, fireEvent, renderHook, renderRouter, screen } from "expo-router/testing-library";
import { Text } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { apiClient } from "@/core/api/client";
import { forgetBalances, queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import type { FavoriteItem } from "@/screens/favorites/api";
import type { BillTerm } from "./api";
import { BillTypePage } from "./BillTypePage";
import { LandlineBillPage } from "./LandlineBillPage";
import { MobileBillPage } from "./MobileBillPage";
import { openBillFavorite } from "./open-bill-favorite";
import { OtherBillPage } from "./OtherBillPage";
import { openBillResult, useBillGeneralInquiryQuery } from "./queries";
import { ResponsePage } from "./ResponsePage";

jest.mock("@/design/frames/CommonBottomSheet");

const term = (name: string, more: Partial<BillTerm> = {}): BillTerm => ({
  item: { persianName: name, value: "۱۲٬۰۰۰ ریال" },
  payable: true,
  trackingId: `id of ${name}`,
  ...more,
});

const get = jest.spyOn(apiClient, "get");
const post = jest.spyOn(apiClient, "post");
/** What the bank knows of every bill; a payment asks for it again. */
let terms: BillTerm[] | undefined;
const sent = (path: string) => post.mock.calls.filter(([asked]) => asked.endsWith(path)).map(([, body]) => body);
const inquiries = () => sent("/bill/general/inquiry");
const payments = () => sent("/bill/initiate-payment");

const settle = (ms = 1000) => act(() => jest.advanceTimersByTimeAsync(ms));
const metrics = { frame: { x: 0, y: 0, width: 393, height: 852 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

async function open(path: string) {
  const app = renderRouter(
    {
      _layout: () => (
        <SafeAreaProvider initialMetrics={metrics}>
          <QueryClientProvider client={queryClient}>
            <Stack />
          </QueryClientProvider>
        </SafeAreaProvider>
      ),
      home: () => <Text>home</Text>,
      "payment/[id]": () => <Text>checkout</Text>,
      "bill/[type]": BillTypePage,
      "bill/phone": LandlineBillPage,
      "bill/mobile": MobileBillPage,
      "bill/other": OtherBillPage,
      "bill/response": ResponsePage,
    },
    { initialUrl: path },
  );
  await app;
  await settle();
  return { path: () => app.getPathnameWithParams() };
}

const press = async (name: string | RegExp, role: "button" | "radio" = "button") => {
  await fireEvent.press(screen.getByRole(role, { name }));
  await settle();
};
const fill = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

beforeEach(() => {
  jest.useFakeTimers();
  queryClient.clear();
  terms = [];
  get.mockReset().mockResolvedValue(answerOf([]));
  post
    .mockReset()
    .mockImplementation(async (path) =>
      answerOf(
        path.endsWith("/inquiry") ? { items: [{ persianName: "مشترک", value: "سارا" }], terms } : { paymentId: 7 },
      ),
    );
});
afterEach(() => jest.useRealTimers());

test.each<[string, () => Promise<unknown>, object]>([
  ["/bill/Water", () => fill("شناسه قبض", "۱۲a٣"), { type: "WATER", billId: "123" }],
  [
    "/bill/gas",
    async () => {
      await press("استعلام و پرداخت", "radio");
      await fill("شناسه قبض", "1");
      await fill("شناسه پرداخت", "2");
    },
    { type: "GAS", billId: "1", paymentId: "2" },
  ],
  ["/bill/phone", () => fill("تلفن ثابت", "2188001122"), { type: "PHONE_LANDLINE", phoneNumber: "2188001122" }],
  ["/bill/mobile", () => fill("تلفن همراه", "9351112233"), { type: "MOBILE_MTN", phoneNumber: "09351112233" }],
  [
    "/bill/other",
    async () => {
      await fill("شناسه قبض", "1");
      await fill("شناسه پرداخت", "2");
    },
    { billId: "1", paymentId: "2" },
  ],
])("%s asks for the bill once, and shows the answer", async (page, fillIn, request) => {
  const { path } = await open(page);
  await fillIn();
  await press("استعلام");
  expect(inquiries()).toStrictEqual([request]);
  const [pathname, query] = path().split("?");
  expect(pathname).toBe("/bill/response");
  expect(Object.fromEntries(new URLSearchParams(query))).toEqual(request);
  expect(screen.getByText("سارا")).toBeOnTheScreen();
  await settle(60_000);
  expect(screen.getByText("سارا")).toBeOnTheScreen();
  expect(inquiries()).toHaveLength(1);
});

test.each<[string, BillTerm[] | undefined, boolean]>([
  ["one term that can be paid", [term("a")], true],
  ["one without a name for the bank", [term("a", { trackingId: "" })], false],
  ["one that can't be paid", [term("a", { payable: false })], false],
  ["two terms", [term("a"), term("b", { payable: false })], false],
  ["no terms", undefined, false],
])("%s: straight to the checkout?", async (_case, given, atOnce) => {
  terms = given;
  const { path } = await open("/bill/water");
  await fill("شناسه قبض", "1");
  await press("استعلام");
  expect(path()).toBe(atOnce ? "/payment/7" : "/bill/response?type=WATER&billId=1");
  expect(payments()).toEqual(atOnce ? [{ trackingId: "id of a", name: "" }] : []);
});

test("an answer waits for its page however slow the phone, and not for the next visit", async () => {
  const payload = { billId: "1" };
  const visit = () =>
    renderHook(() => useBillGeneralInquiryQuery({ payload }), {
      wrapper: ({ children }) => <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>,
    });
  jest.spyOn(router, "navigate").mockImplementationOnce(() => {});
  openBillResult(payload, answerOf("first"));
  await settle(60_000);
  const { result, unmount } = await visit();
  expect(result.current.data).toBe("first");
  expect(inquiries()).toHaveLength(0);
  await unmount();
  await settle();
  await visit();
  expect(inquiries()).toEqual([payload]);
});

test("back from paying one period, however fast, the bill is asked for anew and the next one is paid", async () => {
  terms = [term("مهر", { payable: false }), term("آبان"), term("آذر")];
  const { path } = await open("/bill/other");
  await fill("شناسه قبض", "1");
  await fill("شناسه پرداخت", "2");
  await press("استعلام");
  await press("پرداخت");
  expect(screen.getByRole("radio", { name: /مهر/ })).toBeDisabled();
  expect(screen.getByRole("radio", { name: /آبان/ })).toBeChecked();
  await fireEvent.press(screen.getByRole("radio", { name: /آذر/ }));
  await fireEvent.press(screen.getByRole("button", { name: "تایید و ادامه" }));
  await settle(100);
  expect(path()).toBe("/payment/7");

  terms = [term("آبان")];
  forgetBalances();
  await act(() => router.back());
  await settle();
  await press("پرداخت");
  expect(inquiries()).toEqual([
    { billId: "1", paymentId: "2" },
    { billId: "1", paymentId: "2" },
  ]);
  expect(payments()).toEqual([
    { trackingId: "id of آذر", name: "" },
    { trackingId: "id of آبان", name: "" },
  ]);
});

test("a bill that can't be paid says so and leads back", async () => {
  terms = [term("آبان", { payable: false }), term("آذر", { payable: false })];
  const { path } = await open("/bill/water");
  await act(() => router.push("/bill/response?billType=WATER&billId=1"));
  await settle();
  expect(screen.getByText(/^این قبض در حال حاضر قابل پرداخت نیست/)).toBeOnTheScreen();
  await press("بازگشت");
  expect(path()).toBe("/bill/water");
});

test.each<[Partial<FavoriteItem>, string]>([
  [{ type: "bill", subType: "GAS", value: "12" }, "/bill/response?type=GAS&billId=12"],
  [{ type: "bill", subType: "PHONE_LANDLINE", value: "021" }, "/bill/response?type=PHONE_LANDLINE&phoneNumber=021"],
  [{ type: "phone", value: "0935111" }, "/bill/response?type=MOBILE_MTN&phoneNumber=0935111"],
  [{ type: "phone", value: "989351112233" }, "/bill/response?type=MOBILE_MTN&phoneNumber=09351112233"],
  [{ type: "phone", value: "02188001122" }, "/bill/response?type=PHONE_LANDLINE&phoneNumber=02188001122"],
  [{ type: "phone", value: "0932111" }, "/bill/mobile?phoneNumber=0932111"],
  [{ type: "phone" }, "/bill/mobile?phoneNumber="],
  [{ type: "bill", subType: "toString", value: "1" }, "/home"],
])("the saved %p opens %s", async (item, target) => {
  const { path } = await open("/home");
  await act(() => openBillFavorite(item as FavoriteItem));
  await settle();
  expect(path()).toBe(target);
});

test("a saved number of no known operator fills in the form that it is tapped under, each time", async () => {
  get.mockResolvedValue(answerOf([{ id: "1", type: "phone", value: "09320001122", description: "نگهبان" }]));
  await open("/bill/mobile");
  await press(/^نگهبان/);
  await fill("تلفن همراه", "0912");
  await press(/^نگهبان/);
  expect(screen.getByLabelText("تلفن همراه")).toHaveDisplayValue("09320001122");
});

test.each([
  ["", "", "همراه اول"],
  ["?phoneNumber=989351112233", "", "ایرانسل"],
  ["?phoneNumber=09121112233&type=MOBILE_RIGHTEL", "", "رایتل"],
  ["?type=MOBILE_RIGHTEL", "091", "رایتل"],
  ["?type=MOBILE_RIGHTEL", "912", "همراه اول"],
  ["", "0932", "ایرانسل"],
])("/bill/mobile%s with %p typed chooses %s", async (query, typed, operator) => {
  await open(`/bill/mobile${query}`);
  if (typed) await fill("تلفن همراه", typed);
  await settle();
  expect(screen.getByRole("radio", { checked: true })).toHaveTextContent(operator);
});
