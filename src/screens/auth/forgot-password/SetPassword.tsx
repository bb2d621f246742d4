import { Redirect, router, Stack } from "expo-router";
import { ADTRACE_EVENTS, traceIt } from "@/core/analytics";
import { forgetPasswordAuthConfig, useForgetPasswordStore } from "@/core/iam/forget-password-store";
import { useForgetPasswordSetPasswordMutation } from "@/core/iam/queries";
import { useNextStep } from "@/core/navigation";
import { useOnePress } from "@/core/one-press";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { Body2 } from "@/design/text";
import { PasswordForm, type PasswordFormValues } from "@/screens/open-account/password/PasswordForm";
import { FORGOT_PASSWORD_START, useForgetPasswordGuard } from "./guard";

/** Takes the new password. */
export function SetPassword() {
  const { userId, token, trackingId } = useForgetPasswordStore();
  const start = useForgetPasswordGuard(["token", "trackingId"]);
  const onePress = useOnePress();
  const nextStep = useNextStep();
  const { mutateAsync, isPending } = useForgetPasswordSetPasswordMutation();
  if (start || !trackingId) return <Redirect href={FORGOT_PASSWORD_START} />;

  const submit = ({ password }: PasswordFormValues) =>
    onePress(async () => {
      await mutateAsync({ payload: { password, trackingId }, ...forgetPasswordAuthConfig(token) });
      void traceIt(ADTRACE_EVENTS.tk_forgot_password_changed, { user_id: String(userId ?? "") });
      nextStep(() => {
        router.dismissTo(FORGOT_PASSWORD_START);
        router.replace("/auth/forgot-password/success");
      });
    });

  return (
    <>
      <Stack.Screen options={{ headerTitle: "به‌روزرسانی حساب کاربری" }} />
      <PasswordForm
        isBusy={isPending}
        onSubmit={submit}
        header={<Body2>برای حساب کاربری خود یک رمز عبور جدید انتخاب کنید.</Body2>}
      >
        {(send) => (
          <ScreenFooter>
            <PrimaryButton isLoading={isPending} onPress={send}>
              ثبت
            </PrimaryButton>
          </ScreenFooter>
        )}
      </PasswordForm>
    </>
  );
}
