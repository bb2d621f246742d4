import { yupResolver } from "@hookform/resolvers/yup";
import { useLocalSearchParams } from "expo-router";
import * as yup from "yup";
import { doubtIfLost } from "@/core/api/client";
import { toFaNum, wholeRials } from "@/core/format/numbers";
import { firstParam, useShowReceipt } from "@/core/navigation";
import { useOnePress } from "@/core/one-press";
import { useConfig } from "@/core/remote-config";
import { t } from "@/core/translations";
import { SecondaryButton } from "@/design/controls/Button";
import { CurrencyInputController } from "@/design/controls/CurrencyInput";
import { useAppForm } from "@/design/controls/form";
import { HintAlert } from "@/design/frames/Alert";
import { BackgroundRow } from "@/design/frames/CopyableRow";
import { FormPage } from "@/design/frames/FormPage";
import { INVALID_AMOUNT } from "./charge-amount";
import { useGetWalletByIdQuery, useWithdrawWalletMutation } from "./queries";

const schema = yup.object({ amount: yup.string().required(INVALID_AMOUNT) });

/** Takes money out of a wallet. */
export function WalletWithdraw() {
  const id = firstParam(useLocalSearchParams<{ id?: string | string[] }>().id) ?? "";
  const wallet = useGetWalletByIdQuery(id);
  const hint = useConfig()?.hints?.walletWithdrawal;
  const balance = wallet.data?.balance;
  const form = useAppForm({ defaultValues: { amount: "" }, resolver: yupResolver(schema) });
  const { mutateAsync, isPending } = useWithdrawWalletMutation();
  const onePress = useOnePress();
  const showReceipt = useShowReceipt();

  const withdraw = async ({ amount }: { amount: string }) => {
    const { data } = await doubtIfLost(mutateAsync({ id, payload: { amount: Number(amount) } }), form.reset);
    await showReceipt(data.data.receiptId);
  };
  const submit = () => void onePress(form.handleSubmit(withdraw));
  const takeAll = () => {
    // Not known is not nothing.
    if (balance === undefined) return void wallet.refetch();
    form.clearErrors("amount");
    form.setValue("amount", wholeRials(balance));
  };

  return (
    <FormPage
      form={form}
      title="برداشت از کیف"
      isSending={isPending}
      submitText={t("common:buttons.continue")}
      onSubmit={submit}
    >
      <BackgroundRow
        title="موجودی کیف:"
        value={toFaNum(balance)}
        valueSuffix="ریال"
        query={wallet}
        onValuePress={takeAll}
      />
      <CurrencyInputController
        name="amount"
        label="مبلغ"
        placeholder="مبلغ مورد نظر خود را وارد کنید"
        sentAsNumber
        returnKeyType="done"
        onSubmitEditing={submit}
      />
      <SecondaryButton isLoading={wallet.isFetching} onPress={takeAll}>
        انتخاب کل دارایی
      </SecondaryButton>
      <HintAlert hint={hint} />
    </FormPage>
  );
}
