/*
 * Drives the form, confirm and code screens of a banking transfer inside an in-memory router, with
 * the API client's get and post replaced. The tests judge by the bodies that were posted and by
 * the path where the router ends up. They share the post spy and the query client, which are both
 * reset before each test. Time is faked, so settle() has to run after a step before its outcome
 * can be read.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { Slot } from "expo-router";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { Text } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { apiClient } from "@/core/api/client";
import { usePlaceHost } from "@/core/place";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import { SheetProvider } from "@/design/frames/CommonBottomSheet";
import { BankingTransfer } from "./banking/BankingTransfer";
import { BankingTransferConfirm } from "./banking/BankingTransferConfirm";
import { BankingTransferOtp } from "./banking/BankingTransferOtp";
import { SectionLayout } from "@/shell/SectionLayout";

jest.mock("@/design/controls/one-time-code/sms", () => ({ listenForSms: () => () => {} }));

/**
 * Answers to GET requests by path; an unlisted path gets an answer without data. The card's 05/12
 * is year and month, and comes back as 140512 in the payload of the CARD_TO_CARD row that leaves
 * the expiry alone.
 */
const lists = new Map<string, unknown>([
  ["/gw/v1/banking/card", [{ expirationDate: "05/12" }]],
  ["/gw/v1/banking/transfer/reasons", [{ code: "RENT", description: "اجاره" }]],
]);
const post = jest.spyOn(apiClient, "post");
/**
 * The bodies posted to one step, in the order of the calls.
 */
const sent = (step: string) =>
  post.mock.calls.filter(([path]) => path.endsWith(`/transfer/${step}`)).map(([, body]) => body);
/**
 * Inside act, so that React also applies the updates that the timers and promises set off.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

const metrics = { frame: { x: 0, y: 0, width: 393, height: 852 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };
function Root() {
  usePlaceHost();
  return (
    <SafeAreaProvider initialMetrics={metrics}>
      <QueryClientProvider client={queryClient}>
        <SheetProvider>
          <Slot />
        </SheetProvider>
      </QueryClientProvider>
    </SafeAreaProvider>
  );
}

async function open(path: string) {
  const app = renderRouter(
    {
      _layout: Root,
      // Plain texts do for the places around the transfer, since the tests look only at the path
      // there.
      home: () => <Text>home</Text>,
      "archive/[id]": () => <Text>receipt</Text>,
      "smart-transfer/_layout": () => <SectionLayout />,
      "smart-transfer/index": () => <Text>source</Text>,
      "smart-transfer/banking/transfer": BankingTransfer,
      "smart-transfer/banking/confirm": BankingTransferConfirm,
      "smart-transfer/banking/otp": BankingTransferOtp,
    },
    { initialUrl: path },
  );
  await app;
  await settle();
  return { path: () => app.getPathnameWithParams() };
}

const button = (name: string) => screen.getByRole("button", { name });
const press = async (name: string) => {
  await fireEvent.press(button(name));
  await settle();
};
const fill = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

beforeEach(() => {
  // The fake clock must be running before open() calls settle(), which advances it.
  jest.useFakeTimers();
  // The tests use the same tracking id, so a confirm record left in the cache would show up in the
  // next one.
  queryClient.clear();
  jest.spyOn(apiClient, "get").mockImplementation(async (path) => answerOf(lists.get(path)));
  // The reset drops the recorded calls, which sent() reads, and also the answers that answer() has
  // put on top in an earlier test.
  post.mockReset().mockImplementation(async (path) => {
    if (path.endsWith("/confirm")) return answerOf({ title: "امیر کریمی", items: [] });
    return answerOf(path.endsWith("/verify") ? { receiptId: "r1" } : {});
  });
});
afterEach(() => jest.useRealTimers());

/**
 * What each confirm payload holds; the rows below add to it or override it.
 */
const common = { trackingId: "t1", description: "", saveAsFavorite: false };

