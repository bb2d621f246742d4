/*
 * Shows the VIP designs with their prices as the first step of the order. Confirming one traces it
 * and opens the password question, with the template code and panMode in the route. Unlike
 * SelectCard, nothing is sent to issue a card here; the order goes out at the shipment step.
 */
import { router, Stack } from "expo-router";
import { ADTRACE_CARD_TYPE, ADTRACE_EVENTS, traceIt } from "@/core/analytics";
import { toFaNum } from "@/core/format/numbers";
import { Body1 } from "@/design/text";
import { useGetVipCardTemplatesQuery } from "@/screens/cards/queries";
import { ServiceIntroHeaderButton } from "@/shell/intros/ServiceIntroHeaderButton";
import { DesignPage } from "@/screens/issue-card/DesignPage";
import { VipStepper } from "@/screens/issue-card/CardOrderStepper";
import { useVipParams } from "./params";

const HelpButton = () => <ServiceIntroHeaderButton introKey="ISSUE_VIP_CARD" />;

/**
 * A price line appears for each design that has an amount. Only undefined hides it, so an amount
 * of 0 is still shown as a price.
 */
export function VipSelectCard() {
  const { panMode } = useVipParams();
  const choose = (templateCode: string) => {
    void traceIt(ADTRACE_EVENTS.tk_card_design_selected, {
      design_id: templateCode,
      type: ADTRACE_CARD_TYPE.premium,
    });
    // Both params are needed later: the next two screens redirect back here without templateCode.
    router.navigate({ pathname: "/issue-card/vip/activate", params: { templateCode, panMode } });
  };
  return (
    <>
      <Stack.Screen options={{ headerTitle: "مشاهده طرح کارت", headerLeft: HelpButton }} />
      <DesignPage
        query={useGetVipCardTemplatesQuery()}
        stepper={<VipStepper active={1} />}
        text="طرح کارت ویژه فلزی هواداری تیکسابانک، به صورت فیزیکی در اختیار شما قرار خواهد گرفت."
        describe={({ amount }) =>
          amount === undefined ? null : (
            <Body1 color="$textColorLighter" style={{ textAlign: "center" }}>
              قیمت کارت: {toFaNum(amount)} ریال
            </Body1>
          )
        }
        buttonText="تایید و ادامه"
        onSubmit={choose}
      />
    </>
  );
}
