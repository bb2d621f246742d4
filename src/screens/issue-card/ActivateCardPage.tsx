import { Stack } from "expo-router";
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { ADTRACE_CARD_TYPE, ADTRACE_EVENTS, traceFail, traceIt } from "@/core/analytics";
import { replaceAll } from "@/core/navigation";
import { useSendOnce } from "@/core/send-once";
import { t } from "@/core/translations";
import { PrimaryButton } from "@/design/controls/Button";
import { Body2, Heading2 } from "@/design/text";
import { activateCard } from "@/screens/cards/api";
import { CARD_PAGE } from "@/screens/cards/leave-to-card";
import { LaterButton } from "./LaterButton";
import { halves, PicturePage } from "@/design/frames/PicturePage";
import { Stepper } from "./CardOrderStepper";

const type = ADTRACE_CARD_TYPE.simple;

/** Switches on the dynamic password, with which the card pays in the web. */
export function ActivateCardPage() {
  const { sendOnce, isSending } = useSendOnce(activateCard, {
    done: () => {
      void traceIt(ADTRACE_EVENTS.tk_card_activation, { activated: "true", type });
      return replaceAll("/issue-card/shipment");
    },
    failed: (error) => void traceFail(ADTRACE_EVENTS.tk_card_activation_error, error, { type }),
    doneText: "رمز پویای کارت شما فعال شد.",
    movesNoMoney: true,
    // What is active already stays so.
    isDone: "again",
    shownAt: CARD_PAGE,
  });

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
          <PrimaryButton isLoading={isSending} onPress={() => void sendOnce(undefined)} style={halves.goOn}>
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
        <Heading2 isHeading style={styles.heading}>
          فعال‌سازی رمز پویا
        </Heading2>
        <Body2>{`با زدن بر روی دکمه "فعال‌سازی" رمز پویا برای کارت شما فعال می‌شود.`}</Body2>
      </PicturePage>
    </>
  );
}

const styles = StyleSheet.create({ heading: { textAlign: "center" } });
