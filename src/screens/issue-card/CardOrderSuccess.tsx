import { router, type Href, Stack } from "expo-router";
import { type ReactNode, useEffect } from "react";
import { StyleSheet } from "react-native";
import { ADTRACE_CARD_TYPE, ADTRACE_EVENTS, traceIt } from "@/core/analytics";
import { t } from "@/core/translations";
import { PrimaryButton } from "@/design/controls/Button";
import { Body2, Heading2 } from "@/design/text";
import { halves, PicturePage } from "@/design/frames/PicturePage";
import { Stepper, VipStepper } from "./CardOrderStepper";

/** The card is ordered, and nothing had to be paid. */
export function Success() {
  return (
    <SuccessPage
      type={ADTRACE_CARD_TYPE.simple}
      stepper={<Stepper active={5} />}
      heading={t("issueCard:success.description")}
      buttonText="ورود به تیکسابانک"
      next="/home"
    />
  );
}

export function VipSuccess() {
  return (
    <SuccessPage
      type={ADTRACE_CARD_TYPE.premium}
      stepper={<VipStepper active={4} />}
      heading="سفارش کارت ویژه هواداری شما با موفقیت ثبت شد."
      buttonText="پیگیری صدور کارت"
      next="/cards/tracking"
    />
  );
}

interface SuccessPageProps {
  type: string;
  stepper: ReactNode;
  heading: string;
  buttonText: string;
  next: Href;
}

function SuccessPage({ type, stepper, heading, buttonText, next }: SuccessPageProps) {
  useEffect(() => void traceIt(ADTRACE_EVENTS.tk_card_order_success, { type }), [type]);
  return (
    <>
      <Stack.Screen options={{ headerTitle: t("issueCard:success.title"), headerBackVisible: false }} />
      <PicturePage
        stepper={stepper}
        picture="success-issue-card"
        buttons={
          <PrimaryButton onPress={() => router.replace(next)} style={halves.goOn}>
            {buttonText}
          </PrimaryButton>
        }
      >
        <Heading2 style={styles.heading}>{heading}</Heading2>
        <Body2>{t("issueCard:success.secondaryDescription")}</Body2>
      </PicturePage>
    </>
  );
}

const styles = StyleSheet.create({ heading: { textAlign: "center" } });
