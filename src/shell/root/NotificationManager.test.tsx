import { QueryClientProvider } from "@tanstack/react-query";
import { act, render } from "@testing-library/react-native";
import { apiClient } from "@/core/api/client";
import { useAuthStore } from "@/core/auth-store";
import { NotificationsService } from "@/core/notifications/stream";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import NotificationManager from "./NotificationManager";

jest.mock("expo-device", () => ({ modelName: null, osVersion: "15" }));
const mockLeave = jest.fn();
jest.mock("@/core/notifications/push", () => ({
  leavePushService: () => mockLeave(),
  usePushNotifications: () => ({ devicePushToken: "device", tokenType: "FCM", channels: [] }),
}));

afterAll(() => queryClient.clear());

const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

test("device and stream belong to whoever is signed in", async () => {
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
  await act(() => useAuthStore.getState().signOut());
  expect(mockLeave).toHaveBeenCalledTimes(1);
});
