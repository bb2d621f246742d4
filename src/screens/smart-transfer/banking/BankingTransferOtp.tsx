import { useGetTransferCodeMutation, useTransferVerifyMutation } from "../queries";
import { TransferOtp } from "../TransferOtp";

export function BankingTransferOtp() {
  const { isPending, mutateAsync } = useGetTransferCodeMutation();
  return (
    <TransferOtp
      verification={useTransferVerifyMutation()}
      resend={{ isPending, send: (trackingId) => mutateAsync({ payload: { trackingId } }) }}
    />
  );
}
