import { type ComponentType, lazy } from "react";

const RETRY_AFTER_MS = [1000, 3000, 9000];

/** A part that the first page does without. A short loss of the network while it loads must not take that page away. */
export function lazyPart<Props>(load: () => Promise<{ default: ComponentType<Props> }>) {
  return lazy(async () => {
    for (const pause of RETRY_AFTER_MS) {
      try {
        return await load();
      } catch {
        await new Promise((resolve) => setTimeout(resolve, pause));
      }
    }
    return load();
  });
}
