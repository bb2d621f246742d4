import { type Href, router } from "expo-router";
import { LAST_LOGIN_USER_ID, useAuthStore } from "./auth-store";
import { arrival } from "./place";
import { storage } from "./storage";

interface KeptLink {
  path: string;
  /** Whoever signed in last on this device; nobody else is known whom the link may be meant for. */
  lastUser: Promise<string | null>;
  /** The sign-in has taken its place. */
  isWaiting?: boolean;
}

let link: KeptLink | undefined;

/** Keeps the path that the app was opened with, for the case that a sign-in comes first. */
export function keepLink(path: string) {
  link = { path, lastUser: storage.getItem(LAST_LOGIN_USER_ID, "session").catch(() => null) };
}

/**
 * The part of the app that needs a session tells where it stands, and whether it has one. When a link has just started a
 * phone's app, the router says "/" of every page.
 */
export function followLink(pathname: string, isSignedIn: boolean) {
  const isThere = link?.path.split(/[?#]/, 1)[0] === pathname || (pathname === "/" && !isSignedIn);
  if (link && isThere) link.isWaiting = !isSignedIn;
  else if (isSignedIn) link = undefined;
}

/** After a sign-in: opens what still waits for it, above home. */
export async function openKeptLink() {
  const { path, lastUser, isWaiting } = link ?? {};
  link = undefined;
  if (!path || !isWaiting) return;
  const meantFor = await lastUser;
  if (meantFor && meantFor !== useAuthStore.getState().userId) return;
  await arrival((place) => place === "/home");
  router.push(path as Href);
}
