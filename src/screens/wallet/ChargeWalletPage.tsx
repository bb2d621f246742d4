/*
 * Offers the ways of filling a wallet that the remote configuration lists, and sends the customer
 * along the chosen one. A card of any bank leads to the payment gateway, the account is charged by
 * a deposit sent from here, and a gift card has a page of its own. The chosen method decides which
 * hint is shown, whether there is an amount field and what the submit button does. The first two
 * methods share one validated form, and wait until the configuration and the wallet are known.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import { router } from "expo-router";
import { type ComponentType, useState } from "react";
import { View } from "react-native";
import * as yup from "yup";
import { useKnownFirst } from "@/core/known-first";
import { openReceipt, useParams } from "@/core/navigation";
import { usePress } from "@/core/press";
import { useGetConfigsQuery, type WalletTopUpMethod } from "@/core/remote-config";
import { useSendOnce } from "@/core/send-once";
import { t } from "@/core/translations";
import { ChargeMethodRow } from "@/design/controls/ChargeMethodRow";
import { CurrencyInputController } from "@/design/controls/CurrencyInput";
import { useAppForm } from "@/design/controls/form";
import { HintAlert } from "@/design/frames/Alert";
import { FormPage } from "@/design/frames/FormPage";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Body1 } from "@/design/text";
import { Bank } from "@/icons/Bank";
import { Gift } from "@/icons/Gift";
import type { IconProps } from "@/icons/icon";
import { PaymentGateway } from "@/icons/PaymentGateway";
import { useGetAccountBalanceQuery } from "@/screens/account/queries";
import { useGateway } from "@/screens/payment/useGateway";
import { depositWalletFromAccount } from "./api";
import { chargeAmount } from "./charge-amount";
import { ChargedWallet } from "./ChargedWallet";
import { useGetWalletByIdQuery } from "./queries";

type MethodType = WalletTopUpMethod["type"];

/**
 * The order counts: `MethodsSkeleton` draws its rows in it and takes GIFT for the last one. The
 * type demands an icon for every method there is.
 */
const icons: Record<MethodType, ComponentType<IconProps>> = { GATEWAY: PaymentGateway, ACCOUNT: Bank, GIFT: Gift };
const schema = yup.object({ amount: chargeAmount });

/** Fills a wallet from a card of any bank, from the account, or with a gift card. */
export function ChargeWalletPage() {
  const { id = "" } = useParams();
  const wallet = useGetWalletByIdQuery(id);
  const configs = useGetConfigsQuery();
  // Both are undefined until the configuration has come, so until then there are no methods and no
  // hint.
  const { walletTopUp, hints } = configs.data ?? {};
  const methods = walletTopUp?.methods ?? [];
  // The balance is asked for whichever method is chosen, but goes with the ACCOUNT row alone.
  const account = useGetAccountBalanceQuery({ params: { availablePrice: true } });

  const form = useAppForm({ defaultValues: { amount: "" }, resolver: yupResolver(schema) });
  const [wanted, setWanted] = useState<MethodType>("GATEWAY");
  // A wish counts only while the bank offers it. With ACCOUNT and GIFT on offer, the initial
  // GATEWAY gives way to ACCOUNT, the first of them; with an empty list GATEWAY stays, though no
  // row shows it.
  const method = methods.some(({ type }) => type === wanted) ? wanted : (methods[0]?.type ?? "GATEWAY");

  const { payAtGateway, isAskingGateway } = useGateway();
  const { sendOnce, isSending } = useSendOnce(depositWalletFromAccount, {
    done: openReceipt,
    // Puts the amount back to its default, an empty text.
    forget: () => form.reset(),
  });
  const { onePress } = usePress();
  // Until the bank has said which methods it offers, none is chosen.
  const { isAsking, onceKnown } = useKnownFirst(configs, wallet);

  // The gateway gets the amount as the text of the form, the deposit as a number: "250000" becomes
  // 250000. GIFT never comes here, since `submit` turns it away first.
  const charge = ({ amount }: { amount: string }) =>
    method === "GATEWAY"
      ? payAtGateway({ walletId: id, amount })
      : sendOnce({ id, payload: { amount: Number(amount) } });
  // A gift card needs no amount, so its page opens without validating the form. Otherwise
  // `handleSubmit` runs inside `onceKnown`, and `charge` gets an amount only if it has passed the
  // schema.
  const submit = () => {
    if (method === "GIFT") router.navigate({ pathname: "/wallet/charge/[id]/gift-card", params: { id } });
    else void onePress(() => onceKnown(form.handleSubmit(charge)));
  };
  // Going between GATEWAY and ACCOUNT keeps what was typed, since both use the same field.
  const choose = (type: MethodType) => {
    setWanted(type);
    // A hidden amount must not come back with the field.
    if (type === "GIFT") form.resetField("amount");
  };

  // The object is built and read at once, by `method`; a gift card has no hint.
  const hint = { GATEWAY: hints?.chargeWalletByGateway, ACCOUNT: hints?.chargeWalletByAccount, GIFT: undefined }[
    method
  ];
  return (
    <FormPage
      form={form}
      title="شارژ کیف"
      isSending={isAskingGateway || isSending}
      isAsking={isAsking}
      submitText={t("common:buttons.continue")}
      onSubmit={submit}
      notice={<HintAlert hint={hint} />}
    >
      <ChargedWallet query={wallet} />
      <Body1>انتخاب روش پرداخت</Body1>
      <OnceLoaded query={configs} compact loader={<MethodsSkeleton />}>
        {() => (
          <View role="radiogroup" aria-label="روش پرداخت">
            {methods.map(({ type, title, description }, at) => (
              <ChargeMethodRow
                key={type}
                icon={icons[type]}
                title={title}
                description={description}
                checked={type === method}
                onPress={() => choose(type)}
                isLast={at === methods.length - 1}
                showBalance={type === "ACCOUNT"}
                balance={account.data?.balance}
                isBalanceLoading={type === "ACCOUNT" && account.isLoading}
              />
            ))}
          </View>
        )}
      </OnceLoaded>
      {method === "GIFT" ? null : (
        <CurrencyInputController
          name="amount"
          label="مبلغ"
          placeholder="مبلغ مورد نظر خود را وارد کنید"
          sentAsNumber
          onSubmitEditing={submit}
        />
      )}
    </FormPage>
  );
}

/** As tall as the methods, so that the amount below them stays where it is typed. */
const MethodsSkeleton = () => (
  <View>
    {Object.entries(icons).map(([type, icon]) => (
      <ChargeMethodRow
        key={type}
        isLoading
        icon={icon}
        title=""
        checked={false}
        onPress={() => {}}
        showBalance={type === "ACCOUNT"}
        isLast={type === "GIFT"}
      />
    ))}
  </View>
);
