import type { Notification } from "expo-notifications";
import { useEffect } from "react";
import { create } from "zustand";
import { IS_WEB } from "@/core/platform";
import { listenToDevice, type PushRegistration, registerDevice, requiresUserGesture } from "./push-device";

interface PushState extends Partial<PushRegistration> {
  channels: PushRegistration["channels"];
  /** The last one that arrived while the app was open. */
  notification?: Notification;
  error?: string;
}

const usePushState = create<PushState>(() => ({ channels: [] }));

/** Builds without the push service's settings are no fault. */
const START_UP_FAILURES = /FirebaseApp is not initialized|SERVICE_NOT_AVAILABLE|FIS_AUTH_ERROR/;

/** One for each start of the app: who refused isn't asked again. */
let registration: Promise<void> | undefined;

async function register(): Promise<void> {
  usePushState.setState({ error: undefined });
  try {
    usePushState.setState(await registerDevice());
  } catch (error) {
    const message = error instanceof Error ? error.message : String(error);
    usePushState.setState({ error: message });
    if (!IS_WEB && !START_UP_FAILURES.test(message)) console.error("Push registration failed:", message);
    throw error;
  }
}

function start(): void {
  if (registration) return;
  listenToDevice({
    onToken: (token) => usePushState.setState(token),
    onNotification: (notification) => usePushState.setState({ notification }),
  });
  if (requiresUserGesture()) return;
  registration = register();
  registration.catch(() => undefined);
}

/** The device's push token. The first use registers the device, where that needs no press of the user. */
export function usePushNotifications() {
  useEffect(start, []);
  return usePushState();
}

/** Registers the device at the user's wish; to be called from a press. */
export function enableWebPushNotifications(): Promise<void> {
  registration = register();
  return registration;
}
