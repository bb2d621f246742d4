import { type ComponentType, lazy } from "react";

const RETRY_AFTER_MS = [1000, 3000, 9000];

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const untilIdle = () => new Promise<unknown>((resolve) => (globalThis.requestIdleCallback ?? setTimeout)(resolve));

/**
 * A part that the first page does without: it loads once that page stands. A short loss of the network
 * meanwhile must not take the page away.
 */
export function lazyPart<Props>(load: () => Promise<{ default: ComponentType<Props> }>) {
  return lazy(async () => {
    await untilIdle();
    for (const pause of RETRY_AFTER_MS) {
      try {
        return await load();
      } catch {
        await wait(pause);
      }
    }
    return load();
  });
}
