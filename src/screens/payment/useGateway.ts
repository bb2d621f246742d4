import { openPaymentBrowser } from "@/core/links";
import { navigateAfterPaymentBrowser } from "@/core/navigation";
import { useStandsHere } from "@/core/place";
import { forgetBalances } from "@/core/query-client";
import { mustWait } from "@/core/send-once";
import { PAYMENT_ENV_ID } from "@/core/settings";
import { toastService } from "@/core/toast";
import type { GatewayPaymentRequest } from "./gateway-api";
import { usePaymentMutation } from "./queries";

const MAY_BE_PAID = "اگر در درگاه پرداخت کرده‌اید، پیش از تکرار آن موجودی و «بایگانی» را ببینید.";

/** Has something paid with a card of any bank, on the gateway's own page; tells whether it was paid. */
export function useGateway() {
  const { mutateAsync, isPending } = usePaymentMutation();
  const standsHere = useStandsHere();
  const payAtGateway = async (request: Omit<GatewayPaymentRequest, "envId" | "provider">) => {
    if (mustWait()) return false;
    const payload = { envId: PAYMENT_ENV_ID, provider: "ASANPARDAKHT" as const, ...request };
    const { data: page } = await mutateAsync({ payload });
    if (!standsHere()) return false;
    const isPaid = navigateAfterPaymentBrowser(await openPaymentBrowser(page));
    if (!isPaid) {
      // Whoever comes back without an answer may have paid all the same.
      forgetBalances();
      if (page && !request.extraRefId) toastService.info(MAY_BE_PAID);
    }
    return isPaid;
  };
  return { payAtGateway, isAskingGateway: isPending };
}
