/*
 * Runs the trade form for one metal, from loading its price to paying or confirming. The page
 * creates the form, and the fields inside read it from context. Submitting waits until the
 * configuration and price are known, validates, then branches on the chosen side: a purchase is
 * initiated and leads to the payment, a sale goes to the sell flow, whose quote is shown in a
 * confirm sheet. Failed purchases refetch the price.
 */
import { useRef } from "react";
import { useWatch } from "react-hook-form";
import { Pressable } from "react-native";
import { useKnownFirst } from "@/core/known-first";
import { openPayment } from "@/core/navigation";
import { usePress } from "@/core/press";
import { useGetConfigsQuery } from "@/core/remote-config";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { FormPage } from "@/design/frames/FormPage";
import { Body3, Body4 } from "@/design/text";
import type { Metal } from "@/screens/investment/portfolios";
import {
  useGetMetalPortfolioQuery,
  useGetMetalPriceQuery,
  useInitiateMetalPurchaseMutation,
} from "@/screens/investment/queries";
import { BuyByCredit } from "./BuyByCredit";
import { RulesSheet } from "./RulesSheet";
import { SellConfirmSheet } from "./SellConfirmSheet";
import { TradeFormContent } from "./TradeFormContent";
import { useSellFlow } from "./useSellFlow";
import { useTradeForm } from "./useTradeForm";

/**
 * `priceTitle` and `calculatorTitle` are spread as props into `TradeFormContent`, so these keys
 * have to keep the names of its props.
 */
const texts = {
  gold: { asset: "طلا", priceTitle: "قیمت هر گرم طلای 18 عیار:", calculatorTitle: "میزان طلا" },
  silver: { asset: "نقره", priceTitle: "قیمت هر گرم نقره:", calculatorTitle: "میزان نقره" },
};

export const GoldTradePage = () => <MetalTradePage metal="gold" />;
export const SilverTradePage = () => <MetalTradePage metal="silver" />;

/** Buys and sells gold or silver: a purchase is paid at the checkout, a sale is confirmed at its quoted price. */
function MetalTradePage({ metal }: { metal: Metal }) {
  const { asset, ...titles } = texts[metal];
  const priceQuery = useGetMetalPriceQuery(metal);
  const portfolioQuery = useGetMetalPortfolioQuery(metal);
  const initiatePurchase = useInitiateMetalPurchaseMutation();
  const configs = useGetConfigsQuery();
  // Until the configuration arrives, or if it has no entry for the metal, the minimum is
  // undefined.
  const { minimumGramAmount } = configs.data?.[metal] ?? {};
  const price = priceQuery.data?.price;
  // Gets the live price and minimum on each render; both may still be undefined here, which is why
  // `submit` goes through `onceKnown`.
  const form = useTradeForm({ gramPrice: price, minimumGramAmount });
  const tab = useWatch({ control: form.control, name: "tab" });
  const sell = useSellFlow({
    metal,
    // Both belong together: the whole holding is sold by its worth.
    refresh: () => {
      void priceQuery.refetch();
      void portfolioQuery.refetch();
    },
    // Puts only the two figures back to their defaults; the chosen side and the unit stay.
    empty: () => {
      form.resetField("amount");
      form.resetField("metric");
    },
  });
  const rules = useRef<CommonBottomSheetRef>(null);
  const { onePress, nextStep } = usePress();
  // The least amount is what the least weight costs.
  const { isAsking, onceKnown } = useKnownFirst(configs, priceQuery);

  // Covers the purchase and both steps of a sale, so the form shows as sending during any of the
  // three.
  const isBusy = initiatePurchase.isPending || sell.isAskingQuote || sell.isConfirming;
  const action = tab === "BUY" ? "خرید" : "فروش";

  // Only the amount in rials is sent, not the weight: the weight field is another way of entering
  // the same amount.
  const buy = async (amount: number) => {
    const { data } = await initiatePurchase.mutateAsync(
      { metal, payload: { amount } },
      // The price may be another one by now.
      { onError: () => void priceQuery.refetch() },
    );
    // Reached only when the request succeeded, since `mutateAsync` throws on failure and no
    // payment is opened then.
    nextStep(() => openPayment(data.data.paymentId, data));
  };
  // Shared by the page's button and the keyboard's done key on the amount field, so both take the
  // same guarded path. `handleSubmit` calls the inner function only with valid values; the side is
  // read from those, and the amount is turned into a number for either branch.
  const submit = () =>
    void onePress(() =>
      onceKnown(
        form.handleSubmit(({ tab: side, amount }) => (side === "BUY" ? buy : sell.handleInitiateSell)(Number(amount))),
      ),
    );

  return (
    <>
      <FormPage
        form={form}
        title="خرید و فروش"
        isSending={isBusy}
        isAsking={isAsking}
        submitText={action}
        onSubmit={submit}
        notice={
          <Pressable role="button" onPress={() => rules.current?.present()}>
            <Body4 style={{ textAlign: "center" }}>
              با زدن دکمه {action}، قوانین و مقررات <Body3 color="$primary">خرید و فروش {asset}</Body3> را پذیرفته‌اید.
            </Body4>
          </Pressable>
        }
      >
        <TradeFormContent
          {...titles}
          priceQuery={priceQuery}
          portfolioQuery={portfolioQuery}
          amountLabelAsset={asset}
          buySection={<BuyByCredit metal={metal} />}
          onSubmit={submit}
        />
      </FormPage>
      <RulesSheet ref={rules} configKey={metal} title={`قوانین و مقررات خرید و فروش ${asset}`} />
      <SellConfirmSheet
        sellSheetRef={sell.sellSheetRef}
        redemptionsSummary={sell.redemptionsSummary}
        isConfirmPending={sell.isConfirming}
        onConfirm={() => void sell.handleConfirmSell()}
        onClose={sell.leaveQuote}
      />
    </>
  );
}
