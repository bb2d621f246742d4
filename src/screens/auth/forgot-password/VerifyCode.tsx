/*
 * Takes the code sent to the customer's phone and trades it for the session data that the selfie
 * page asks for. Phone and user id come from the session that the start page filled. Checking and
 * resending are separate requests, each with its own pending state in the form.
 */
import { Redirect, router, Stack } from "expo-router";
import { ADTRACE_EVENTS, traceFail, traceIt } from "@/core/analytics";
import { useForgetPasswordStore } from "@/core/iam/forget-password-store";
import { useForgetPasswordVerifyCodeMutation, useSendCodeMutation } from "@/core/iam/queries";
import { usePress } from "@/core/press";
import { VerifyCodeForm } from "@/design/controls/one-time-code/VerifyCodeForm";
import { vs } from "@/design/scale";
import { Body } from "@/design/text";
import { FORGOT_PASSWORD_START, useForgetPasswordGuard } from "./guard";

/** Exchanges the code for the flow's own token. */
export function VerifyCode() {
  const { phone, userId, setSession } = useForgetPasswordStore();
  const start = useForgetPasswordGuard(["phone", "userId"]);
  const { nextStep } = usePress();
  const verifyCode = useForgetPasswordVerifyCodeMutation();
  const sendCode = useSendCodeMutation();
  // The guard covers `userId` already; the second test narrows its type for the two requests
  // below.
  if (start || !userId) return <Redirect href={FORGOT_PASSWORD_START} />;

  const verify = async ({ code }: { code: string }) => {
    try {
      const { data } = await verifyCode.mutateAsync({ payload: { userId, code } });
      void traceIt(ADTRACE_EVENTS.tk_forgot_otp_verified, { user_id: String(userId) });
      nextStep(() => {
        setSession(data.data);
        // Replaces the code page, so that going back from the selfie page leads to the flow's
        // start, which stays mounted and keeps the session alive.
        router.replace("/auth/forgot-password/kyc");
      });
    } catch (error) {
      void traceFail(ADTRACE_EVENTS.tk_forgot_otp_error, error);
      throw error;
    }
  };
  const resend = async () => {
    try {
      await sendCode.mutateAsync({ payload: { userId, isSignUp: false } });
      void traceIt(ADTRACE_EVENTS.tk_forgot_otp_sent);
    } catch (error) {
      void traceFail(ADTRACE_EVENTS.tk_forgot_otp_error, error);
      // Thrown on so that the form, which called `resend`, can tell a failed resend from a code on
      // its way.
      throw error;
    }
  };

  return (
    <>
      <Stack.Screen options={{ headerTitle: "کد تایید" }} />
      <VerifyCodeForm
        canGoBack
        disabled={verifyCode.isPending}
        onSubmit={verify}
        onPressSendAgain={resend}
        sendAgainIsLoading={sendCode.isPending}
      >
        <Body style={{ paddingVertical: vs(16) }}>کد تایید ارسال شده به شماره {phone} را وارد کنید.</Body>
      </VerifyCodeForm>
    </>
  );
}
