import { Stack } from "expo-router";
import { useRef } from "react";
import { FormProvider, useWatch } from "react-hook-form";
import { Pressable, StyleSheet } from "react-native";
import { useKnownFirst } from "@/core/known-first";
import { openPayment, useNextStep } from "@/core/navigation";
import { useOnePress } from "@/core/one-press";
import { useGetConfigsQuery } from "@/core/remote-config";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body3, Body4 } from "@/design/text";
import type { Metal } from "@/screens/investment/api";
import type { useGetGoldPriceQuery, useInitiateGoldPurchaseMutation } from "@/screens/investment/queries";
import { BuyByCredit } from "./BuyByCredit";
import { RulesSheet } from "./RulesSheet";
import { SellConfirmSheet } from "./SellConfirmSheet";
import { TradeFormContent, type TradeFormContentProps } from "./TradeFormContent";
import { type SellMutations, useSellFlow } from "./useSellFlow";
import { useTradeForm } from "./useTradeForm";

interface MetalTradePageProps
  extends SellMutations, Pick<TradeFormContentProps, "portfolioQuery" | "priceTitle" | "calculatorTitle"> {
  metal: Metal;
  /** The metal in Persian. */
  asset: string;
  priceQuery: ReturnType<typeof useGetGoldPriceQuery>;
  initiatePurchase: ReturnType<typeof useInitiateGoldPurchaseMutation>;
}

/** Buys and sells gold or silver: a purchase is paid at the checkout, a sale is confirmed at its quoted price. */
export function MetalTradePage({
  metal,
  asset,
  priceQuery,
  portfolioQuery,
  initiatePurchase,
  initiateRedemption,
  redemptions,
  ...titles
}: MetalTradePageProps) {
  const configs = useGetConfigsQuery();
  const { minimumGramAmount } = configs.data?.data.data?.[metal] ?? {};
  const price = priceQuery.data?.data.data?.price;
  const form = useTradeForm({ gramPrice: price, minimumGramAmount });
  const tab = useWatch({ control: form.control, name: "tab" });
  const sell = useSellFlow({
    initiateRedemption,
    redemptions,
    // Both belong together: the whole holding is sold by its worth.
    refresh: () => {
      void priceQuery.refetch();
      void portfolioQuery.refetch();
    },
    empty: () => {
      form.resetField("amount");
      form.resetField("metric");
    },
  });
  const rules = useRef<CommonBottomSheetRef>(null);
  const onePress = useOnePress();
  // The least amount is what the least weight costs.
  const { isAsking, onceKnown } = useKnownFirst(configs, priceQuery);
  const nextStep = useNextStep();

  const isBusy = initiatePurchase.isPending || initiateRedemption.isPending || redemptions.isPending;
  const action = tab === "BUY" ? "خرید" : "فروش";

  const buy = async (amount: number) => {
    const { data } = await initiatePurchase.mutateAsync({ payload: { amount } });
    nextStep(() => openPayment(data.data.paymentId, data));
  };
  const submit = () =>
    void onePress(() =>
      onceKnown(
        form.handleSubmit(({ tab: side, amount }) => (side === "BUY" ? buy : sell.handleInitiateSell)(Number(amount))),
      ),
    );

  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: "خرید و فروش" }} />
      <ScrollableYStack>
        <LockedWhile busy={isBusy} style={styles.page}>
          <TradeFormContent
            {...titles}
            priceQuery={priceQuery}
            portfolioQuery={portfolioQuery}
            amountLabelAsset={asset}
            buySection={<BuyByCredit commodityType={metal} />}
            onSubmit={submit}
          />
        </LockedWhile>
      </ScrollableYStack>
      <ScreenFooter style={styles.footer}>
        <Pressable role="button" onPress={() => rules.current?.present()}>
          <Body4 style={styles.notice}>
            با زدن دکمه {action}، قوانین و مقررات <Body3 color="$primary">خرید و فروش {asset}</Body3> را پذیرفته‌اید.
          </Body4>
        </Pressable>
        <PrimaryButton isLoading={isBusy || isAsking} onPress={submit}>
          {action}
        </PrimaryButton>
      </ScreenFooter>

      <RulesSheet ref={rules} configKey={metal} title={`قوانین و مقررات خرید و فروش ${asset}`} />
      <SellConfirmSheet
        sellSheetRef={sell.sellSheetRef}
        redemptionsSummary={sell.redemptionsSummary}
        isConfirmPending={redemptions.isPending}
        onConfirm={() => void onePress(sell.handleConfirmSell)}
        onClose={sell.leaveQuote}
      />
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  page: { gap: vs(16), paddingHorizontal: PAGE_PX, paddingTop: vs(8) },
  footer: { gap: vs(16) },
  notice: { textAlign: "center" },
});
