import { CancelledError } from "@tanstack/react-query";
import { useEffect } from "react";
import { type ApiEnvelope, DEFAULT_API_ERROR } from "@/core/api/client";
import { useAuthStore } from "@/core/auth-store";
import { useStandsHere } from "@/core/place";
import { useReferralStore } from "@/core/referral-store";
import { toastService } from "@/core/toast";
import type { SignInAnswer } from "./types";

let latest = 0;

/**
 * Begins a sign-in from this component. What it gives tells whether the answer still counts: not after another
 * attempt, nor in another session, nor when the customer has turned to another way in. That the former session has ended
 * meanwhile says nothing about it.
 */
export function useSignInAttempt() {
  const standsHere = useStandsHere();
  useEffect(() => () => void (latest += 1), []);
  return () => {
    // In one go: from two lines the React Compiler makes a comparison of `latest` with itself.
    const attempt = ++latest;
    const { token } = useAuthStore.getState();
    return () => attempt === latest && standsHere() && [token, null].includes(useAuthStore.getState().token);
  };
}

/** Turns the answer to an attempt into the session. */
export async function startSession(
  { data: session, detail }: ApiEnvelope<SignInAnswer | undefined>,
  counts: () => boolean,
): Promise<SignInAnswer> {
  if (!counts()) throw new CancelledError();
  if (!session?.token || !session.step) {
    toastService.error(detail || DEFAULT_API_ERROR);
    throw new Error("The answer to the sign-in holds no session.");
  }
  const { token, step, userId } = session;
  const { token: formerToken, signIn, endSession } = useAuthStore.getState();
  // What the former session has asked for ends with it, also when it was the same customer's.
  if (formerToken) void endSession();
  useReferralStore.getState().takeCode();
  await signIn(token, step, { userId });
  return session;
}
