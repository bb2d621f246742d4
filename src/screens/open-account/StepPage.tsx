import { Stack } from "expo-router";
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { t } from "@/core/translations";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { inset, Stepper } from "./OpenAccountStepper";

interface StepPageProps {
  title: string;
  /** The step that the stepper marks; without it there is no stepper. */
  active?: number;
  isBusy: boolean;
  disabled?: boolean;
  onSubmit: () => unknown;
  /** Stands below the button. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A step of opening the account: what it asks for, and one button that sends it. */
export function StepPage({ title, active, isBusy, disabled, onSubmit, footer, children }: StepPageProps) {
  return (
    <>
      <Stack.Screen options={{ headerTitle: title }} />
      {active ? <Stepper active={active} slots={inset} /> : null}
      <ScrollableYStack nestedScrollEnabled>
        <LockedWhile busy={isBusy} style={styles.page}>
          {children}
        </LockedWhile>
      </ScrollableYStack>
      <ScreenFooter style={styles.footer}>
        <PrimaryButton isLoading={isBusy} disabled={disabled} onPress={() => void onSubmit()}>
          {t("common:buttons.submitAndContinue")}
        </PrimaryButton>
        {footer}
      </ScreenFooter>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: vs(16), paddingTop: vs(16), paddingBottom: vs(16), paddingHorizontal: PAGE_PX },
  footer: { gap: vs(16) },
});
