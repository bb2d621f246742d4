import { useGetCodeMutation } from "@/core/iam/queries";
import { walletTransferVerify } from "@/screens/wallet/api";
import { TransferOtp } from "@/screens/smart-transfer/TransferOtp";

export function WalletTransferOtp() {
  const { isPending, mutateAsync } = useGetCodeMutation();
  return (
    <TransferOtp
      verify={walletTransferVerify}
      resend={{ isPending, send: (trackingId) => mutateAsync({ params: { trackingId } }) }}
    />
  );
}
