/*
 * Runs the screen under a real router with the web view mocked, so what the tests check is where
 * navigation ends up and what the page was told. openPage builds the stack, setHistory and mayLoad
 * play the web view's part by calling the props it was last rendered with, and the press helpers
 * play the user's. A test must open the page before it uses the others.
 */
import { act, fireEvent } from "@testing-library/react-native";
import { Redirect, router, Stack } from "expo-router";
import { renderRouter, screen } from "expo-router/testing-library";
import type { RefObject } from "react";
import { DeviceEventEmitter, Linking } from "react-native";
import type { WebViewProps } from "react-native-webview";
import { createOnShouldStartLoadWithRequest } from "react-native-webview/lib/WebViewShared";
import { openWebView } from "@/core/links";
import { StackHeader } from "@/design/frames/Header";
import { WebViewScreen } from "./WebViewScreen";

/**
 * The mock prefix lets the hoisted jest.mock factory refer to this object, which is read only on
 * render, after it has been set up.
 */
const mockPage = { props: {} as WebViewProps, goBack: jest.fn() };
jest.mock("react-native-webview", () => ({
  WebView: ({ ref, ...props }: WebViewProps & { ref: RefObject<object> }) => {
    // Without a filled ref the hook takes the page for a failed one and leaves instead of calling
    // goBack.
    ref.current = mockPage;
    mockPage.props = props;
    return null;
  },
}));

const empty = () => null;
/**
 * Encoded slashes, a plus and an encoded percent sign would each change if the address were
 * decoded or encoded once too often on its way.
 */
const address = "https://shop.example/a?next=%2Fb%3Fc&sign=x+y%25";

async function openPage(options?: { closeToHome: boolean }) {
  const app = renderRouter(
    {
      _layout: () => <Stack screenOptions={{ header: (props) => <StackHeader {...props} /> }} />,
      index: () => <Redirect href="/home" />,
      home: empty,
      services: empty,
      "archive/[id]": empty,
      "web-view/[name]": WebViewScreen,
    },
    { initialUrl: "/home" },
  );
  // Services lies between home and the page, so a plain step back (/services) can be told from
  // closing to home (/home).
  await app;
  await act(async () => router.navigate("/services"));
  await act(() => openWebView({ url: address, name: "https://shop.example/?a=b", persianName: "فروشگاه" }, options));
  return { place: () => app.getPathnameWithParams() };
}

type Reported = Parameters<NonNullable<WebViewProps["onNavigationStateChange"]>>[0];
const setHistory = (canGoBack: boolean) =>
  act(async () => mockPage.props.onNavigationStateChange?.({ canGoBack } as Reported));
/** As the library decides it on a phone. */
const mayLoad = (url: string) =>
  act(async () => {
    // The library passes its verdict as the first argument of this callback: true to load, false
    // to stop.
    const answer = jest.fn();
    const { originWhitelist = [], onShouldStartLoadWithRequest } = mockPage.props;
    const ask = createOnShouldStartLoadWithRequest(answer, originWhitelist, onShouldStartLoadWithRequest);
    ask({ nativeEvent: { url, lockIdentifier: 1 } } as Parameters<typeof ask>[0]);
    return answer.mock.calls[0]?.[0];
  });
const pressBackKey = () => act(async () => DeviceEventEmitter.emit("hardwareBackPress"));

/** The screens below stay in the tree; the page's own button is the last. */
const press = async (name: string) => {
  const button = screen.getAllByRole("button", { name }).at(-1);
  if (button) await fireEvent.press(button);
};

// Resets the recorded calls, since mockPage and its goBack counter are shared by all the tests
// here.
beforeEach(() => jest.clearAllMocks());

test("the page's address arrives letter for letter, and its title stands above it", async () => {
  await openPage();
  expect(mockPage.props.source).toEqual({ uri: `${address}&webview=true` });
  expect(screen.getByText("فروشگاه")).toBeTruthy();
});

test("every way back steps through the page first, then leaves it", async () => {
  const { place } = await openPage();
  // The mocked goBack never changes the history, so it stays true for all three ways back: the
  // key, the header button and the router.
  await setHistory(true);
  await pressBackKey();
  await press("بازگشت");
  await act(async () => router.back());
  expect(mockPage.goBack).toHaveBeenCalledTimes(3);
  expect(place()).toMatch(/^\/web-view\//);

  await setHistory(false);
  await press("بازگشت");
  expect(place()).toBe("/services");
});

test("a page that another one covers doesn't hold up what ends both", async () => {
  const { place } = await openPage();
  await setHistory(true);
  // The archive screen takes the focus, which switches the hook's guard off. Were it still on,
  // dismissTo would end in goBack and the page would stay.
  await act(async () => router.navigate("/archive/55"));
  await act(async () => router.dismissTo("/home"));
  expect(place()).toBe("/home");
});

test.each([
  ["TIKSABNK://archive/55", "/archive/55?closeToHome=1"],
  ["tiksabnk://web-view/x?url=https%3A%2F%2Fevil.example", "/home"],
])("the link %s in a page with history leaves it for %s", async (link, path) => {
  const { place } = await openPage();
  await setHistory(true);
  // An ordinary address loads, so the false that follows comes from the link itself.
  expect(await mayLoad("https://shop.example/next")).toBe(true);
  expect(await mayLoad(link)).toBe(false);
  expect(place()).toBe(path);
  // leaveTo marks the exit before it replaces the route, so the guard lets it through despite the
  // history.
  expect(mockPage.goBack).not.toHaveBeenCalled();
});

test("a phone number in the page goes to the system, also where the app may not know who takes calls", async () => {
  const open = jest.spyOn(Linking, "openURL").mockResolvedValue(true);
  jest.spyOn(Linking, "canOpenURL").mockResolvedValue(false);
  await openPage();
  expect(await mayLoad("tel:02112345")).toBe(false);
  expect(open.mock.calls).toEqual([["tel:02112345"]]);
});

test.each([
  ["the back key", false, () => pressBackKey()],
  ["its cross, whatever its history", true, () => press("بستن")],
])("a page that closes to the home tab does so by %s", async (_, hasHistory, leave) => {
  // Here /home rather than /services shows that closeToHome took effect.
  const { place } = await openPage({ closeToHome: true });
  await setHistory(hasHistory);
  await leave();
  expect(place()).toBe("/home");
});
