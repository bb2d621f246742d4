import { act, renderHook, waitFor } from "@testing-library/react-native";
import * as notifications from "expo-notifications";
import { enableWebPushNotifications, leavePushService, usePushNotifications } from "./push";

jest.mock("expo-device", () => ({ isDevice: true }));
jest.mock("expo-notifications", () => ({
  AndroidImportance: { MAX: 5 },
  setNotificationHandler: jest.fn(),
  setNotificationChannelAsync: jest.fn(),
  getNotificationChannelsAsync: jest.fn(),
  getPermissionsAsync: jest.fn().mockResolvedValue({ status: "undetermined" }),
  requestPermissionsAsync: jest.fn(),
  getDevicePushTokenAsync: jest.fn().mockResolvedValue({ type: "android", data: "first" }),
  addNotificationReceivedListener: jest.fn(),
  addPushTokenListener: jest.fn(),
  dismissAllNotificationsAsync: jest.fn(),
  unregisterForNotificationsAsync: jest.fn(),
}));
const service = jest.mocked(notifications);
const answer = (status: string) => ({ status }) as Awaited<ReturnType<typeof notifications.requestPermissionsAsync>>;

test("who refused isn't asked again, and tokens are followed once there is a registration", async () => {
  const log = jest.spyOn(console, "error").mockImplementation();
  service.requestPermissionsAsync.mockResolvedValue(answer("denied"));
  const { result } = await renderHook(() => usePushNotifications(true));
  await waitFor(() => expect(result.current.error).toBe("Notification permission not granted"));
  await renderHook(() => usePushNotifications(true));
  expect(service.requestPermissionsAsync).toHaveBeenCalledTimes(1);

  service.requestPermissionsAsync.mockResolvedValue(answer("granted"));
  await act(() => enableWebPushNotifications());
  expect(result.current).toMatchObject({ devicePushToken: "first", tokenType: "FCM", error: undefined });

  const changeToken = service.addPushTokenListener.mock.calls[0]?.[0];
  await act(() => changeToken?.({ type: "android", data: "second" }));
  await act(() => changeToken?.({ type: "windows", data: "third" }));
  expect(result.current.devicePushToken).toBe("second");
  expect(log).toHaveBeenCalledTimes(2);
});

test("a sign-out takes notices and token away, whatever fails, and the next customer gets a new token", async () => {
  service.requestPermissionsAsync.mockResolvedValue(answer("granted"));
  const { result, rerender } = await renderHook((isSignedIn: boolean) => usePushNotifications(isSignedIn), {
    initialProps: true,
  });
  await act(() => enableWebPushNotifications());
  const steps: string[] = [];
  service.dismissAllNotificationsAsync.mockRejectedValue(new Error("no tray"));
  service.unregisterForNotificationsAsync.mockImplementation(async () => void steps.push("unregistered"));
  service.getDevicePushTokenAsync.mockImplementation(async () => {
    steps.push("registered");
    return { type: "android", data: "next" };
  });
  await rerender(false);
  await act(() => leavePushService());
  expect(service.dismissAllNotificationsAsync).toHaveBeenCalledTimes(1);
  expect(result.current.devicePushToken).toBeUndefined();

  await rerender(true);
  await waitFor(() => expect(result.current.devicePushToken).toBe("next"));
  // Also when somebody signs in over the other's session.
  await act(() => leavePushService());
  await waitFor(() => expect(result.current.devicePushToken).toBe("next"));
  expect(steps).toEqual(["unregistered", "registered", "unregistered", "registered"]);

  // And once more before the next registration is through.
  await act(async () => {
    await leavePushService();
    await leavePushService();
  });
  await waitFor(() => expect(result.current.devicePushToken).toBe("next"));
  expect(service.addPushTokenListener).toHaveBeenCalledTimes(1);
});

test.each([
  [{ title: null, body: null }, false],
  [{ title: "", body: "واریز" }, true],
])("while the app is open, %j shows: %s, without sound or badge", async (content, shows) => {
  const { handleNotification } = service.setNotificationHandler.mock.calls[0]?.[0] ?? {};
  const notification = { request: { content } } as notifications.Notification;
  await expect(handleNotification?.(notification)).resolves.toEqual({
    shouldShowBanner: shows,
    shouldShowList: shows,
    shouldPlaySound: false,
    shouldSetBadge: false,
  });
});
