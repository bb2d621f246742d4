import type { Notification } from "expo-notifications";
import { useEffect } from "react";
import { create } from "zustand";
import { IS_WEB } from "@/core/platform";
import { leaveDevice, listenToDevice, type PushRegistration, registerDevice, requiresUserGesture } from "./push-device";

interface PushState extends Partial<PushRegistration> {
  channels: PushRegistration["channels"];
  /** The last one that arrived while the app was open. */
  notification?: Notification;
  error?: string;
}

const usePushState = create<PushState>(() => ({ channels: [] }));

/** Builds without the push service's settings are no fault. */
const START_UP_FAILURES = /FirebaseApp is not initialized|SERVICE_NOT_AVAILABLE|FIS_AUTH_ERROR/;

/** One for each start of the app, as long as nobody signs out: who refused isn't asked again. */
let registration: Promise<void> | undefined;
let departure: Promise<unknown> | undefined;
let isListening = false;

async function register(): Promise<void> {
  usePushState.setState({ error: undefined });
  const lastDeparture = departure;
  try {
    await lastDeparture;
    const device = await registerDevice();
    // Whoever has signed out meanwhile wants none.
    if (departure === lastDeparture) usePushState.setState(device);
  } catch (error) {
    const message = error instanceof Error ? error.message : String(error);
    usePushState.setState({ error: message });
    if (!IS_WEB && !START_UP_FAILURES.test(message)) console.error("Push registration failed:", message);
    throw error;
  }
}

function start(): void {
  if (registration) return;
  if (!isListening) {
    listenToDevice({
      onToken: (token) => usePushState.setState(token),
      onNotification: (notification) => usePushState.setState({ notification }),
    });
  }
  isListening = true;
  if (requiresUserGesture()) return;
  registration = register();
  registration.catch(() => undefined);
}

/**
 * The device's push token. The first customer who signs in has the device registered, where that needs no press; so has
 * the next one after a sign-out. Before, an iPhone would get the same token again, and with it the last one's notices.
 */
export function usePushNotifications(isSignedIn: boolean) {
  const state = usePushState();
  // Each departure gives another state, also one that comes before there is a token.
  useEffect(() => {
    if (isSignedIn) start();
  }, [isSignedIn, state]);
  return state;
}

/** Takes the notices off the device, and lets no more of them come for whoever has left. */
export function leavePushService(): Promise<unknown> {
  registration = undefined;
  departure = leaveDevice().catch(() => undefined);
  usePushState.setState({ devicePushToken: undefined, tokenType: undefined, notification: undefined });
  return departure;
}

/** Registers the device at the user's wish; to be called from a press. */
export function enableWebPushNotifications(): Promise<void> {
  registration = register();
  return registration;
}
