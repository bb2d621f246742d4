import { useParams } from "@/core/navigation";
import { walletTransferVerify } from "@/screens/wallet/api";
import { useWalletTransferCodeMutation, useWalletTransferConfirmQuery } from "@/screens/wallet/queries";
import { TransferConfirm } from "@/screens/smart-transfer/TransferConfirm";

export function WalletTransferConfirm() {
  const { trackingId = "" } = useParams();
  return (
    <TransferConfirm
      trackingId={trackingId}
      record={useWalletTransferConfirmQuery(trackingId)}
      code={useWalletTransferCodeMutation()}
      verify={walletTransferVerify}
      otpPath="/smart-transfer/wallet/otp"
    />
  );
}
