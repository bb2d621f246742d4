import { act, renderHook, waitFor } from "@testing-library/react-native";
import * as notifications from "expo-notifications";
import { enableWebPushNotifications, usePushNotifications } from "./push";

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
}));
const service = jest.mocked(notifications);
const answer = (status: string) => ({ status }) as Awaited<ReturnType<typeof notifications.requestPermissionsAsync>>;

test("who refused isn't asked again, and tokens are followed once there is a registration", async () => {
  const log = jest.spyOn(console, "error").mockImplementation();
  service.requestPermissionsAsync.mockResolvedValue(answer("denied"));
  const { result } = await renderHook(usePushNotifications);
  await waitFor(() => expect(result.current.error).toBe("Notification permission not granted"));
  await renderHook(usePushNotifications);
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
