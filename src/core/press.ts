import { CancelledError } from "@tanstack/react-query";
import { isAxiosError } from "axios";
import { type Href, router } from "expo-router";
import { useRef, useState } from "react";
import { BiometricError } from "./errors";
import { useIsInFront, useStandsHere } from "./place";
import { endPress } from "./press-rest";
import { toastService } from "./toast";

/** Failures of a call or its confirmation: the user has seen their toast. */
export const isToldToUser = (error: unknown) =>
  isAxiosError(error) || error instanceof BiometricError || error instanceof CancelledError;

const isPromise = (value: unknown): value is Promise<unknown> =>
  typeof (value as Promise<unknown> | undefined)?.then === "function";

/** For whatever a press calls, and what follows. What moves money goes through `useSendOnce` instead. */
export function usePress() {
  const isTaken = useRef(false);
  const [isRunning, setIsRunning] = useState(false);
  const isInFront = useIsInFront();
  const standsHere = useStandsHere();

  const run = async (action: () => unknown) => {
    const answer = action();
    if (!isPromise(answer)) return;
    setIsRunning(true);
    await answer;
  };

  /**
   * One press, one call: while an action runs, further presses do nothing. The flag is set at the press itself, because
   * a state arrives a render late and two quick taps would then call twice. An action may simply fail with its call;
   * what it must do then, it does in a `catch` of its own.
   */
  const onePress = async (action: () => unknown): Promise<void> => {
    // While the next screen slides in, this one still takes taps.
    if (isTaken.current || !isInFront()) return;
    isTaken.current = true;
    const fault = await run(action).then(
      () => undefined,
      (error: unknown) => (isToldToUser(error) ? undefined : error),
    );
    isTaken.current = false;
    setIsRunning(false);
    endPress();
    if (fault) throw fault;
  };

  /**
   * Opens what follows a call: a screen, or whatever a function opens. It does nothing when the customer has left the
   * screen, or closed the sheet, in which they pressed.
   */
  const nextStep = (next: Href | (() => unknown)): unknown => {
    if (!standsHere()) return undefined;
    toastService.hideError();
    return typeof next === "function" ? next() : router.navigate(next);
  };

  /** `isRunning` is for the loader of a button that shows whatever it calls. */
  return { onePress, nextStep, isRunning };
}
