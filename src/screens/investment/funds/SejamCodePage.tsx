/*
 * Takes a one-time code, has it verified and then goes on to the funds page. The form hands the
 * code to verify, and a new code is asked for through a separate mutation.
 */
import { router, Stack } from "expo-router";
import { usePress } from "@/core/press";
import { VerifyCodeForm } from "@/design/controls/one-time-code/VerifyCodeForm";
import { vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { useResendCodeMutation, useVerifyOtpMutation } from "@/screens/investment/queries";

/** Takes the code by which the registry of securities lets the bank read the customer's record. */
export function SejamCodePage() {
  const verification = useVerifyOtpMutation();
  const resend = useResendCodeMutation();
  const { nextStep } = usePress();

  // A refused code makes mutateAsync reject, so the navigation is never reached. The page is
  // replaced, which keeps the back button from returning to a used code.
  const verify = async ({ code }: { code: string }) => {
    await verification.mutateAsync({ payload: { otp: code } });
    nextStep(() => router.replace("/investment/funds"));
  };
  // Success counts as busy too, so the form stays disabled between the accepted code and the
  // change of page.
  const isBusy = verification.isPending || verification.isSuccess;
  return (
    <>
      <Stack.Screen options={{ headerTitle: "کد تایید" }} />
      <VerifyCodeForm
        minCodeLength={4}
        maxCodeLength={16}
        disabled={isBusy}
        onSubmit={verify}
        toldByToast
        onPressSendAgain={() => resend.mutateAsync()}
        sendAgainIsLoading={resend.isPending}
      >
        <Body2 style={{ paddingVertical: vs(16) }}>
          رمز ارسال شده از طرف سجام به شماره خود را در کادر زیر وارد کنید.
        </Body2>
      </VerifyCodeForm>
    </>
  );
}
