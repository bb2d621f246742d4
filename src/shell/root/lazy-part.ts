import type { ComponentType } from "react";
import { isWebChunkLoadError } from "@/core/errors";
import { lazyComponent } from "./lazy-component";

const LONGEST_PAUSE_MS = 30_000;

/** A part that the first page does without. While it can't be loaded, as without a network, the page stays and it tries again. */
export function lazyPart<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  return lazyComponent(async () => {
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
