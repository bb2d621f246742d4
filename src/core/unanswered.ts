import { CancelledError } from "@tanstack/react-query";
import { useAuthStore } from "./auth-store";
import { storage } from "./storage";

/** Whose request the bank hasn't answered yet. */
const UNANSWERED = "unanswered_request";

const remove = () => storage.removeItem(UNANSWERED, "session").catch(() => {});

/** Notes a request as long as it runs: whoever closes the app or signs out meanwhile never gets the answer. */
export async function noted<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  const { userId } = useAuthStore.getState();
  if (!userId) return send();
  await storage.setItem(UNANSWERED, userId, "session").catch(() => {});
  try {
    const answer = await send();
    await remove();
    return answer;
  } catch (error) {
    // Called off with the session: the bank has done its work all the same.
    if (!(error instanceof CancelledError)) await remove();
    throw error;
  }
}

/** Whether the customer who is signed in has left such a request behind. Tells it only once. */
export async function hasLeftUnanswered(): Promise<boolean> {
  const userId = await storage.getItem(UNANSWERED, "session").catch(() => null);
  if (!userId) return false;
  await remove();
  return userId === useAuthStore.getState().userId;
}
