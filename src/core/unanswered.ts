import { CancelledError } from "@tanstack/react-query";
import { useAuthStore } from "./auth-store";
import { storage } from "./storage";

/** Whose payment has had no end yet that they were told. It outlasts the tab, and whoever signs in meanwhile. */
const keyOf = (userId: string) => `unanswered_request_${userId.replace(/\W/g, "_")}`;

/** This opening of the app. Browsers may hold several, and what another one still waits for isn't left behind. */
const OPENING = `opening-${Math.random()}`;
/** Only browsers have them; they end with their tab. */
const locks = globalThis.navigator?.locks as LockManager | undefined;

/** The openings in which such a payment has begun. */
async function read(userId: string): Promise<string[]> {
  const openings = await storage.getItem(keyOf(userId)).catch(() => null);
  return openings ? openings.split(" ") : [];
}

async function write(userId: string, openings: string[]) {
  const key = keyOf(userId);
  await (openings.length > 0 ? storage.setItem(key, openings.join(" ")) : storage.removeItem(key)).catch(() => {});
}

const inOthers = async (userId: string) => (await read(userId)).filter((opening) => opening !== OPENING);

/** For a dialog that tells the end: whoever closes the app before they answer it has read it all the same. */
export async function forgetUnanswered(userId = useAuthStore.getState().userId) {
  if (userId) await write(userId, await inOthers(userId));
}

/** Notes a payment until the customer has been told its end: whoever closes the app or signs out before never hears it. */
export async function noted<End>(sendAndTell: () => Promise<End>): Promise<End> {
  const { userId } = useAuthStore.getState();
  if (!userId) return sendAndTell();
  await write(userId, [...(await inOthers(userId)), OPENING]);
  const told = sendAndTell();
  locks?.request(OPENING, () => told).catch(() => {});
  try {
    const end = await told;
    await forgetUnanswered(userId);
    return end;
  } catch (error) {
    // Called off with the session: the bank has done its work all the same.
    if (!(error instanceof CancelledError)) await forgetUnanswered(userId);
    throw error;
  }
}

/** Whether the customer who is signed in has left such a request behind. Tells it only once. */
export async function hasLeftUnanswered(): Promise<boolean> {
  const { userId } = useAuthStore.getState();
  if (!userId) return false;
  const openings = await read(userId);
  const { held = [] } = (await locks?.query().catch(() => undefined)) ?? {};
  const waitedFor = openings.filter((opening) => opening !== OPENING && held.some(({ name }) => name === opening));
  if (waitedFor.length === openings.length) return false;
  await write(userId, waitedFor);
  return true;
}
