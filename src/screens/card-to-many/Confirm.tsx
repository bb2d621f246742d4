/*
 * Sends the one-time code together with the tracking id from the address, and moves to the
 * receipts when the transfer is done. Asking for another code uses the same mutation as the
 * summary page.
 */
import { Redirect, Stack } from "expo-router";
import { replaceAll, useParams } from "@/core/navigation";
import { useIsInFront } from "@/core/place";
import { useSendOnce } from "@/core/send-once";
import { VerifyCodeForm } from "@/design/controls/one-time-code/VerifyCodeForm";
import { Body2 } from "@/design/text";
import { performTiksaTransfer } from "./api";
import { useOtpTiksaTransferMutation } from "./queries";

/** Takes the one-time code and moves the money with it. */
export function Confirm() {
  const { trackingId = "" } = useParams();
  const isInFront = useIsInFront();
  const openReceipts = () => replaceAll("/group-transfer/card/receipts");
  const { sendOnce, isSending } = useSendOnce(performTiksaTransfer, {
    done: openReceipts,
    // Checks the place first, so a customer who has meanwhile opened another page isn't pulled
    // away to the receipts.
    forget: () => isInFront() && openReceipts(),
  });
  const resend = useOtpTiksaTransferMutation();
  if (!trackingId) return <Redirect href="/group-transfer/card/receipts" />;

  const submit = async ({ code }: { code: string }) => {
    // A refusal arrives as the resolved value. Throwing it makes `onSubmit` reject, which is how
    // the form learns that the code didn't go through.
    const refusal = await sendOnce({ payload: { trackingId, otp: code } });
    if (refusal) throw refusal;
  };
  return (
    <>
      <Stack.Screen options={{ headerTitle: "کد تایید" }} />
      <VerifyCodeForm
        disabled={isSending}
        onSubmit={submit}
        onPressSendAgain={() => resend.mutateAsync({ payload: { trackingId } })}
        sendAgainIsLoading={resend.isPending}
      >
        <Body2>کد تایید ارسال شده را وارد کنید.</Body2>
      </VerifyCodeForm>
    </>
  );
}
