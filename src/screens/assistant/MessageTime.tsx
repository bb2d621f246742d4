import { useFocusEffect } from "expo-router";
import { createContext, type ReactNode, startTransition, useContext, useState } from "react";
import { en2fa } from "@/core/format/numbers";
import { Body4 } from "@/design/text";
import { formatChatTime } from "./chat-time";

const Clock = createContext<number | undefined>(undefined);

const RENEWED_EVERY_MS = 30_000;

/** One clock for all the times of a chat; while its screen is covered, it stands. */
export function MessageClock({ children }: { children: ReactNode }) {
  const [now, setNow] = useState(Date.now);
  useFocusEffect(() => {
    // A long chat has many times to renew; typing goes first.
    const renew = () => startTransition(() => setNow(Date.now()));
    renew();
    const timer = setInterval(renew, RENEWED_EVERY_MS);
    return () => clearInterval(timer);
  });
  return <Clock value={now}>{children}</Clock>;
}

export function MessageTime({ date }: { date: string }) {
  return (
    <Body4 color="$B400" aria-label={en2fa(date)}>
      {formatChatTime(date, useContext(Clock))}
    </Body4>
  );
}
