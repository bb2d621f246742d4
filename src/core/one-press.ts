import { CancelledError } from "@tanstack/react-query";
import { isAxiosError } from "axios";
import { NavigationContext } from "expo-router/react-navigation";
import { use, useRef } from "react";
import { BiometricError } from "./errors";
import { endPress } from "./press-rest";

/** Failures of a call or its confirmation: the user has seen their toast. */
export const isToldToUser = (error: unknown) =>
  isAxiosError(error) || error instanceof BiometricError || error instanceof CancelledError;

/**
 * One press, one call: while an action runs, further presses do nothing. The flag is set at the press itself,
 * because `isPending` of a mutation arrives a render late and two quick taps would then move money twice.
 * An action may simply fail with its call; what it must do then, it does in a `catch` of its own.
 */
export function useOnePress() {
  const running = useRef(false);
  const navigation = use(NavigationContext);

  return async (action: () => unknown): Promise<void> => {
    // While the next screen slides in, this one still takes taps.
    const hasMovedOn = navigation?.isFocused() === false;
    if (running.current || hasMovedOn) return;
    running.current = true;
    try {
      await action();
    } catch (error) {
      if (!isToldToUser(error)) throw error;
    } finally {
      running.current = false;
      endPress();
    }
  };
}
