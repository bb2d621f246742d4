import { QueryClientProvider } from "@tanstack/react-query";
import { AxiosError, AxiosHeaders } from "axios";
import { router, Stack } from "expo-router";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import type { RefObject } from "react";
import type { WebViewProps } from "react-native-webview";
import { apiClient } from "@/core/api/client";
import { useAppStore } from "@/core/app-store";
import { useConfirmStore } from "@/core/confirm";
import { usePlaceHost } from "@/core/place";
import { queryClient } from "@/core/query-client";
import { PUBLIC_WEB_ORIGIN } from "@/core/settings";
import { answerOf } from "@/core/testing/answer";
import { wait } from "@/core/testing/wait";
import { toastService } from "@/core/toast";
import { PaymentBrowserScreen } from "./PaymentBrowserScreen";
import { PaymentPage } from "./PaymentPage";

const mockGateway = { props: {} as WebViewProps, showFailure: (_: boolean) => {}, reload: jest.fn() };
jest.mock("react-native-webview", () => ({
  WebView: ({ ref, ...props }: WebViewProps & { ref: RefObject<object> }) => {
    ref.current = mockGateway;
    mockGateway.props = props;
    const [hasFailed, showFailure] = jest.requireActual<typeof import("react")>("react").useState(false);
    mockGateway.showFailure = showFailure;
    return hasFailed ? props.renderError?.(undefined, -2, "net::ERR_INTERNET_DISCONNECTED") : null;
  },
}));

const get = jest.spyOn(apiClient, "get");
const post = jest.spyOn(apiClient, "post");
const askGateway = jest.spyOn(apiClient, "request");
jest.spyOn(toastService, "error").mockReturnValue();

const page = () => null;

const checkout = {
  receipt: [{ persianName: "بابت", value: "قبض برق" }],
  items: [{ persianName: "مبلغ قابل پرداخت", value: "۱۰۰ ریال" }],
  methods: [
    { id: "account", type: "ACCOUNT", title: "حساب", balance: "1,500" },
    { id: "gateway", type: "IPG", title: "درگاه" },
  ],
};

const refusal = () => {
  const config = { headers: new AxiosHeaders() };
  const response = { status: 400, data: { detail: "موجودی کافی نیست." }, statusText: "", headers: {}, config };
  return new AxiosError("refused", AxiosError.ERR_BAD_REQUEST, config, undefined, response);
};

const after = (seconds: number, settle: () => unknown) =>
  new Promise<never>((resolve, reject) =>
    setTimeout(
      () =>
        void Promise.resolve()
          .then(settle)
          .then(resolve as () => void, reject),
      seconds * 1000,
    ),
  );

function Root() {
  usePlaceHost();
  return (
    <QueryClientProvider client={queryClient}>
      <Stack />
    </QueryClientProvider>
  );
}

/** Opens the checkout above the list of bills; its payment runs out after a minute. */
async function openCheckout(record: object = {}) {
  const expireDateTime = Math.floor(Date.now() / 1000) + 60;
  get.mockResolvedValue(answerOf({ ...checkout, expireDateTime, ...record }));
  const app = renderRouter(
    {
      _layout: Root,
      home: page,
      bill: page,
      receipt: page,
      "archive/[id]": page,
      "web-view/[name]": page,
      "payment/[id]": PaymentPage,
      "payment-browser": PaymentBrowserScreen,
    },
    { initialUrl: "/bill" },
  );
  await app;
  await act(async () => router.push("/payment/7"));
  await wait();
  return { path: () => app.getPathnameWithParams() };
}

const sent = () => post.mock.calls.map(([path, body]) => [path, body]);
const payButton = () => screen.getByRole("button", { name: "پرداخت" });

async function pay(method: RegExp) {
  await fireEvent.press(screen.getByRole("radio", { name: method }));
  await fireEvent.press(payButton());
  await wait();
}

async function redeem() {
  await fireEvent.changeText(screen.getByLabelText("کد تخفیف دارید؟"), "TIKSA10");
  await fireEvent.press(screen.getByRole("button", { name: "استعلام" }));
  await wait();
}

beforeEach(() => {
  jest.resetAllMocks();
  queryClient.clear();
  useAppStore.setState({ securePayment: { enabled: false } });
});

