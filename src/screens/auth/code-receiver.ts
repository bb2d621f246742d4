import { createContext, type Dispatch, type SetStateAction, use } from "react";
import type { Id } from "@/core/format/records";
import type { PhoneIdentityPayload } from "@/core/iam/types";

/** Whom the last one-time code was sent to. */
interface CodeReceiver extends PhoneIdentityPayload {
  userId: Id;
}

/** Apart, as whoever registers on this device may be somebody else than who was to sign in. */
type CodeReceivers = Partial<Record<"signIn" | "signUp", CodeReceiver>>;

/** The page that has a code sent tells the one that takes it. A reload or the end of the sign-in forgets it. */
export const CodeReceiverContext = createContext<[CodeReceivers, Dispatch<SetStateAction<CodeReceivers>>]>([
  {},
  () => {},
]);

export function useCodeReceiver(way: keyof CodeReceivers) {
  const [receivers, setReceivers] = use(CodeReceiverContext);
  const setReceiver = (receiver: CodeReceiver) => setReceivers((others) => ({ ...others, [way]: receiver }));
  return [receivers[way], setReceiver] as const;
}
