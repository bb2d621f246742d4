import { Redirect, Stack, useLocalSearchParams } from "expo-router";
import { useState } from "react";
import { useShowReceipt } from "@/core/navigation";
import { VerifyCodeForm } from "@/design/controls/one-time-code/VerifyCodeForm";
import { Body2 } from "@/design/text";
import { getHandedCode, handOverCode } from "./handed-code";
import type { useTransferVerifyMutation } from "./queries";

interface TransferOtpProps {
  verification: ReturnType<typeof useTransferVerifyMutation>;
  resend: { isPending: boolean; send: (trackingId: string) => Promise<unknown> };
}

/** Takes the one-time code and moves the money with it. */
export function TransferOtp({ verification, resend }: TransferOtpProps) {
  const showReceipt = useShowReceipt();
  const { trackingId = "" } = useLocalSearchParams<{ trackingId?: string }>();
  const [handedCode] = useState(() => getHandedCode(trackingId));
  if (!trackingId) return <Redirect href="/smart-transfer" />;

  const verify = async ({ code }: { code: string }) => {
    // A failed code must not go out by itself when the customer comes back to this screen.
    handOverCode(trackingId, undefined);
    const { data } = await verification.mutateAsync({ payload: { trackingId, otp: code } });
    await showReceipt(data.data.receiptId);
  };
  // Busy from the press until the receipt has taken this screen's place.
  const isBusy = verification.isPending || verification.isSuccess;
  return (
    <>
      <Stack.Screen options={{ headerTitle: "رمز پویا" }} />
      <VerifyCodeForm
        defaultValue={handedCode}
        disabled={isBusy}
        onSubmit={verify}
        onPressSendAgain={() => resend.send(trackingId)}
        sendAgainIsLoading={resend.isPending}
      >
        <Body2>رمز پویا ارسال شده را وارد کنید.</Body2>
      </VerifyCodeForm>
    </>
  );
}
