/*
 * Asks in the VIP order whether the dynamic password shall be activated. Both buttons lead to
 * shipment and differ only in the answer they carry; nothing is activated here, as VipShipment
 * puts the answer into the order.
 */
import { Redirect, router } from "expo-router";
import { ADTRACE_CARD_TYPE, ADTRACE_EVENTS, traceIt } from "@/core/analytics";
import { t } from "@/core/translations";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { DynamicPasswordPage } from "@/screens/issue-card/ActivateCardPage";
import { halves } from "@/design/frames/PicturePage";
import { VipStepper } from "@/screens/issue-card/CardOrderStepper";
import { useVipParams } from "./params";

/** Asks for the dynamic password; the order takes the answer along. */
export function VipActivateCardPage() {
  const { templateCode, panMode } = useVipParams();
  // A route opened without a design goes back to choosing one, keeping panMode so that the choice
  // of number isn't asked again.
  if (!templateCode) return <Redirect href={{ pathname: "/issue-card/vip/select-card", params: { panMode } }} />;

  // Builds a press handler for each answer. The answer is text because it travels as a route
  // param.
  const goOn = (activated: "true" | "false") => () => {
    void traceIt(ADTRACE_EVENTS.tk_card_activation, { activated, type: ADTRACE_CARD_TYPE.premium });
    const params = { templateCode, panMode, dynamicPasswordActivated: activated };
    router.navigate({ pathname: "/issue-card/vip/shipment", params });
  };
  return (
    <DynamicPasswordPage
      stepper={<VipStepper active={2} />}
      buttons={
        <>
          <SecondaryButton onPress={goOn("false")} style={halves.later}>
            {t("common:buttons.later")}
          </SecondaryButton>
          <PrimaryButton onPress={goOn("true")} style={halves.goOn}>
            فعال‌سازی
          </PrimaryButton>
        </>
      }
    />
  );
}
