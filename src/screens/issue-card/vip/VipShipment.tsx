import { Redirect, Stack } from "expo-router";
import { useRef, useState } from "react";
import { ADTRACE_CARD_TYPE, ADTRACE_EVENTS, traceFail, traceIt } from "@/core/analytics";
import { openPayment, replaceAll } from "@/core/navigation";
import { usePress } from "@/core/press";
import { t } from "@/core/translations";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { SummaryBottomSheet } from "@/design/frames/SummaryBottomSheet";
import { useVipCardOrderMutation, useVipCardSummaryMutation } from "@/screens/cards/queries";
import { CardShipmentScreen } from "@/screens/issue-card/CardShipmentScreen";
import { VipStepper } from "@/screens/issue-card/CardOrderStepper";
import { useVipParams } from "./params";

const type = ADTRACE_CARD_TYPE.premium;

/** The last step: the address, the price, and the order itself. */
export function VipShipment() {
  const { templateCode, panMode, dynamicPasswordActivated, addressId: newAddressId } = useVipParams();
  const [addressId, setAddressId] = useState("");
  const sheet = useRef<CommonBottomSheetRef>(null);
  const summary = useVipCardSummaryMutation();
  const { mutateAsync, isPending } = useVipCardOrderMutation();
  const { onePress, nextStep } = usePress();
  if (!templateCode) return <Redirect href={{ pathname: "/issue-card/vip/select-card", params: { panMode } }} />;

  const showSummary = async (id: string) => {
    setAddressId(id);
    const { data } = await summary.mutateAsync({ templateCode });
    if (data.data) nextStep(() => sheet.current?.present());
  };
  const order = async () => {
    try {
      const payload = { cardTemplateCode: templateCode, addressId, panMode, dynamicPasswordActivated };
      const { data } = await mutateAsync({ payload });
      void traceIt(ADTRACE_EVENTS.tk_card_order_initialized, { design_id: templateCode, type });
      const paymentId = data.data?.paymentId;
      sheet.current?.dismiss();
      nextStep(() => (paymentId ? openPayment(paymentId) : replaceAll("/issue-card/vip/success")));
    } catch (error) {
      void traceFail(ADTRACE_EVENTS.tk_card_order_initialized_error, error, { type });
      throw error;
    }
  };

  const params = { templateCode, panMode, dynamicPasswordActivated: String(dynamicPasswordActivated) };
  return (
    <>
      <Stack.Screen options={{ headerTitle: t("issueCard:shipment.title") }} />
      <CardShipmentScreen
        stepper={<VipStepper active={3} />}
        newAddressHref={{ pathname: "/issue-card/vip/new-address", params }}
        continueLabel="تایید و ادامه"
        initialAddressId={newAddressId}
        isContinueLoading={summary.isPending || isPending}
        onContinue={(id) => void onePress(() => showSummary(id))}
      />
      <SummaryBottomSheet
        ref={sheet}
        title="تایید پرداخت"
        summary={summary.data?.data.data}
        confirmText="تایید و پرداخت"
        isConfirming={isPending}
        onConfirm={() => void onePress(order)}
      />
    </>
  );
}
