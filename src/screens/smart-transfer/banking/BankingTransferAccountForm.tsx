import { yupResolver } from "@hookform/resolvers/yup";
import * as yup from "yup";
import { TRANSACTION_DEPOSIT_ID_MAX_LENGTH } from "@/core/validation";
import { Autocomplete } from "@/design/controls/Autocomplete";
import { useAppForm } from "@/design/controls/form";
import { InputController } from "@/design/controls/Input";
import type { TransferTypeEnum } from "@/screens/smart-transfer/api";
import { useTransferReasonOptions } from "@/screens/smart-transfer/queries";
import { TransferForm } from "@/screens/smart-transfer/TransferForm";

const schemaFor = (needsReason: boolean) =>
  yup
    .object({
      /** Absent until a reason is chosen. */
      reasonCode: yup.string().test("chosen", (code) => !needsReason || Boolean(code)),
      depositId: yup.string().defined(),
      description: yup.string().defined(),
      saveAsFavorite: yup.boolean().required(),
    })
    .noUnknown();

type AccountValues = yup.InferType<ReturnType<typeof schemaFor>>;

interface BankingTransferAccountFormProps {
  type: TransferTypeEnum;
  onSubmit: (values: AccountValues) => Promise<unknown>;
  saveAsFavorite?: boolean;
  isLoading?: boolean;
}

/** The details of a transfer to an account or an IBAN. */
export function BankingTransferAccountForm({
  type,
  saveAsFavorite = false,
  ...props
}: BankingTransferAccountFormProps) {
  const needsReason = type !== "ACCOUNT_TO_ACCOUNT";
  const reasons = useTransferReasonOptions();
  const form = useAppForm({
    mode: "onChange",
    defaultValues: { depositId: "", description: "", saveAsFavorite },
    resolver: yupResolver(schemaFor(needsReason)),
  });
  return (
    <TransferForm form={form} {...props}>
      <Autocomplete
        name="reasonCode"
        label={needsReason ? "بابت*" : "بابت"}
        placeholder={needsReason ? undefined : "اختیاری"}
        {...reasons}
      />
      <InputController
        name="depositId"
        label="شناسه واریز"
        placeholder="اختیاری"
        maxLength={TRANSACTION_DEPOSIT_ID_MAX_LENGTH}
      />
    </TransferForm>
  );
}
