import { CancelledError } from "@tanstack/react-query";
import { useAuthStore } from "./auth-store";
import { IS_WEB } from "./platform";
import { storage } from "./storage";

/** This opening of the app. Browsers may hold several, and what another one still waits for isn't left behind. */
const OPENING = `opening-${Math.random()}`;
/** Only browsers have them; they end with their tab. */
const locks = globalThis.navigator?.locks as LockManager | undefined;

/** Whose payment has had no end yet that they were told. It outlasts the tab, and whoever signs in meanwhile. */
const keyOf = (userId: string) => `unanswered_request_${userId.replace(/\W/g, "_")}`;
/** Each opening has a note of its own: two that change one in the same moment would undo each other's change. */
const ownKeyOf = (userId: string) => (IS_WEB ? `${keyOf(userId)}.${OPENING}` : keyOf(userId));

/** A phone's store doesn't tell its keys, but a phone has no second opening either. */
function keysOf(userId: string): string[] {
  if (!IS_WEB) return [ownKeyOf(userId)];
  try {
    return Object.keys(window.localStorage).filter((key) => key.split(".", 1)[0] === keyOf(userId));
  } catch {
    return [];
  }
}

/** The openings in which such a payment has begun, by the keys of their notes. */
async function read(userId: string): Promise<Map<string, string[]>> {
  const notes = new Map<string, string[]>();
  for (const key of keysOf(userId)) {
    const openings = await storage.getItem(key).catch(() => null);
    // Former versions wrote all of them into one.
    if (openings) notes.set(key, openings.split(" "));
  }
  return notes;
}

const remove = (key: string) => storage.removeItem(key).catch(() => {});

/** For a dialog that tells the end: whoever closes the app before they answer it has read it all the same. */
export async function forgetUnanswered(userId = useAuthStore.getState().userId) {
  if (userId) await remove(ownKeyOf(userId));
}

async function sendNoted<End>(userId: string, sendAndTell: () => Promise<End>): Promise<End> {
  await storage.setItem(ownKeyOf(userId), OPENING).catch(() => {});
  try {
    const end = await sendAndTell();
    await forgetUnanswered(userId);
    return end;
  } catch (error) {
    // Called off with the session: the bank has done its work all the same.
    if (!(error instanceof CancelledError)) await forgetUnanswered(userId);
    throw error;
  }
}

/** Notes a payment until the customer has been told its end: whoever closes the app or signs out before never hears it. */
export function noted<End>(sendAndTell: () => Promise<End>): Promise<End> {
  const { userId } = useAuthStore.getState();
  if (!userId) return sendAndTell();
  const told = sendNoted(userId, sendAndTell);
  locks?.request(OPENING, () => told).catch(() => {});
  return told;
}

/** Whether the customer who is signed in has left such a request behind. Tells it only once. */
export async function hasLeftUnanswered(): Promise<boolean> {
  const { userId } = useAuthStore.getState();
  if (!userId) return false;
  const before = await read(userId);
  if (before.size === 0) return false;
  const { held = [] } = (await locks?.query().catch(() => undefined)) ?? {};
  const isWaitedFor = (opening: string) => opening !== OPENING && held.some(({ name }) => name === opening);
  // While the locks were asked for, a payment may have begun in another opening, or come to its end.
  const left = [...(await read(userId))].filter(([key, openings]) => before.has(key) && !openings.some(isWaitedFor));
  for (const [key] of left) await remove(key);
  return left.length > 0;
}
