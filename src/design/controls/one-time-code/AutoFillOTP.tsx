import { useEffect, useEffectEvent } from "react";
import { findCode } from "./code";
import { listenForSms } from "./sms";

/** Draws nothing; reports the code of a message that arrives while it is there. */
export function AutoFillOTP({ onChange }: { onChange: (code: string) => void }) {
  const receive = useEffectEvent((message: string) => {
    const code = findCode(message);
    if (code) onChange(code);
  });
  useEffect(() => listenForSms((message) => receive(message)), []);
  return null;
}
