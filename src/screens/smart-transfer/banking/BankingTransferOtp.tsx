import { transferVerify } from "@/screens/smart-transfer/api";
import { useGetTransferCodeMutation } from "@/screens/smart-transfer/queries";
import { TransferOtp } from "@/screens/smart-transfer/TransferOtp";

export function BankingTransferOtp() {
  const { isPending, mutateAsync } = useGetTransferCodeMutation();
  return (
    <TransferOtp
      verify={transferVerify}
      resend={{ isPending, send: (trackingId) => mutateAsync({ payload: { trackingId } }) }}
    />
  );
}