test("a slow payment outlives the payment's time, and further presses do nothing", async () => {
  const { path } = await openCheckout();
  expect(screen.getByText("۱٬۵۰۰ ریال")).toBeOnTheScreen();
  post.mockReturnValue(after(100, () => answerOf({ receiptId: "r1" })));
  await pay(/حساب/);
  await fireEvent.press(payButton());
  await wait(90);
  expect(path()).toBe("/payment/7");

  await wait(10);
  expect(path()).toBe("/archive/r1");
  expect(sent()).toEqual([["/gw/v1/banking/payment", { paymentId: "7", paymentMethodId: "account" }]]);
});

describe("what was paid never comes back as a checkout", () => {
  test.each([
    ["the receipt", {}, "/archive/r1"],
    ["a merchant's receipt", { isMerchantReceipt: true }, "/archive/r1?isMerchantReceipt=1&closeToHome=1"],
    ["a screen", { action: { actionType: "IN_APP", url: "/receipt" } }, "/receipt"],
    ["a page above the receipt", { action: { actionType: "WEB_VIEW", url: "https://shop.ir" } }, "/web-view/"],
    ["no address", { action: { actionType: "IN_APP" } }, "/archive/r1"],
    ["an address outside the app", { action: { actionType: "IN_APP", url: "//shop.ir" } }, "/archive/r1"],
    ["a merchant who can't be reached", { action: { actionType: "MERCHANT_EXTERNAL" } }, "/archive/r1"],
    [
      "a page above home",
      { receiptId: undefined, action: { actionType: "WEB_VIEW", url: "https://shop.ir" } },
      "/web-view/",
    ],
  ])("%s", async (_case, result, target) => {
    const { path } = await openCheckout();
    post.mockResolvedValueOnce(answerOf({ receiptId: "r1", ...result })).mockRejectedValue(new Error("no merchant"));
    await pay(/حساب/);
    expect(path()).toContain(target);
    expect(screen.queryByRole("button", { name: "پرداخت", hidden: true })).toBeNull();
  });
});

test("a merchant's page opens above the receipt", async () => {
  const { path } = await openCheckout();
  const action = { actionType: "MERCHANT_WEB_VIEW" };
  post
    .mockResolvedValueOnce(answerOf({ receiptId: "r1", action }))
    .mockImplementation(() => after(5, () => answerOf({ redirectUrl: "https://shop.ir" })));
  await pay(/حساب/);
  await wait(5);
  expect(path()).toContain("/web-view/");
  await act(async () => router.back());
  expect(path()).toBe("/archive/r1");
});

test("a payment that the bank refuses leaves the page", async () => {
  const { path } = await openCheckout();
  post.mockRejectedValue(refusal());
  await pay(/حساب/);
  expect(path()).toBe("/bill");
});

test("a payment that got lost on its way to the bank is said not to be made, and the next press makes it", async () => {
  const inform = jest.spyOn(toastService, "info");
  const { path } = await openCheckout();
  post.mockRejectedValueOnce(new AxiosError("lost")).mockResolvedValue(answerOf({ receiptId: "r1" }));
  await pay(/حساب/);
  expect(inform).toHaveBeenCalledWith(expect.stringContaining("هنوز انجام نشده"));
  expect([path(), post.mock.calls.length]).toEqual(["/payment/7", 1]);
  await pay(/حساب/);
  expect(path()).toBe("/archive/r1");
});

test("a payment that fails after the user went on leaves the new page alone", async () => {
  const { path } = await openCheckout();
  post.mockReturnValue(after(5, () => Promise.reject(refusal())));
  await pay(/حساب/);
  await act(async () => router.push("/home"));
  await wait(5);
  expect(path()).toBe("/home");
});

test("a checkout that was opened anew while it is being paid takes no second payment", async () => {
  const { path } = await openCheckout();
  post.mockReturnValue(after(5, () => answerOf({ receiptId: "r1" })));
  await pay(/حساب/);
  await act(async () => router.back());
  await act(async () => router.push("/payment/7"));
  await wait();
  expect(screen.getByRole("radio", { name: /حساب/ })).toBeOnTheScreen();
  get.mockRejectedValue(refusal());
  await wait(5);
  expect(path()).toBe("/payment/7");
  expect(screen.getByText("موجودی کافی نیست.")).toBeOnTheScreen();
  expect(payButton()).toBeDisabled();
});

