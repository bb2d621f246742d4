/*
 * Finishes the VIP order: the user picks an address, sees the price summary in a sheet and
 * confirms. Continuing stores the address and fetches the summary; confirming sends the order
 * through useSendOnce. The answer then leads to payment or straight to the success screen.
 */
import { Redirect, Stack } from "expo-router";
import { useRef, useState } from "react";
import { ADTRACE_CARD_TYPE, ADTRACE_EVENTS, traceFail, traceIt } from "@/core/analytics";
import { openPayment, replaceAll } from "@/core/navigation";
import { useIsInFront } from "@/core/place";
import { usePress } from "@/core/press";
import { useSendOnce } from "@/core/send-once";
import { t } from "@/core/translations";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { SummaryBottomSheet } from "@/design/frames/SummaryBottomSheet";
import { initiateVipCardOrder } from "@/screens/cards/api";
import { leaveToCard } from "@/screens/cards/leave-to-card";
import { useVipCardSummaryMutation } from "@/screens/cards/queries";
import { CardShipmentScreen } from "@/screens/issue-card/CardShipmentScreen";
import { VipStepper } from "@/screens/issue-card/CardOrderStepper";
import { useVipParams } from "./params";

const type = ADTRACE_CARD_TYPE.premium;

/** The last step: the address, the price, and the order itself. */
export function VipShipment() {
  const { templateCode, panMode, dynamicPasswordActivated, addressId: newAddressId } = useVipParams();
  // Holds the address that was continued with, whereas newAddressId from the route is just the
  // initial choice offered to the shipment screen.
  const [addressId, setAddressId] = useState("");
  const sheet = useRef<CommonBottomSheetRef>(null);
  const summary = useVipCardSummaryMutation();
  const { onePress, nextStep } = usePress();
  const isInFront = useIsInFront();
  const { sendOnce, isSending } = useSendOnce(initiateVipCardOrder, {
    done: (answer) => {
      void traceIt(ADTRACE_EVENTS.tk_card_order_initialized, { design_id: templateCode, type });
      sheet.current?.dismiss();
      // A paymentId means the order still has to be paid for; without one there is nothing to pay
      // and the order is complete.
      return answer?.paymentId ? openPayment(answer.paymentId) : replaceAll("/issue-card/vip/success");
    },
    failed: (error) => void traceFail(ADTRACE_EVENTS.tk_card_order_initialized_error, error, { type }),
    doneText: "سفارش کارت شما ثبت شد. اگر هزینه دارد، هنوز پرداخت نشده است؛ برای پرداخت، کارت را دوباره سفارش دهید.",
    movesNoMoney: true,
    // One that costs nothing has replaced the card already, and the next press would do so again.
    forget: () => {
      sheet.current?.dismiss();
      // The sheet closes in any case, but the move to the card happens only if this screen is
      // still the one in front.
      if (isInFront()) void leaveToCard();
    },
    advice: "ممکن است سفارش کارت شما ثبت شده باشد. پیش از سفارش دوباره، وضعیت کارت خود را ببینید.",
  });
  // Stands below the hooks because React needs the same hooks to run on each render, redirect or
  // not.
  if (!templateCode) return <Redirect href={{ pathname: "/issue-card/vip/select-card", params: { panMode } }} />;

  const showSummary = async (id: string) => {
    // Set before the summary is awaited, so that the order built on a later render holds this
    // address by the time the sheet can be confirmed.
    setAddressId(id);
    const { data } = await summary.mutateAsync({ templateCode });
    // The sheet has nothing to show without a summary, so it stays closed then. A rejected request
    // ends the function one line earlier.
    if (data.data) nextStep(() => sheet.current?.present());
  };
  const order = { cardTemplateCode: templateCode, addressId, panMode, dynamicPasswordActivated };

  // Carries the order's choices to the new address page, which hands them back on return. Route
  // params are text, so a false answer travels as "false".
  const params = { templateCode, panMode, dynamicPasswordActivated: String(dynamicPasswordActivated) };
  return (
    <>
      <Stack.Screen options={{ headerTitle: t("issueCard:shipment.title") }} />
      <CardShipmentScreen
        stepper={<VipStepper active={3} />}
        newAddressHref={{ pathname: "/issue-card/vip/new-address", params }}
        continueLabel="تایید و ادامه"
        initialAddressId={newAddressId}
        isContinueLoading={summary.isPending || isSending}
        onContinue={(id) => void onePress(() => showSummary(id))}
      />
      <SummaryBottomSheet
        ref={sheet}
        title="تایید پرداخت"
        summary={summary.data?.data.data}
        confirmText="تایید و پرداخت"
        isConfirming={isSending}
        onConfirm={() => void sendOnce({ payload: order })}
      />
    </>
  );
}
