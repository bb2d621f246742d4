import { useState } from "react";
import { useCountdown } from "@/core/countdown";
import { usePress } from "@/core/press";
import { getSendAgainDate } from "./code";

/** Asks the bank to send a code; after each one that was sent, the user waits before the next. */
export function useCodeRequest(ask: () => Promise<unknown>, { sentAlready = false } = {}) {
  const [deadline, setDeadline] = useState(() => (sentAlready ? getSendAgainDate() : 0));
  const timeLeft = useCountdown(deadline);
  const { onePress } = usePress();
  const request = () =>
    onePress(async () => {
      await ask();
      setDeadline(getSendAgainDate());
    });
  return { timeLeft, request };
}
