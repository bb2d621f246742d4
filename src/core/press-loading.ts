import { useRef, useState } from "react";

const mark = Symbol("pressLoading");

/** Marks a promise whose run the pressed control should show. A promise derived from it needs a mark of its own. */
export function withPressLoading<P extends Promise<unknown>>(promise: P): P {
  return Object.defineProperty(promise, mark, { value: true });
}

export function isPressLoadingPromise(value: unknown): value is Promise<unknown> {
  if (typeof value !== "object" || value === null) return false;
  const { then, [mark]: marked } = value as { then?: unknown; [mark]?: unknown };
  return typeof then === "function" && marked === true;
}

/** Runs a press handler; while a marked promise of it runs, shows loading and ignores further presses. */
export function useAsyncPress<Args extends unknown[]>(onPress?: (...args: Args) => unknown) {
  const busy = useRef(false);
  const [isLoading, setIsLoading] = useState(false);

  const handlePress = async (...args: Args): Promise<void> => {
    if (!onPress || busy.current) return;
    const result = onPress(...args);
    if (!isPressLoadingPromise(result)) return;
    busy.current = true;
    setIsLoading(true);
    const settle = () => {
      busy.current = false;
      setIsLoading(false);
    };
    // Whoever started the call has told the user of its failure; here nobody is left to catch it.
    await result.then(settle, settle);
  };

  return { isLoading, handlePress };
}
