import { type Href, router } from "expo-router";
import { LAST_LOGIN_USER_ID, useAuthStore } from "./auth-store";
import { arrival } from "./place";
import { storage } from "./storage";
import { tabMemory } from "./tab-memory";

interface KeptLink {
  path: string;
  /** Whoever signed in last on this device; nobody else is known whom the link may be meant for. */
  lastUser: Promise<string | null>;
  /** The sign-in has taken its place. */
  isWaiting?: boolean;
}

const KEY = "kept_link";
let link: KeptLink | undefined;

function setLink(next: KeptLink | undefined) {
  link = next;
  tabMemory.write(KEY, next?.isWaiting ? next.path : undefined);
}

/** Keeps the path that the app was opened with, for the case that a sign-in comes first. */
export function keepLink(path: string) {
  // Phones' browsers load the sign-in anew while one reads the SMS with its code.
  const waiting = path.startsWith("/auth/") ? tabMemory.read(KEY) : undefined;
  const lastUser = storage.getItem(LAST_LOGIN_USER_ID, "session").catch(() => null);
  setLink({ path: waiting ?? path, lastUser, isWaiting: waiting !== undefined });
}

/**
 * The part of the app that needs a session tells where it stands, and whether it has one. When a link has just started a
 * phone's app, the router says "/" of every page.
 */
export function followLink(pathname: string, isSignedIn: boolean) {
  const isThere = link?.path.split(/[?#]/, 1)[0] === pathname || (pathname === "/" && !isSignedIn);
  if (link && isThere) setLink({ ...link, isWaiting: !isSignedIn });
  else if (isSignedIn) setLink(undefined);
}

/** After a sign-in: opens what still waits for it, above home. There it is kept, as the session may end once more. */
export async function openKeptLink() {
  const { path, lastUser, isWaiting } = link ?? {};
  setLink(undefined);
  if (!path || !isWaiting) return;
  const meantFor = await lastUser;
  const { userId } = useAuthStore.getState();
  if (meantFor && meantFor !== userId) return;
  await arrival((place) => place === "/home");
  setLink({ path, lastUser: Promise.resolve(userId) });
  router.push(path as Href);
}

useAuthStore.subscribe((now, before) => {
  if (now.departures !== before.departures) setLink(undefined);
});
