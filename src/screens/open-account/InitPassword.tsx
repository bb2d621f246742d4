import { Stack } from "expo-router";
import { StyleSheet } from "react-native";
import { useAppStore } from "@/core/app-store";
import { useInitPasswordMutation } from "@/core/iam/queries";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { BiometricRow } from "./password/BiometricRow";
import { PasswordForm, type PasswordFormValues } from "./password/PasswordForm";
import { inset, Stepper } from "./OpenAccountStepper";
import { useSendStep } from "./useSendStep";

/** The password that the customer signs in with from now on. */
export function InitPassword() {
  const sendStep = useSendStep();
  const { mutateAsync, data: earlier, isPending } = useInitPasswordMutation();

  const submit = ({ password, fingerprint }: PasswordFormValues) =>
    sendStep(async () => {
      const biometrics = {
        bioMetricEnabled: fingerprint,
        ...(fingerprint && { bioMetricType: "FINGER_PRINT" as const }),
      };
      // The bank makes the token once only.
      const answer = earlier?.data.data.bioToken
        ? earlier
        : await mutateAsync({ payload: { password, ...biometrics } });
      const { bioToken } = answer.data.data;
      if (bioToken && fingerprint) await useAppStore.getState().enableBiometric(bioToken);
      return answer;
    });

  return (
    <>
      <Stack.Screen options={{ headerTitle: "ایجاد کلمه عبور" }} />
      <Stepper active={1} slots={inset} />
      <PasswordForm
        isBusy={isPending}
        onSubmit={submit}
        header={<Body2>برای حساب کاربری خود یک رمز عبور انتخاب کنید.</Body2>}
      >
        {(send) => (
          <ScreenFooter style={styles.footer}>
            <BiometricRow />
            <PrimaryButton isLoading={isPending} onPress={send}>
              ثبت
            </PrimaryButton>
          </ScreenFooter>
        )}
      </PasswordForm>
    </>
  );
}

const styles = StyleSheet.create({ footer: { gap: vs(16) } });
