import { useLocalSearchParams } from "expo-router";
import {
  useWalletTransferCodeMutation,
  useWalletTransferConfirmQuery,
  useWalletTransferVerifyMutation,
} from "@/screens/wallet/queries";
import { TransferConfirm } from "@/screens/smart-transfer/TransferConfirm";

export function WalletTransferConfirm() {
  const { trackingId = "" } = useLocalSearchParams<{ trackingId?: string }>();
  return (
    <TransferConfirm
      trackingId={trackingId}
      record={useWalletTransferConfirmQuery(trackingId)}
      code={useWalletTransferCodeMutation()}
      verification={useWalletTransferVerifyMutation()}
      otpPath="/smart-transfer/wallet/otp"
    />
  );
}
