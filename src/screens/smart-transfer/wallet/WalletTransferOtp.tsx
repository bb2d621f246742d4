import { useGetCodeMutation } from "@/core/iam/queries";
import { useWalletTransferVerifyMutation } from "@/screens/wallet/queries";
import { TransferOtp } from "@/screens/smart-transfer/TransferOtp";

export function WalletTransferOtp() {
  const { isPending, mutateAsync } = useGetCodeMutation();
  return (
    <TransferOtp
      verification={useWalletTransferVerifyMutation()}
      resend={{ isPending, send: (trackingId) => mutateAsync({ params: { trackingId } }) }}
    />
  );
}
