/*
 * Sends an amount from the wallet named in the route to be withdrawn, and opens the receipt when
 * that is done. The amount is typed, or filled in by pressing the balance or the button that takes
 * all; these two go through `take`. The wallet's query supplies the balance for both.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import * as yup from "yup";
import { toFaNum, wholeRials } from "@/core/format/numbers";
import { openReceipt, useParams } from "@/core/navigation";
import { useConfig } from "@/core/remote-config";
import { useSendOnce } from "@/core/send-once";
import { t } from "@/core/translations";
import { CurrencyInputController } from "@/design/controls/CurrencyInput";
import { useAppForm } from "@/design/controls/form";
import { HintAlert } from "@/design/frames/Alert";
import { BackgroundRow } from "@/design/frames/BackgroundRow";
import { FormPage } from "@/design/frames/FormPage";
import { TakeAllButton } from "@/design/frames/TakeAllButton";
import { INVALID_AMOUNT } from "./charge-amount";
import { withdrawWallet } from "./api";
import { useGetWalletByIdQuery } from "./queries";

/**
 * Asks only that there be an amount; no least or greatest one is checked here.
 */
const schema = yup.object({ amount: yup.string().required(INVALID_AMOUNT) });

/** Takes money out of a wallet. */
export function WalletWithdraw() {
  const { id = "" } = useParams();
  const wallet = useGetWalletByIdQuery(id);
  const hint = useConfig()?.hints?.walletWithdrawal;
  // Undefined until the wallet has been read, and the balance row can't be pressed until then.
  const balance = wallet.data?.balance;
  const form = useAppForm({ defaultValues: { amount: "" }, resolver: yupResolver(schema) });
  const { sendOnce, isSending } = useSendOnce(withdrawWallet, { done: openReceipt, forget: () => form.reset() });
  // `handleSubmit` returns a function, which is called right away. The form holds text, so "50000"
  // is sent as 50000.
  const submit = () => void form.handleSubmit(({ amount }) => sendOnce({ id, payload: { amount: Number(amount) } }))();
  // `setValue` doesn't validate unless told to, so an error from an earlier try is cleared by
  // hand, or it would stay beside the new amount.
  const take = (worth: string) => {
    form.clearErrors("amount");
    form.setValue("amount", worth);
  };

  return (
    <FormPage
      form={form}
      title="برداشت از کیف"
      isSending={isSending}
      submitText={t("common:buttons.continue")}
      onSubmit={submit}
    >
      <BackgroundRow
        title="موجودی کیف:"
        value={toFaNum(balance)}
        valueSuffix="ریال"
        query={wallet}
        onValuePress={balance === undefined ? undefined : () => take(wholeRials(balance))}
      />
      <CurrencyInputController
        name="amount"
        label="مبلغ"
        placeholder="مبلغ مورد نظر خود را وارد کنید"
        sentAsNumber
        returnKeyType="done"
        onSubmitEditing={submit}
      />
      <TakeAllButton query={wallet} balance={balance} onTake={take} />
      <HintAlert hint={hint} />
    </FormPage>
  );
}
