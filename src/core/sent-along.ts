import { useAuthStore } from "./auth-store";
import { tabMemory } from "./tab-memory";

/*
 * What the bank has sent sometimes travels to the next screen in its address, and there a link from outside could put
 * words and addresses of its own into the bank's mouth. Ids and choices may come from anywhere; everything that a screen
 * would say or open as the bank's it takes only as the app itself has sent it.
 */
const KEY = "sent_along";
const sent = new Set<string>(JSON.parse(tabMemory.read(KEY) ?? "[]"));

export function sendAlong(text: string): string {
  sent.add(text);
  tabMemory.write(KEY, JSON.stringify([...sent]));
  return text;
}

/** A path of the bank's own, with everything that it says in its parameters. */
export function sendPathAlong(path: string): string {
  new URLSearchParams(path.split("?")[1]).forEach((text) => sendAlong(text));
  return path;
}

/** What arrived, if the app has sent it to this customer. */
export function asSent(param: string | undefined): string | undefined {
  return param && sent.has(param) ? param : undefined;
}

useAuthStore.subscribe((now, before) => {
  if (now.departures === before.departures) return;
  sent.clear();
  tabMemory.write(KEY, undefined);
});