test("without the confirmation nothing is paid, and the user may try again", async () => {
  useAppStore.setState({ securePayment: { enabled: true }, getBiometricToken: async () => null });
  const { path } = await openCheckout();
  await pay(/حساب/);
  await wait(90);
  const { requestId, handleCancel } = useConfirmStore.getState();
  await act(async () => handleCancel(requestId));
  await wait();
  expect(path()).toBe("/payment/7");
  expect(post).not.toHaveBeenCalled();
  expect(payButton()).toBeEnabled();
});

describe("at the gateway", () => {
  beforeEach(() => askGateway.mockResolvedValue({ status: 200, data: "https://gateway.ir/1" }));

  /** The gateway's page is about to load another; it gives whether it may. */
  const lead = async (url: string) => {
    let mayLoad: boolean | undefined;
    type Asked = Parameters<NonNullable<WebViewProps["onShouldStartLoadWithRequest"]>>[0];
    await act(async () => (mayLoad = mockGateway.props.onShouldStartLoadWithRequest?.({ url } as Asked)));
    await wait();
    return mayLoad;
  };

  test.each([
    [`${PUBLIC_WEB_ORIGIN}/archive/r2?status=ok`, "/archive/r2"],
    ["tiksabnk://archive/r2", "/archive/r2"],
    [`${PUBLIC_WEB_ORIGIN}/archive`, "/home"],
  ])("a payment that returns to %s ends at %s", async (address, end) => {
    const { path } = await openCheckout();
    await pay(/درگاه/);
    expect(mockGateway.props.source).toEqual({ uri: "https://gateway.ir/1" });
    expect(askGateway.mock.calls[0]?.[0].data).toEqual({
      envId: expect.stringMatching(/^[\w-]{36}$/),
      provider: "ASANPARDAKHT",
      extraRefId: "7",
    });
    expect(await lead("https://gateway.ir/2")).toBe(true);
    expect(await lead(address)).toBe(false);
    expect(path()).toBe(end);
  });

  test("a page that can't be loaded is asked for again, but not once a payment may have been made", async () => {
    const { path } = await openCheckout();
    await pay(/درگاه/);
    type Told = Parameters<NonNullable<WebViewProps["onLoad"]>>[0] &
      Parameters<NonNullable<WebViewProps["onError"]>>[0];
    const load = async (hasFailed: boolean) => {
      await act(async () => {
        mockGateway.showFailure(hasFailed);
        // Android says this of every page, and then what went wrong.
        mockGateway.props.onLoad?.({} as Told);
        if (hasFailed) mockGateway.props.onError?.({} as Told);
      });
    };
    await load(true);
    await fireEvent.press(screen.getByRole("button", { name: "تلاش دوباره" }));
    expect(mockGateway.reload).toHaveBeenCalledTimes(1);

    await load(false);
    await load(true);
    expect(screen.queryByRole("button", { name: "تلاش دوباره" })).toBeNull();
    get.mockResolvedValue(answerOf(undefined));
    await fireEvent.press(screen.getByRole("button", { name: "بازگشت" }));
    await wait(10);
    expect(path()).toBe("/payment/7");
    expect(payButton()).toBeDisabled();
  });

  test.each(["onRenderProcessGone", "onContentProcessDidTerminate"] as const)(
    "a page that the phone has ended meanwhile (%s) isn't opened anew: a payment may have been made",
    async (end) => {
      const { path } = await openCheckout();
      await pay(/درگاه/);
      await act(async () => mockGateway.props.onLoad?.({} as never));
      await act(async () => mockGateway.props[end]?.({} as never));
      expect(screen.queryByRole("button", { name: "تلاش دوباره" })).toBeNull();
      await fireEvent.press(screen.getByRole("button", { name: "بازگشت" }));
      await wait();
      expect(path()).toBe("/payment/7");
    },
  );

  test("a closed page leaves the checkout as the bank tells it anew, for good", async () => {
    const { path } = await openCheckout();
    await pay(/درگاه/);
    await fireEvent.press(screen.getByRole("button", { name: "بستن" }));
    await wait();
    // Nor does a payment that the user then doesn't confirm bring its time back.
    useAppStore.setState({ securePayment: { enabled: true }, getBiometricToken: () => Promise.reject(new Error()) });
    await pay(/حساب/);
    await wait(90);
    expect(path()).toBe("/payment/7");
    expect(payButton()).toBeEnabled();
  });

  test.each([
    ["is paid", () => get.mockResolvedValue(answerOf(undefined))],
    ["can't be told", () => get.mockRejectedValue(new AxiosError("offline"))],
  ])("who comes back without an answer can't pay again what %s", async (_case, tell) => {
    const { path } = await openCheckout();
    post.mockResolvedValue(answerOf(checkout));
    await redeem();
    await pay(/درگاه/);
    tell();
    await act(async () => router.back());
    await wait(10);
    expect(path()).toBe("/payment/7");
    expect(payButton()).toBeDisabled();
  });
});

