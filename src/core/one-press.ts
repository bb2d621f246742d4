import { CancelledError } from "@tanstack/react-query";
import { isAxiosError } from "axios";
import { useRef } from "react";
import { BiometricError } from "./errors";

/** Failures of a call or its confirmation: the user has seen their toast. */
const isToldToUser = (error: unknown) =>
  isAxiosError(error) || error instanceof BiometricError || error instanceof CancelledError;

/**
 * One press, one call: while an action runs, further presses do nothing. The flag is set at the press itself,
 * because `isPending` of a mutation arrives a render late and two quick taps would then move money twice.
 * An action may simply fail with its call; what it must do then, it does in a `catch` of its own.
 */
export function useOnePress() {
  const running = useRef(false);

  return async (action: () => unknown): Promise<void> => {
    if (running.current) return;
    running.current = true;
    try {
      await action();
    } catch (error) {
      if (!isToldToUser(error)) throw error;
    } finally {
      running.current = false;
    }
  };
}
