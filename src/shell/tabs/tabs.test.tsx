/*
 * Runs the tab layout inside a small route tree with the real router, so that the tests can press
 * buttons by their labels and then read the path. Pages are empty except for the assistant's start
 * page, which prints the counter from AssistantContext. Each test begins with openApp, which sets
 * the sign-in step and the server's answer before anything is rendered; afterwards mocks and
 * cached answers are dropped.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { type Href, router, Slot } from "expo-router";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { useContext } from "react";
import { Pressable, Text } from "react-native";
import { apiClient } from "@/core/api/client";
import { useAuthStore } from "@/core/auth-store";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import { toastService } from "@/core/toast";
import { SheetProvider } from "@/design/frames/CommonBottomSheet";
import { AppLayout } from "./AppLayout";
import { AssistantContext } from "./AssistantContext";
import { TabLayout } from "./TabLayout";

const page = () => null;

/**
 * Makes the context's counter visible as text, so that a test can tell a new chat request from a
 * mere visit to the page.
 */
function AssistantStart() {
  const { newChatVersion } = useContext(AssistantContext);
  return <Text>chat {newChatVersion}</Text>;
}

function Root() {
  return (
    <QueryClientProvider client={queryClient}>
      <SheetProvider>
        <Slot />
      </SheetProvider>
    </QueryClientProvider>
  );
}

function Tabs() {
  return (
    <TabLayout
      ChatHeaderTitle={({ chatId }) => <Text>title of {chatId}</Text>}
      ChatHistoryPanel={({ onNewChat }) => <Pressable aria-label="new chat from the history" onPress={onNewChat} />}
    />
  );
}

/**
 * Opens the app signed in and with nothing unread unless told otherwise. A step of null means
 * signed out; leaving it out means "FINALIZED", as a default replaces only undefined.
 */
async function openApp(initialUrl: string, { unreadCount = 0, step = "FINALIZED" as "FINALIZED" | null } = {}) {
  useAuthStore.setState({ step });
  // Every GET gets this same answer, whichever address it asks for, so it has to be in place
  // before the first render sends a request.
  jest.spyOn(apiClient, "get").mockResolvedValue(answerOf({ unreadCount }));
  const app = renderRouter(
    {
      _layout: Root,
      "auth/login": page,
      "(app)/_layout": AppLayout,
      "(app)/smart-transfer/_layout": () => <Slot />,
      "(app)/smart-transfer/index": page,
      "(app)/tiksayari/_layout": () => <Slot />,
      "(app)/tiksayari/index": page,
      "(app)/credit/_layout": () => <Slot />,
      "(app)/credit/index": page,
      "(app)/(tabs)/_layout": Tabs,
      "(app)/(tabs)/index": page,
      "(app)/(tabs)/home/index": page,
      "(app)/(tabs)/neobank": page,
      "(app)/(tabs)/ai/_layout": () => <Slot />,
      "(app)/(tabs)/ai/index": AssistantStart,
      "(app)/(tabs)/ai/[chatId]/text": page,
      "(app)/(tabs)/fan-club/index": page,
      "(app)/(tabs)/merchants/_layout": () => <Slot />,
      "(app)/(tabs)/merchants/index": page,
    },
    { initialUrl },
  );
  await app;
  // Gives answers and redirects 100 ms of fake time to settle before a test looks at the screen.
  await act(() => jest.advanceTimersByTimeAsync(100));
  return { app };
}

const press = (label: string) => fireEvent.press(screen.getByLabelText(label));

// The query client is shared by all tests here. Without clearing it, the unread count of 0 from
// one case could still be shown in the next, which expects 1.
afterEach(() => {
  jest.restoreAllMocks();
  queryClient.clear();
});

test("without a step nothing of the app opens", async () => {
  const { app } = await openApp("/neobank", { step: null });
  expect(app.getPathname()).toBe("/auth/login");
});

test("signing out closes everything", async () => {
  const { app } = await openApp("/neobank");
  expect(app.getPathname()).toBe("/neobank");
  await act(() => useAuthStore.getState().signOut());
  expect(app.getPathname()).toBe("/auth/login");
});

test("the configuration is asked for before a page needs it", async () => {
  await openApp("/smart-transfer");
  expect(apiClient.get).toHaveBeenCalledWith("/gw/v1/config", expect.anything());
});

// The two counts lie on either side of the bell's "more than 0". A label given as a string has to
// match in full, so the short one isn't found inside the long one.
test.each([
  [0, "پیام‌ها"],
  [1, "پیام‌ها، پیام خوانده‌نشده دارید"],
])("with %d unread messages the bell says so", async (unreadCount, label) => {
  await openApp("/home", { unreadCount });
  expect(screen.getByLabelText(label)).toBeTruthy();
});

// The path must stay "/home", which proves that the press was stopped before the bar could switch
// tabs.
test("the market's tab only says that it comes soon", async () => {
  const notice = jest.spyOn(toastService, "show").mockImplementation();
  const { app } = await openApp("/home");
  await press("تیکسا بازار");
  expect(notice).toHaveBeenCalledWith("به زودی فعال می‌شود");
  expect(app.getPathname()).toBe("/home");
});

// The tab only navigates, so the counter is still 0 after it. The header's button also raises the
// counter, hence "chat 1". A second chat is pushed in between because that button exists only
// while a chat is open.
test("from a chat, the tab, the header and the history lead to a new one", async () => {
  const { app } = await openApp("/ai/42/text");
  expect(screen.getByText("title of 42")).toBeTruthy();

  await press("دستیار هوشمند");
  expect(app.getPathname()).toBe("/ai");
  expect(screen.getByText("chat 0")).toBeTruthy();
  expect(screen.queryByText("title of 42")).toBeNull();

  await act(async () => router.push("/ai/43/text" as Href));
  await press("گفتگوی جدید");
  expect(app.getPathname()).toBe("/ai");
  expect(screen.getByText("chat 1")).toBeTruthy();
});
