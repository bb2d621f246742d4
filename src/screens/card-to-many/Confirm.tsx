import { Redirect, Stack, useLocalSearchParams } from "expo-router";
import { replaceAll, useNextStep } from "@/core/navigation";
import { VerifyCodeForm } from "@/design/controls/one-time-code/VerifyCodeForm";
import { Body2 } from "@/design/text";
import { useOtpTiksaTransferMutation, usePerformTiksaTransferMutation } from "./queries";

/** Takes the one-time code and moves the money with it. */
export function Confirm() {
  const { trackingId = "" } = useLocalSearchParams<{ trackingId?: string }>();
  const nextStep = useNextStep();
  const perform = usePerformTiksaTransferMutation();
  const resend = useOtpTiksaTransferMutation();
  if (!trackingId) return <Redirect href="/group-transfer/card/receipts" />;

  const submit = async ({ code }: { code: string }) => {
    await perform.mutateAsync({ payload: { trackingId, otp: code } });
    await nextStep(() => replaceAll("/group-transfer/card/receipts"));
  };
  // Busy from the press until the receipts have taken this screen's place.
  const isBusy = perform.isPending || perform.isSuccess;
  return (
    <>
      <Stack.Screen options={{ headerTitle: "کد تایید" }} />
      <VerifyCodeForm
        disabled={isBusy}
        onSubmit={submit}
        onPressSendAgain={() => resend.mutateAsync({ payload: { trackingId } })}
        sendAgainIsLoading={resend.isPending}
      >
        <Body2>کد تایید ارسال شده را وارد کنید.</Body2>
      </VerifyCodeForm>
    </>
  );
}
