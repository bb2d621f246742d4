/*
 * What the bank has sent sometimes travels to the next screen in its address, and there a link from outside could put
 * words and addresses of its own into the bank's mouth. Ids and choices may come from anywhere; everything that a screen
 * would say or open as the bank's it takes only as the app itself has sent it.
 */
const sent = new Set<string>();

export function sendAlong(text: string): string {
  sent.add(text);
  return text;
}

/** A path of the bank's own, with everything that it says in its parameters. */
export function sendPathAlong(path: string): string {
  new URLSearchParams(path.split("?")[1]).forEach((text) => sendAlong(text));
  return path;
}

/** What arrived, if the app has sent it; after a reload nothing counts as sent. */
export function asSent(param: string | string[] | undefined): string | undefined {
  const [text = ""] = [param].flat();
  return sent.has(text) ? text : undefined;
}
