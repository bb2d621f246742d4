import { useGetTransferCodeMutation, useTransferVerifyMutation } from "@/screens/smart-transfer/queries";
import { TransferOtp } from "@/screens/smart-transfer/TransferOtp";

export function BankingTransferOtp() {
  const { isPending, mutateAsync } = useGetTransferCodeMutation();
  return (
    <TransferOtp
      verification={useTransferVerifyMutation()}
      resend={{ isPending, send: (trackingId) => mutateAsync({ payload: { trackingId } }) }}
    />
  );
}
