import { openPaymentBrowser } from "@/core/links";
import { navigateAfterPaymentBrowser } from "@/core/navigation";
import { useStandsHere } from "@/core/place";
import { forgetBalances } from "@/core/query-client";
import { PAYMENT_ENV_ID } from "@/core/settings";
import type { GatewayPaymentRequest } from "./gateway-api";
import { usePaymentMutation } from "./queries";

/** Has something paid with a card of any bank, on the gateway's own page; tells whether it was paid. */
export function useGateway() {
  const { mutateAsync, isPending } = usePaymentMutation();
  const standsHere = useStandsHere();
  const payAtGateway = async (request: Omit<GatewayPaymentRequest, "envId" | "provider">) => {
    const payload = { envId: PAYMENT_ENV_ID, provider: "ASANPARDAKHT" as const, ...request };
    const { data: page } = await mutateAsync({ payload });
    if (!standsHere()) return false;
    const isPaid = navigateAfterPaymentBrowser(await openPaymentBrowser(page));
    // Whoever comes back without an answer may have paid all the same.
    if (!isPaid) forgetBalances();
    return isPaid;
  };
  return { payAtGateway, isAskingGateway: isPending };
}
