import { type ComponentType, lazy } from "react";
import { isWebChunkLoadError } from "@/core/errors";
import { lazyComponent } from "./lazy-component";

const LONGEST_PAUSE_MS = 30_000;

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

/** While the part can't be loaded, as without a network, the page stays and it tries again. */
const untilLoaded =
  <Props>(load: Load<Props>): Load<Props> =>
  async () => {
    for (let pause = 1000; ; pause = Math.min(2 * pause, LONGEST_PAUSE_MS)) {
      try {
        return await load();
      } catch (error) {
        if (!isWebChunkLoadError(error)) throw error;
        await new Promise((resolve) => setTimeout(resolve, pause));
      }
    }
  };

/**
 * A part that the first page does without. While React's `lazy` waits for it the session is read, so that the very first
 * drawing has the router's pages: without them, the address would be "/" for a moment.
 */
export const lazyPart = <Props>(load: Load<Props>) => lazy(untilLoaded(load));

/** A part of a later page, which shows as soon as it is there. */
export const promptPart = <Props extends object>(load: Load<Props>) => lazyComponent(untilLoaded(load));
