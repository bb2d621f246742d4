import { WEB_PUSH_PUBLIC_KEY } from "@/core/settings";
import type { PushRegistration } from "./push-device";

/** Browsers let a page ask for the permission only after a press. */
export const requiresUserGesture = () => typeof Notification === "undefined" || Notification.permission !== "granted";

export async function registerDevice(): Promise<PushRegistration> {
  if (!WEB_PUSH_PUBLIC_KEY || !("PushManager" in window)) throw new Error("Web push is not available");
  const permissionStatus = await Notification.requestPermission();
  if (permissionStatus !== "granted") throw new Error("Notification permission not granted");

  await navigator.serviceWorker.register("/push-worker.js");
  const { pushManager } = await navigator.serviceWorker.ready;
  const subscription = await pushManager.subscribe({
    userVisibleOnly: true,
    applicationServerKey: WEB_PUSH_PUBLIC_KEY,
  });
  return { devicePushToken: JSON.stringify(subscription), tokenType: "WEB", permissionStatus, channels: [] };
}

export async function leaveDevice(): Promise<unknown> {
  const worker = await navigator.serviceWorker?.getRegistration();
  const subscription = await worker?.pushManager.getSubscription();
  const shown = (await worker?.getNotifications()) ?? [];
  shown.forEach((notice) => notice.close());
  return subscription?.unsubscribe();
}

/** The service worker shows what arrives; a page learns nothing of it. */
export function listenToDevice(): void {}
