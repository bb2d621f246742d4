import { Stack } from "expo-router";
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { ADTRACE_CARD_TYPE, ADTRACE_EVENTS, traceFail, traceIt } from "@/core/analytics";
import { replaceAll, useNextStep } from "@/core/navigation";
import { useOnePress } from "@/core/one-press";
import { t } from "@/core/translations";
import { PrimaryButton } from "@/design/controls/Button";
import { Body2, Heading2 } from "@/design/text";
import { useActivateCardMutation } from "@/screens/cards/queries";
import { LaterButton } from "./LaterButton";
import { halves, PicturePage } from "@/design/frames/PicturePage";
import { Stepper } from "./CardOrderStepper";

const type = ADTRACE_CARD_TYPE.simple;

/** Switches on the dynamic password, with which the card pays in the web. */
export function ActivateCardPage() {
  const { mutateAsync, isPending } = useActivateCardMutation();
  const onePress = useOnePress();
  const nextStep = useNextStep();

  const activate = async () => {
    try {
      await mutateAsync();
    } catch (error) {
      void traceFail(ADTRACE_EVENTS.tk_card_activation_error, error, { type });
      throw error;
    }
    void traceIt(ADTRACE_EVENTS.tk_card_activation, { activated: "true", type });
    nextStep(() => replaceAll("/issue-card/shipment"));
  };

  return (
    <DynamicPasswordPage
      stepper={<Stepper active={2} />}
      buttons={
        <>
          <LaterButton
            onPostponed={() => void traceIt(ADTRACE_EVENTS.tk_card_activation, { activated: "false", type })}
          >
            {t("common:buttons.later")}
          </LaterButton>
          <PrimaryButton isLoading={isPending} onPress={() => void onePress(activate)} style={halves.goOn}>
            فعال‌سازی
          </PrimaryButton>
        </>
      }
    />
  );
}

/** What both orders say about the dynamic password. */
export function DynamicPasswordPage(props: { stepper: ReactNode; buttons: ReactNode }) {
  return (
    <>
      <Stack.Screen options={{ headerTitle: "رمز پویا" }} />
      <PicturePage {...props} picture="card-activation">
        <Heading2 role="heading" aria-level={2} style={styles.heading}>
          فعال‌سازی رمز پویا
        </Heading2>
        <Body2>{`با زدن بر روی دکمه "فعال‌سازی" رمز پویا برای کارت شما فعال می‌شود.`}</Body2>
      </PicturePage>
    </>
  );
}

const styles = StyleSheet.create({ heading: { textAlign: "center" } });
