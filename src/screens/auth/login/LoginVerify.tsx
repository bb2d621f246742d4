/*
 * Takes the one-time code for the receiver that the phone form stored, and trades it for a
 * session. On success the router replaces this screen with the step startSession returned, so
 * going back doesn't lead to a used code. Without a receiver there is no user id to verify
 * against, and the screen redirects to login.
 */
import { Redirect, Stack } from "expo-router";
import { ADTRACE_EVENTS, ADTRACE_LOGIN_METHOD, traceFail, traceIt } from "@/core/analytics";
import { useSendCodeMutation, useVerifyCodeMutation } from "@/core/iam/queries";
import { startSession, useSignInAttempt } from "@/core/iam/sign-in";
import { useStepRouter } from "@/core/profile-steps";
import { VerifyCodeForm } from "@/design/controls/one-time-code/VerifyCodeForm";
import { vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { useCodeReceiver } from "@/screens/auth/code-receiver";

const method = { login_method: ADTRACE_LOGIN_METHOD.otp };

/** Exchanges the one-time code for a session. */
export function Verify() {
  const [receiver] = useCodeReceiver("signIn");
  const steps = useStepRouter();
  const attempt = useSignInAttempt();
  const verifyCode = useVerifyCodeMutation();
  const sendCode = useSendCodeMutation();

  // A reload forgets for whom the code was.
  if (!receiver) return <Redirect href="/auth/login" />;
  // Read after the redirect, which itself must come after the hooks so that their order is the
  // same in each render.
  const { phone, userId } = receiver;

  const signIn = async ({ code }: { code: string }) => {
    // Taken before the request goes out, so that it belongs to this attempt and not to a later
    // one.
    const counts = attempt();
    try {
      const { data } = await verifyCode.mutateAsync({ payload: { code, userId } });
      const { step, userId: grantedId } = await startSession(data, counts);
      // Falls back to the id the code was sent for when the session brings none.
      const user = { user_id: grantedId ?? userId };
      void traceIt(ADTRACE_EVENTS.tk_login_otp_verified, user);
      void traceIt(ADTRACE_EVENTS.tk_login_success, { ...method, ...user });
      steps.replace(step);
    } catch (error) {
      void traceFail(ADTRACE_EVENTS.tk_login_otp_error, error);
      // Passed on after tracing, so that the code form learns its submit failed.
      throw error;
    }
  };

  const resend = async () => {
    void traceIt(ADTRACE_EVENTS.tk_login_otp_requested);
    try {
      await sendCode.mutateAsync({ payload: { userId, isSignUp: false } });
      void traceIt(ADTRACE_EVENTS.tk_login_otp_sent);
    } catch (error) {
      void traceFail(ADTRACE_EVENTS.tk_login_error, error, method);
      throw error;
    }
  };

  return (
    <>
      <Stack.Screen options={{ headerTitle: "رمز یکبار مصرف" }} />
      <VerifyCodeForm
        canGoBack
        disabled={verifyCode.isPending}
        onSubmit={signIn}
        onPressSendAgain={resend}
        sendAgainIsLoading={sendCode.isPending}
      >
        <Body2 style={{ paddingVertical: vs(16) }}>رمز ارسال شده به شماره {phone} را در کادر زیر وارد کنید.</Body2>
      </VerifyCodeForm>
    </>
  );
}