// Each row has the query of the form, the edits made in it and the exact body expected. Leading
// zeros as in 0042 must survive, and Persian digits go out as Latin ones. Only a lower-case `true`
// turns the favourite switch on: with `TRUE` it starts off, and the press turns it on.
test.each<[string, () => Promise<unknown> | void, object]>([
  [
    "type=ACCOUNT_TO_ACCOUNT",
    async () => {
      await fill("شناسه واریز", "0042");
      await fill("شرح تراکنش", "اجاره");
    },
    { ...common, depositId: "0042", description: "اجاره" },
  ],
  ["type=TIKSA_CARD_TO_CARD&isFav=true", () => {}, { ...common, saveAsFavorite: true }],
  [
    "type=TIKSA_CARD_TO_CARD&isFav=TRUE",
    () => fireEvent.press(screen.getByRole("switch")),
    { ...common, saveAsFavorite: true },
  ],
  ["type=CARD_TO_CARD", () => fill("CVV2*", "۴۸۲"), { ...common, cvv2: "482", expirationDate: "140512" }],
  [
    "type=CARD_TO_CARD",
    async () => {
      // Single digits are padded and the year goes first: month 7 and year 3 become 140307.
      await fill("ماه انقضا", "7");
      await fill("سال انقضا", "3");
      await fill("CVV2*", "482");
      await fill("شرح تراکنش", "شام");
    },
    { ...common, cvv2: "482", expirationDate: "140307", description: "شام" },
  ],
])("%s sends what its form asks for, and nothing else", async (query, edit, payload) => {
  const { path } = await open(`/smart-transfer/banking/transfer?trackingId=t1&${query}`);
  await edit();
  await settle();
  await press("ثبت و ادامه");
  // The strict comparison of the whole list also fails on a second request, or on an extra key
  // whose value is undefined.
  expect(sent("confirm")).toStrictEqual([payload]);
  expect(path()).toMatch(/^\/smart-transfer\/banking\/confirm\?/);
  expect(screen.getByText("امیر کریمی")).toBeOnTheScreen();
});

test("a month that there isn't is told at once", async () => {
  await open("/smart-transfer/banking/transfer?trackingId=t1&type=CARD_TO_CARD");
  await fill("CVV2*", "482");
  // The CVV2 is already filled in, so it can't be what keeps the button disabled.
  await fill("ماه انقضا", "13");
  await settle();
  expect(screen.getByText("ماه انقضای کارت معتبر نیست")).toBeOnTheScreen();
  expect(button("ثبت و ادامه")).toBeDisabled();
});

// Each address lacks something that its screen can't do without: a type that the form handles, a
// kept confirm record, a tracking id.
test.each([
  ["/smart-transfer/banking/transfer?trackingId=t1&type=CASH", "/home"],
  ["/smart-transfer/banking/confirm?trackingId=unknown", "/smart-transfer"],
  ["/smart-transfer/banking/otp", "/smart-transfer"],
])("%s leads to %s", async (from, to) => {
  const { path } = await open(from);
  // As long as confirm-slot.test.tsx gives the query of a missing record to give up.
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(path()).toBe(to);
});

describe("on the confirm screen", () => {
  // The confirm screen can't be opened by its address alone. It needs the record that the form's
  // confirm call leaves in the cache, so the way leads through the form.
  const openConfirm = async () => {
    const app = await open("/smart-transfer/banking/transfer?trackingId=t1&type=TIKSA_CARD_TO_CARD");
    await press("ثبت و ادامه");
    return app;
  };
  // Puts one more answer in front of those that post already gives. `others` has to be read before
  // the replacement, or the new function would call itself for every other path.
  const answer = (path: string, data: unknown) => {
    const others = post.getMockImplementation();
    post.mockImplementation(
      async (asked, body) => (asked.endsWith(path) ? answerOf(data) : others?.(asked, body)) as never,
    );
  };

  test("without a code the press alone moves the money", async () => {
    answer("/code", { otpByPass: true });
    const { path } = await openConfirm();
    await press("تایید و انتقال");
    expect(sent("code")).toEqual([{ trackingId: "t1" }]);
    expect(sent("verify")).toEqual([{ trackingId: "t1" }]);
    expect(path()).toBe("/archive/r1");
  });

  test("a code that the bank hands over is sent by itself, and stands in no address", async () => {
    answer("/code", { otp: "123456" });
    const { path } = await openConfirm();
    // The path at the time of each post. Recording starts on the confirm screen, and the last
    // entry belongs to the verify call.
    const places: string[] = [];
    const others = post.getMockImplementation();
    post.mockImplementation(async (asked, body) => {
      places.push(path());
      return others?.(asked, body) as never;
    });
    await press("تایید و انتقال");
    expect(sent("verify")).toEqual([{ trackingId: "t1", otp: "123456" }]);
    // By then the code screen is open, and its address holds the tracking id alone although the
    // body carries the code.
    expect(places.at(-1)).toBe("/smart-transfer/banking/otp?trackingId=t1");
    expect(path()).toBe("/archive/r1");
  });
});
