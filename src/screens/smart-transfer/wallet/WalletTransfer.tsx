import { Redirect } from "expo-router";
import { useParams } from "@/core/navigation";
import { usePress } from "@/core/press";
import { useWalletTransferConfirmMutation } from "@/screens/wallet/queries";
import { TransferDescriptionForm } from "@/screens/smart-transfer/TransferDescriptionForm";

export function WalletTransfer() {
  const { trackingId, isFav } = useParams();
  const { isPending, mutateAsync } = useWalletTransferConfirmMutation();
  const { nextStep } = usePress();
  if (!trackingId) return <Redirect href="/smart-transfer" />;
  return (
    <TransferDescriptionForm
      saveAsFavorite={isFav === "true"}
      isLoading={isPending}
      onSubmit={async (values) => {
        await mutateAsync({ payload: { trackingId, ...values } });
        nextStep({ pathname: "/smart-transfer/wallet/confirm", params: { trackingId } });
      }}
    />
  );
}
