import { createContext, use } from "react";
import type { Id } from "@/core/format/records";
import type { PhoneIdentityPayload } from "@/core/iam/types";

/** Whom the last one-time code was sent to. */
interface CodeReceiver extends PhoneIdentityPayload {
  userId: Id;
}

/** The page that has a code sent tells the one that takes it. A reload or the end of the sign-in forgets it. */
export const CodeReceiverContext = createContext<[CodeReceiver | undefined, (receiver: CodeReceiver) => void]>([
  undefined,
  () => {},
]);

export const useCodeReceiver = () => use(CodeReceiverContext);
