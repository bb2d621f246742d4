import { type ComponentType, lazy } from "react";
import { isWebChunkLoadError } from "@/core/errors";

const LONGEST_PAUSE_MS = 30_000;

/** A part that the first page does without. While it can't be loaded, as without a network, the page stays and it tries again. */
export function lazyPart<Props>(load: () => Promise<{ default: ComponentType<Props> }>) {
  return lazy(async () => {
    for (let pause = 1000; ; pause = Math.min(2 * pause, LONGEST_PAUSE_MS)) {
      try {
        return await load();
      } catch (error) {
        if (!isWebChunkLoadError(error)) throw error;
        await new Promise((resolve) => setTimeout(resolve, pause));
      }
    }
  });
}
