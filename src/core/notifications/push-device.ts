import { isDevice } from "expo-device";
import * as Notifications from "expo-notifications";
import type { PushTokenType } from "./api";

export interface PushToken {
  devicePushToken: string;
  tokenType: PushTokenType;
}

export interface PushRegistration extends PushToken {
  permissionStatus: "granted";
  /** Android sorts notifications into them. */
  channels: Notifications.NotificationChannel[];
}

const TOKEN_TYPES = new Map<string, PushTokenType>([
  ["android", "FCM"],
  ["ios", "APNS"],
]);

function toPushToken({ type, data }: { type: string; data: unknown }): PushToken {
  const tokenType = TOKEN_TYPES.get(type);
  if (!tokenType) throw new Error("Unknown token type");
  return { tokenType, devicePushToken: typeof data === "string" ? data : JSON.stringify(data) };
}

const isReadable = ({ request: { content } }: Notifications.Notification) => Boolean(content.title || content.body);

/** What arrives while the app is open shows quietly, and only when there is something to read. */
Notifications.setNotificationHandler({
  handleNotification: async (notification) => ({
    shouldShowBanner: isReadable(notification),
    shouldShowList: isReadable(notification),
    shouldPlaySound: false,
    shouldSetBadge: false,
  }),
});

/** Phones ask for the permission by themselves. */
export const requiresUserGesture = () => false;

export async function registerDevice(): Promise<PushRegistration> {
  if (!isDevice) throw new Error("Push notifications require a physical device");

  await Notifications.setNotificationChannelAsync("default", {
    name: "default",
    importance: Notifications.AndroidImportance.MAX,
  });
  const channels = (await Notifications.getNotificationChannelsAsync()) ?? [];

  const known = await Notifications.getPermissionsAsync();
  const { status } = known.status === "granted" ? known : await Notifications.requestPermissionsAsync();
  if (status !== "granted") throw new Error("Notification permission not granted");

  return { ...toPushToken(await Notifications.getDevicePushTokenAsync()), permissionStatus: status, channels };
}

export async function leaveDevice(): Promise<unknown> {
  return Promise.allSettled([
    Notifications.dismissAllNotificationsAsync(),
    Notifications.unregisterForNotificationsAsync(),
  ]);
}

interface DeviceListeners {
  /** The push service gave the device another token. */
  onToken: (token: PushToken) => void;
  /** Something to read arrived while the app is open. */
  onNotification: (notification: Notifications.Notification) => void;
}

export function listenToDevice({ onToken, onNotification }: DeviceListeners): void {
  Notifications.addNotificationReceivedListener((notification) => {
    if (isReadable(notification)) onNotification(notification);
  });
  Notifications.addPushTokenListener((token) => {
    try {
      onToken(toPushToken(token));
    } catch (error) {
      console.error("Push token update error:", error);
    }
  });
}
