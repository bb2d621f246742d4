import type { ServiceAction } from "@/core/service-actions";
import { storage } from "@/core/storage";

/** Services that introduce themselves when they are first opened. */
export const INTRO_SERVICE_NAMES = [
  "profit_on_balance",
  "kart_be_chand",
  "buying_gold",
  "buying_silver",
  "prediction",
  "smart_transfer",
  "ISSUE_VIP_CARD",
  "physical_delivery_gold",
  "physical_delivery_silver",
  "referral",
] as const;

type IntroServiceName = (typeof INTRO_SERVICE_NAMES)[number];
/** "credit" is no service; only the loans home explains it. */
export type IntroKey = IntroServiceName | "credit";

const KEYS_BY_URL = new Map<string | undefined, IntroKey>([
  ["/investment/gold", "buying_gold"],
  ["/investment/silver", "buying_silver"],
]);

function hasIntro(name: string | undefined): name is IntroServiceName {
  return INTRO_SERVICE_NAMES.some((known) => known === name);
}

export function getIntroKey({ name, url }: Pick<ServiceAction, "name" | "url">): IntroKey | undefined {
  return hasIntro(name) ? name : KEYS_BY_URL.get(url);
}

const seen = new Map<IntroKey, boolean>();
const storageKey = (key: IntroKey) => `intro_seen_${key}`;

/** Storage that fails costs the user one more look at an intro, nothing else. */
export async function isIntroSeen(key: IntroKey): Promise<boolean> {
  const known = seen.get(key);
  if (known !== undefined) return known;
  try {
    const isSeen = (await storage.getItem(storageKey(key), "local")) === "1";
    // A press in the meantime may have marked it.
    if (!seen.has(key)) seen.set(key, isSeen);
    return seen.get(key) ?? isSeen;
  } catch {
    return false;
  }
}

export async function markIntroSeen(key: IntroKey): Promise<void> {
  seen.set(key, true);
  await storage.setItem(storageKey(key), "1", "local").catch(() => undefined);
}

/** What is known without waiting: nothing before the first read. */
export function peekIntroSeen(key: IntroKey): boolean | undefined {
  return seen.get(key);
}
