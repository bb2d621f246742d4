/*
 * Verifies the code sent for a registration and starts the new customer's session. The receiver
 * stored by the identity page supplies the user id for both verifying and sending again; without
 * it the page returns to the start of registration. After a good code the router replaces this
 * page with the step the session came with.
 */
import { Redirect, Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { ADTRACE_EVENTS, traceIt } from "@/core/analytics";
import { useSendCodeMutation, useVerifyCodeMutation } from "@/core/iam/queries";
import { startSession, useSignInAttempt } from "@/core/iam/sign-in";
import { useStepRouter } from "@/core/profile-steps";
import { VerifyCodeForm } from "@/design/controls/one-time-code/VerifyCodeForm";
import { PAGE_PX, vs } from "@/design/scale";
import { Body } from "@/design/text";
import { useCodeReceiver } from "@/screens/auth/code-receiver";
import { Stepper } from "@/screens/open-account/OpenAccountStepper";

/** Exchanges the code for a session, which goes on with the first step of opening the account. */
export function Verify() {
  const [receiver] = useCodeReceiver("signUp");
  const steps = useStepRouter();
  const attempt = useSignInAttempt();
  const verifyCode = useVerifyCodeMutation();
  const sendCode = useSendCodeMutation();

  // A reload forgets for whom the code was.
  if (!receiver) return <Redirect href="/auth/registration" />;
  // Safe to unpack after the redirect above; the hooks stand before it because they must run in
  // each render.
  const { phone, userId } = receiver;

  const signIn = async ({ code }: { code: string }) => {
    // Marks the attempt before the wait begins, so startSession gets the mark of this submit
    // together with its answer.
    const counts = attempt();
    // Nothing is caught here: a refused code rejects signIn, startSession is skipped, and the form
    // that called it gets the error.
    const { data } = await verifyCode.mutateAsync({ payload: { code, userId } });
    const { step } = await startSession(data, counts);
    steps.replace(step);
  };
  const resend = async () => {
    // The flag marks the code as one for signing up; the login screen sends the same request with
    // false.
    await sendCode.mutateAsync({ payload: { userId, isSignUp: true } });
    // Reached after a successful request, so a failed one isn't counted as a sent code.
    void traceIt(ADTRACE_EVENTS.tk_signup_otp_sent, { user_id: String(userId) });
  };

  return (
    <>
      <Stack.Screen options={{ headerTitle: "کد تایید" }} />
      <View style={styles.stepper}>
        <Stepper active={1} />
      </View>
      <VerifyCodeForm
        canGoBack
        disabled={verifyCode.isPending}
        onSubmit={signIn}
        onPressSendAgain={resend}
        sendAgainIsLoading={sendCode.isPending}
      >
        <Body style={styles.text}>کد تایید ارسال شده به شماره {phone} را در کادر زیر وارد کنید.</Body>
      </VerifyCodeForm>
    </>
  );
}

const styles = StyleSheet.create({ stepper: { paddingHorizontal: PAGE_PX }, text: { paddingVertical: vs(16) } });