describe("the payment's time", () => {
  test("is no longer said to be over once the next checkout stands, even one that always can be paid", async () => {
    const show = jest.fn<void, Parameters<typeof toastService.show>>();
    const hide = jest.fn();
    const giveBack = toastService.setShowToast(show, hide);
    await openCheckout();
    await wait(60);
    const [title, { about } = {}] = show.mock.lastCall ?? [];
    expect(title).toBe("مهلت این پرداخت به پایان رسیده است.");
    hide.mockClear();
    get.mockResolvedValue(answerOf(checkout));
    await act(async () => router.push("/payment/8"));
    await wait();
    expect(hide).toHaveBeenCalledWith({ about });
    giveBack();
  });

  test("leads away when it is over", async () => {
    const { path } = await openCheckout();
    expect(screen.getByRole("timer")).toHaveTextContent("زمان باقیمانده: 00:59");
    await wait(58);
    expect(path()).toBe("/payment/7");
    await wait(2);
    expect(path()).toBe("/bill");
  });

  test("is the server's to judge when the phone's clock is ahead", async () => {
    const { path } = await openCheckout({ expireDateTime: Date.now() / 1000 - 3600 });
    await wait(90);
    expect(path()).toBe("/payment/7");
  });
});

describe("a coupon", () => {
  test("brings its own totals and methods, with the types that it says", async () => {
    await openCheckout();
    post.mockResolvedValue(
      answerOf({
        items: [{ persianName: "جمع", value: "۹۰ ریال" }],
        methods: [{ id: "new", type: "IPG", title: "کارت" }],
      }),
    );
    await redeem();
    expect(screen.getByText("جمع ۹۰ ریال")).toBeOnTheScreen();
    post.mockClear();
    askGateway.mockResolvedValue({ status: 200, data: "" });
    await pay(/کارت/);
    expect(askGateway).toHaveBeenCalledTimes(1);
    expect(post).not.toHaveBeenCalled();
  });

  test("and a payment wait for each other, however slow the bank is", async () => {
    await openCheckout();
    post.mockImplementation(() => after(10, () => answerOf(checkout)));
    await redeem();
    await pay(/حساب/);
    expect(sent()).toEqual([["/gw/v1/banking/payment/apply-coupon", { paymentId: "7", couponCode: "TIKSA10" }]]);
    await wait(10);
    post.mockClear();
    await pay(/حساب/);
    await redeem();
    expect(sent()).toEqual([["/gw/v1/banking/payment", { paymentId: "7", paymentMethodId: "account" }]]);
  });

  test("that is refused changes nothing", async () => {
    await openCheckout();
    post.mockRejectedValue(new AxiosError("unknown code"));
    await redeem();
    expect(screen.getByText("مبلغ قابل پرداخت ۱۰۰ ریال")).toBeOnTheScreen();
  });
});

test.each([
  ["blank totals", { items: [{ persianName: "جمع", value: "  " }] }],
  ["no totals", { items: undefined }],
])("%s can't be paid", async (_case, record) => {
  await openCheckout(record);
  await pay(/حساب/);
  expect(payButton()).toBeDisabled();
  expect(post).not.toHaveBeenCalled();
});
