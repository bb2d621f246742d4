import { Redirect, Stack } from "expo-router";
import { useState } from "react";
import { openReceipt, useParams } from "@/core/navigation";
import { useSendOnce } from "@/core/send-once";
import { VerifyCodeForm } from "@/design/controls/one-time-code/VerifyCodeForm";
import { Body2 } from "@/design/text";
import type { transferVerify } from "./api";
import { getHandedCode, handOverCode } from "./handed-code";

interface TransferOtpProps {
  verify: typeof transferVerify;
  resend: { isPending: boolean; send: (trackingId: string) => Promise<unknown> };
}

/** Takes the one-time code and moves the money with it. */
export function TransferOtp({ verify, resend }: TransferOtpProps) {
  const { sendOnce, isSending } = useSendOnce(verify, { done: openReceipt, isDone: "again" });
  const { trackingId = "" } = useParams();
  const [handedCode] = useState(() => getHandedCode(trackingId));
  if (!trackingId) return <Redirect href="/smart-transfer" />;

  const submit = async ({ code }: { code: string }) => {
    // A failed code must not go out by itself when the customer comes back to this screen.
    handOverCode(trackingId, undefined);
    const refusal = await sendOnce({ payload: { trackingId, otp: code } });
    if (refusal) throw refusal;
  };
  return (
    <>
      <Stack.Screen options={{ headerTitle: "رمز پویا" }} />
      <VerifyCodeForm
        defaultValue={handedCode}
        disabled={isSending}
        onSubmit={submit}
        onPressSendAgain={() => resend.send(trackingId)}
        sendAgainIsLoading={resend.isPending}
      >
        <Body2>رمز پویا ارسال شده را وارد کنید.</Body2>
      </VerifyCodeForm>
    </>
  );
}
