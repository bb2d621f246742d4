/*
 * Sends the new password with the session's `trackingId` and token, and then clears the flow's
 * pages away. `useSendOnce` runs the request and calls `done` after a success, while a refusal
 * comes back to `submit` as a value. The password form owns the input and hands its `send` to the
 * button.
 */
import { Redirect, router, Stack } from "expo-router";
import { ADTRACE_EVENTS, traceIt } from "@/core/analytics";
import { forgetPasswordAuthConfig, useForgetPasswordStore } from "@/core/iam/forget-password-store";
import { forgetPasswordSetPassword } from "@/core/iam/api";
import { leaveForgetPassword } from "@/core/iam/queries";
import { usePress } from "@/core/press";
import { useSendOnce } from "@/core/send-once";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { Body2 } from "@/design/text";
import { PasswordForm, type PasswordFormValues } from "@/screens/open-account/password/PasswordForm";
import { FORGOT_PASSWORD_START, useForgetPasswordGuard } from "./guard";

/** Takes the new password. */
export function SetPassword() {
  const { userId, token, trackingId } = useForgetPasswordStore();
  const start = useForgetPasswordGuard(["token", "trackingId"]);
  const { nextStep } = usePress();
  const { sendOnce, isSending } = useSendOnce(forgetPasswordSetPassword, {
    done: () => {
      void traceIt(ADTRACE_EVENTS.tk_forgot_password_changed, { user_id: String(userId ?? "") });
      // The order matters: first the pages above the flow's start are dismissed, then the start
      // itself gives way to the success page. With `replace` alone the start would stay beneath,
      // one step back from the success page.
      router.dismissTo(FORGOT_PASSWORD_START);
      router.replace("/auth/forgot-password/success");
    },
    doneText: "رمز عبور شما تغییر کرد.",
    movesNoMoney: true,
    // Here the new password would be refused, as the flow has ended with it.
    forget: () => nextStep(() => router.dismissTo("/auth/login")),
    advice:
      "ممکن است رمز عبور شما تغییر کرده باشد. ابتدا با رمز جدید وارد شوید؛ اگر پذیرفته نشد، بازیابی رمز را از ابتدا انجام دهید.",
  });
  if (start || !trackingId) return <Redirect href={FORGOT_PASSWORD_START} />;

  const submit = async ({ password }: PasswordFormValues) => {
    // Made once per submit, so that the request and the handling of its refusal work with the same
    // token.
    const auth = forgetPasswordAuthConfig(token);
    const refusal = await sendOnce({ payload: { password, trackingId }, ...auth });
    // A refusal isn't thrown, so without this line it would pass unnoticed by the flow.
    if (refusal) leaveForgetPassword(refusal, auth);
  };

  return (
    <>
      <Stack.Screen options={{ headerTitle: "به‌روزرسانی حساب کاربری" }} />
      <PasswordForm
        isBusy={isSending}
        onSubmit={submit}
        header={<Body2>برای حساب کاربری خود یک رمز عبور جدید انتخاب کنید.</Body2>}
      >
        {(send) => (
          <ScreenFooter>
            <PrimaryButton isLoading={isSending} onPress={send}>
              ثبت
            </PrimaryButton>
          </ScreenFooter>
        )}
      </PasswordForm>
    </>
  );
}
