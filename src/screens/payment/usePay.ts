import { type Href, router } from "expo-router";
import { useRef, useState } from "react";
import { BiometricError } from "@/core/errors";
import { isAppPath } from "@/core/links";
import { leaveArchiveDetail, navigateToArchiveDetail, replaceAll } from "@/core/navigation";
import type { useOnePress } from "@/core/one-press";
import { useStandsHere } from "@/core/place";
import { executeServiceAction } from "@/core/service-actions";
import type { BankingPaymentMethod, BankingPaymentResult } from "./api";
import { askPaymentAnew, useBankingPaymentMutation } from "./queries";
import { useGateway } from "./useGateway";

/**
 * Ends a payment that went through. Nothing that happens here may look like a failure or lead back to the checkout,
 * so the receipt opens first, and what the server wants shown besides opens above it.
 */
async function showOutcome({ receiptId, isMerchantReceipt, action }: Partial<BankingPaymentResult>) {
  if (action?.actionType === "IN_APP" && action.url && isAppPath(action.url)) {
    return replaceAll(action.url as Href);
  }
  if (receiptId) await navigateToArchiveDetail(receiptId, { isMerchantReceipt });
  else leaveArchiveDetail();
  if (!action) return;
  const service = { ...action, name: "banking-payment-action", persianName: "پرداخت" };
  await executeServiceAction(service, { closeToHome: true }).catch(() => {});
}

/**
 * Pays one payment, and leaves the page when that fails or when the time is over. `onePress` is that of the whole page:
 * nothing may change the price while it is being paid. `forgetCoupon` drops what a coupon's answer said of the payment.
 */
export function usePay(paymentId: string, onePress: ReturnType<typeof useOnePress>, forgetCoupon: () => void) {
  const standsHere = useStandsHere();
  const { mutateAsync: payFromBank } = useBankingPaymentMutation();
  const { payAtGateway } = useGateway();
  /** Stays true once the money has moved, until the page is gone. */
  const [isPaying, setIsPaying] = useState(false);
  /** While money may be on its way, running out of time must not take the page away. */
  const ignoresExpiry = useRef(false);

  const leave = () => {
    // The user may have gone elsewhere while a call was running.
    if (!standsHere()) return;
    if (router.canGoBack()) router.back();
    else router.replace("/home");
  };

  const payFrom = async (paymentMethodId: string) => {
    const { data } = await payFromBank({ payload: { paymentId, paymentMethodId } });
    if (!standsHere()) return false;
    await showOutcome(data.data);
    return true;
  };

  const payOutside = async () => {
    if (await payAtGateway({ extraRefId: paymentId })) return true;
    // It may have been paid all the same. Until the bank has said so, nothing here may offer to pay once more.
    forgetCoupon();
    await askPaymentAnew(paymentId);
    return false;
  };

  const pay = ({ id, type }: Pick<BankingPaymentMethod, "id" | "type">) =>
    onePress(async () => {
      const ignoredExpiry = ignoresExpiry.current;
      ignoresExpiry.current = true;
      setIsPaying(true);
      try {
        const isPaid = type === "IPG" ? await payOutside() : await payFrom(id);
        setIsPaying(isPaid);
      } catch (error) {
        setIsPaying(false);
        if (error instanceof BiometricError) ignoresExpiry.current = ignoredExpiry;
        else leave();
      }
    });

  const expire = () => {
    if (!ignoresExpiry.current) leave();
  };

  return { pay, isPaying, expire };
}
