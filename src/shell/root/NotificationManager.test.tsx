import { QueryClientProvider } from "@tanstack/react-query";
import { act, render } from "@testing-library/react-native";
import { AppState, type AppStateStatus, type View } from "react-native";
import { apiClient } from "@/core/api/client";
import { useAuthStore } from "@/core/auth-store";
import { NotificationsService } from "@/core/notifications/stream";
import { queryClient } from "@/core/query-client";
import { shareImage } from "@/core/share";
import { answerOf } from "@/core/testing/answer";
import NotificationManager from "./NotificationManager";

jest.mock("expo-device", () => ({ modelName: null, osVersion: "15" }));
const mockLeave = jest.fn();
jest.mock("@/core/notifications/push", () => ({
  leavePushService: () => mockLeave(),
  usePushNotifications: () => ({ devicePushToken: "device", tokenType: "FCM", channels: [] }),
}));

const mockFiles = new Set<string>();
jest.mock("react-native-view-shot", () => ({ captureRef: async () => "iVBORw0K" }));
jest.mock("expo-sharing", () => ({ shareAsync: async () => {} }));
jest.mock("expo-file-system", () => {
  class Item {
    exists = true;
    uri: string;
    constructor(folder: string | Item, name: string) {
      this.uri = `${typeof folder === "string" ? folder : folder.uri}/${name}`;
    }
    create() {}
    write() {
      mockFiles.add(this.uri);
    }
    delete() {
      for (const uri of mockFiles) if (uri.startsWith(this.uri)) mockFiles.delete(uri);
    }
  }
  return { Paths: { cache: "cache" }, Directory: Item, File: Item };
});

afterAll(() => queryClient.clear());

const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

test("device, stream and shared receipts belong to whoever is signed in", async () => {
  const events: unknown[] = [];
  jest.spyOn(NotificationsService, "connect").mockImplementation((token) => void events.push(["connect", token]));
  jest.spyOn(NotificationsService, "disconnect").mockImplementation(() => void events.push(["disconnect"]));
  jest.spyOn(apiClient, "post").mockImplementation(async (url, body) => {
    if (url.endsWith("/push-token")) events.push(["register", body]);
    return answerOf(`stream of ${useAuthStore.getState().token}`);
  });
  const registration = {
    deviceModel: "",
    osType: "android",
    appVersion: expect.any(String),
    osVersion: "15",
    token: "device",
    tokenType: "FCM",
    appSandbox: false,
  };

  const listen = jest.spyOn(AppState, "addEventListener");
  const turn = async (state: AppStateStatus) => {
    AppState.currentState = state;
    await act(() => listen.mock.lastCall?.[1](state));
  };
  await render(
    <QueryClientProvider client={queryClient}>
      <NotificationManager />
    </QueryClientProvider>,
  );
  await settle();
  expect(events).toEqual([]);

  await act(() => useAuthStore.getState().signIn("A", null, { userId: 1 }));
  await settle();
  expect(events.splice(0)).toEqual([
    ["register", registration],
    ["connect", "stream of A"],
  ]);

  await turn("background");
  expect(events.splice(0)).toEqual([["disconnect"]]);
  await turn("active");
  expect(events.splice(0)).toEqual([["connect", "stream of A"]]);

  await act(() => useAuthStore.getState().endSession());
  await settle();
  expect(events.splice(0)).toEqual([["disconnect"]]);
  expect(mockLeave).not.toHaveBeenCalled();

  await act(() => useAuthStore.getState().signIn("B", null, { userId: 2 }));
  await settle();
  expect(events.splice(0)).toEqual([
    ["register", registration],
    ["connect", "stream of B"],
  ]);

  await act(() => useAuthStore.getState().signIn("A over B", null, { userId: 1 }));
  await settle();
  expect(events.splice(0)).toEqual([["disconnect"], ["register", registration], ["connect", "stream of A over B"]]);
  mockLeave.mockClear();
  await shareImage({ title: "رسید", ref: { current: {} as View } });
  // The other app may still read it.
  expect(mockFiles.size).toBe(1);
  await act(() => useAuthStore.getState().signOut());
  expect(mockLeave).toHaveBeenCalledTimes(1);
  expect(mockFiles.size).toBe(0);
});
