import { router, Stack } from "expo-router";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { ADTRACE_EVENTS, traceIt } from "@/core/analytics";
import { useGetFullName, useGetProfileQuery, useIgnoreCardStepMutation } from "@/core/iam/queries";
import { usePress } from "@/core/press";
import { t } from "@/core/translations";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { PageTitle } from "@/design/frames/PageTitle";
import { halves, PicturePage } from "@/design/frames/PicturePage";
import { Skeleton } from "@/design/frames/Skeleton";
import { vs } from "@/design/scale";
import { Body2, Heading2 } from "@/design/text";
import { Stepper } from "@/screens/issue-card/CardOrderStepper";

const cardSteps = { stack: {} };

/** The account is open; the first card may be ordered now or later. */
export function Success() {
  const profile = useGetProfileQuery();
  const name = useGetFullName() || "کاربر";
  const { onePress, nextStep } = usePress();
  const { mutateAsync, isPending } = useIgnoreCardStepMutation();
  useEffect(() => void traceIt(ADTRACE_EVENTS.tk_account_approved), []);

  const postpone = async () => {
    await mutateAsync();
    nextStep(() => router.replace("/home"));
  };

  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <PicturePage
        picture="account-created"
        style={{ paddingTop: vs(64) }}
        buttons={
          <>
            <SecondaryButton isLoading={isPending} onPress={() => void onePress(postpone)} style={halves.later}>
              {t("common:buttons.later")}
            </SecondaryButton>
            <PrimaryButton onPress={() => router.replace("/issue-card")} style={halves.goOn}>
              {t("common:buttons.issueCard")}
            </PrimaryButton>
          </>
        }
      >
        <PageTitle text={Heading2} style={styles.heading}>
          حساب تیکسابانک شما ایجاد شد
        </PageTitle>
        {profile.isPending ? (
          <View style={styles.lines}>
            <Skeleton fullWidth height={24} />
            <Skeleton fullWidth height={24} />
            <Skeleton width={60} height={24} />
          </View>
        ) : (
          <Body2>
            {name} گرامی به تیکسابانک خوش آمدید، شما می‌توانید با زدن دکمه {t("common:buttons.issueCard")} و گذراندن
            مراحل زیر، سفارش تیکسابانک کارت خود را ثبت کنید.
          </Body2>
        )}
        <Stepper direction="vertical" active={1} slots={cardSteps} />
      </PicturePage>
    </>
  );
}

const styles = StyleSheet.create({ heading: { textAlign: "center" }, lines: { gap: vs(4) } });
