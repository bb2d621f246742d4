import { useSyncExternalStore } from "react";

/** The milliseconds left until a moment, in whole seconds; 0 from then on. */
export function useCountdown(deadline: number): number {
  const secondsLeft = () => Math.max(0, Math.ceil((deadline - Date.now()) / 1000));
  const subscribe = (onTick: () => void) => {
    const timer = setInterval(() => {
      onTick();
      if (secondsLeft() === 0) clearInterval(timer);
    }, 250);
    return () => clearInterval(timer);
  };
  return useSyncExternalStore(subscribe, secondsLeft) * 1000;
}
