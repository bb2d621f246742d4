import type { Href } from "expo-router";
import type { AssistantReplyPayload } from "./api";

const TRANSFERS = new Set(["CARD_TO_CARD", "ACCOUNT_TO_ACCOUNT", "PAYA", "SATNA", "POL"]);

/** Where the customer goes on with what the assistant has prepared; nowhere when it can't be told what that is. */
export function redirectByType({ type = "", content }: Partial<AssistantReplyPayload> = {}): Href | undefined {
  const { paymentId, trackingId } = content ?? {};
  if (type === "BILL" && paymentId) return { pathname: "/payment/[id]", params: { id: paymentId } };
  if (TRANSFERS.has(type) && trackingId) {
    return { pathname: "/smart-transfer/banking/transfer", params: { trackingId, type } };
  }
  return undefined;
}
