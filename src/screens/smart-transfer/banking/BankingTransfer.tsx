import { Redirect } from "expo-router";
import { useParams } from "@/core/navigation";
import { usePress } from "@/core/press";
import { useConfig } from "@/core/remote-config";
import { HintAlert } from "@/design/frames/Alert";
import type { TransferConfirmPayload } from "@/screens/smart-transfer/api";
import { useTransferConfirmMutation } from "@/screens/smart-transfer/queries";
import { TransferDescriptionForm } from "@/screens/smart-transfer/TransferDescriptionForm";
import { BankingTransferAccountForm } from "./BankingTransferAccountForm";
import { BankingTransferCardForm } from "./BankingTransferCardForm";

/** The details that the chosen method still needs. */
export function BankingTransfer() {
  const { trackingId, type, isFav } = useParams();
  const confirm = useTransferConfirmMutation();
  const { nextStep } = usePress();
  const hint = useConfig()?.tiksaTransfer?.hint;
  if (!trackingId) return <Redirect href="/smart-transfer" />;

  const form = {
    saveAsFavorite: isFav === "true",
    isLoading: confirm.isPending,
    onSubmit: async (values: Omit<TransferConfirmPayload, "trackingId">) => {
      await confirm.mutateAsync({ payload: { trackingId, ...values } });
      nextStep({ pathname: "/smart-transfer/banking/confirm", params: { trackingId, type } });
    },
  };
  switch (type) {
    case "PAYA":
    case "SATNA":
    case "POL":
    case "ACCOUNT_TO_ACCOUNT":
      return <BankingTransferAccountForm type={type} {...form} />;
    case "CARD_TO_CARD":
      return <BankingTransferCardForm {...form} />;
    case "TIKSA_CARD_TO_CARD":
      return <TransferDescriptionForm footer={<HintAlert hint={hint} />} {...form} />;
    default:
      return <Redirect href="/home" />;
  }
}
