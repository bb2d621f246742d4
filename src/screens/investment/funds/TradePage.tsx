/*
 * Trades fund units for an amount in rials, with one form for both sides. Typing an amount asks
 * for an estimate of the units, and submitting validates it against the side's minimum. A purchase
 * goes straight on to payment. A sale takes two steps: a quote opens the sell sheet, and the date
 * chosen there is sent with the quote's tracking id. Price and holding are fetched again after a
 * refusal and when the sheet closes.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import { Stack } from "expo-router";
import { useRef, useState } from "react";
import { FormProvider } from "react-hook-form";
import { Pressable, StyleSheet } from "react-native";
import * as yup from "yup";
import { toFaNum } from "@/core/format/numbers";
import { useKnownFirst } from "@/core/known-first";
import { openPayment, openReceipt } from "@/core/navigation";
import { usePress } from "@/core/press";
import { useGetConfigsQuery } from "@/core/remote-config";
import { useSendOnce } from "@/core/send-once";
import { faLocale } from "@/core/validation";
import { PrimaryButton } from "@/design/controls/Button";
import { CurrencyInputController } from "@/design/controls/CurrencyInput";
import { useAppForm } from "@/design/controls/form";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ToggleGroup, ToggleGroupItem } from "@/design/controls/ToggleGroup";
import { BackgroundRow } from "@/design/frames/BackgroundRow";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { Policies } from "@/design/frames/Policies";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { TakeAllButton } from "@/design/frames/TakeAllButton";
import { PAGE_PX, vs } from "@/design/scale";
import { Body3, Body4 } from "@/design/text";
import { fundsRedemptions } from "@/screens/investment/api";
import {
  useFundsIssueMutation,
  useFundsWithdrawalDatePriceMutation,
  useGetFundsInstrument,
  useGetFundsPortfolioQuery,
} from "@/screens/investment/queries";
import { FundsSellSheet } from "./FundsSellSheet";
import { useEstimate } from "./useEstimate";

type Side = "BUY" | "SELL";

/**
 * Keyed by Side, so a new side without its texts doesn't compile.
 */
const TEXTS: Record<Side, { action: string; amount: string }> = {
  BUY: { action: "خرید", amount: "مبلغ سرمایه‌گذاری" },
  SELL: { action: "فروش", amount: "مبلغ برای فروش" },
};

/** Buys and sells units of the fund for an amount of money. */
export function TradePage() {
  const [side, setSide] = useState<Side>("BUY");
  const configs = useGetConfigsQuery();
  const { investment = {} } = configs.data ?? {};
  // The minimums are 0 until the configuration has loaded, which is why submit passes through
  // onceKnown before it validates.
  const { minimumBuyAmount = 0, minimumSellAmount = 0, rules } = investment;
  const minimum = side === "BUY" ? minimumBuyAmount : minimumSellAmount;
  const instrument = useGetFundsInstrument();
  const portfolio = useGetFundsPortfolioQuery();

  // Built on each render so that it follows the side and the configuration. With minimums of
  // 500000 for buying and 100000 for selling, 200000 can be sold but not bought.
  const schema = yup.object({
    amount: yup.string().required(faLocale.mixed.notType).minPrice(minimum).label("مبلغ"),
  });
  const form = useAppForm({ defaultValues: { amount: "" }, resolver: yupResolver(schema) });
  // The same minimum goes to the estimate, so no units are asked for an amount that the form would
  // reject. A change of price or holding makes the hook estimate again.
  const { units, isEstimating, estimate, takeAll, forget } = useEstimate(form, {
    minimum,
    unitPrice: instrument.data?.lastPrice,
    holding: portfolio.data?.marketValue,
  });

  const purchase = useFundsIssueMutation();
  const quote = useFundsWithdrawalDatePriceMutation();
  const { onePress, nextStep } = usePress();
  const { isAsking, onceKnown } = useKnownFirst(configs);
  const sellSheet = useRef<CommonBottomSheetRef>(null);
  const rulesSheet = useRef<CommonBottomSheetRef>(null);

  // Resetting the form clears only the text. Without forget, a waiting timer could still ask about
  // the old amount, and its units would stay on the page.
  const empty = () => {
    form.reset();
    forget();
  };
  const sale = useSendOnce(fundsRedemptions, {
    done: openReceipt,
    // The sheet and the amount go together, so that neither is left over from a sale that is
    // finished with.
    forget: () => {
      sellSheet.current?.dismiss();
      empty();
    },
  });
  // Covers all three requests, since each of them depends on the amount and side that are locked
  // meanwhile.
  const isBusy = purchase.isPending || quote.isPending || sale.isSending;
  // The amount isn't carried over, as the other side has its own minimum and its own meaning for
  // it.
  const chooseSide = (next: Side) => {
    setSide(next);
    empty();
  };
  /** Both belong together: the whole holding is sold by its worth. */
  const refresh = () => {
    void instrument.refetch();
    void portfolio.refetch();
  };

  // Runs only with an amount that passed the schema. Number turns "250000" into 250000 but would
  // give NaN for "250,000", so the form has to hold the amount without separators.
  const trade = async ({ amount }: { amount: string }) => {
    const payload = { amount: Number(amount) };
    // What the bank refuses it may refuse for a new price.
    if (side === "BUY") {
      // A refusal refreshes the prices and rejects, so the payment page opens only with a payment
      // id from a successful answer.
      const { data } = await purchase.mutateAsync({ payload }, { onError: refresh });
      nextStep(() => openPayment(data.data.paymentId, data));
    } else {
      // Nothing is sold yet: this only fetches the dates and the tracking id. The sheet is
      // presented afterwards because it shows this answer.
      await quote.mutateAsync({ payload }, { onError: refresh });
      nextStep(() => sellSheet.current?.present());
    }
  };
  // Both the button and the keyboard's done key come here. Validation is the innermost step, so
  // onePress and onceKnown have their say before an amount is checked or sent.
  const submit = () => void onePress(() => onceKnown(form.handleSubmit(trade)));

  // Sends the sale for the quote on show; the id of the chosen date goes as a number, "2" as 2.
  const sell = async (chosen: string) => {
    const trackingId = quote.data?.data.data.trackingId ?? "";
    const refusal = await sale.sendOnce({ payload: { trackingId, selectedIndex: Number(chosen) } });
    // After a refusal only the sheet goes. The amount stays in the form, ready for a new quote.
    if (refusal) sellSheet.current?.dismiss();
  };

  const texts = TEXTS[side];
  // The units fall back in steps: the formatted number, then the answer as it came if formatting
  // gives nothing, then zero. Everything can be taken only when selling, once the portfolio has
  // loaded.
  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: "خرید و فروش" }} />
      <ScrollableYStack>
        <LockedWhile busy={isBusy} style={styles.page}>
          <BackgroundRow
            title="قیمت هر سهم:"
            value={toFaNum(instrument.data?.lastPrice)}
            valueSuffix="ریال"
            query={instrument}
            style={styles.price}
          />
          <ToggleGroup aria-label="نوع معامله" value={side} onValueChange={chooseSide}>
            <ToggleGroupItem value="SELL" leftRadius style={styles.half}>
              {TEXTS.SELL.action}
            </ToggleGroupItem>
            <ToggleGroupItem value="BUY" rightRadius style={styles.half}>
              {TEXTS.BUY.action}
            </ToggleGroupItem>
          </ToggleGroup>
          <CurrencyInputController
            name="amount"
            label={texts.amount}
            placeholder="مبلغ مورد نظر خود را وارد کنید"
            sentAsNumber
            returnKeyType="done"
            onSubmitEditing={submit}
            onChangeText={estimate}
          />
          <BackgroundRow
            title="میزان سهم:"
            value={toFaNum(units) || units || toFaNum(0)}
            isLoading={isEstimating}
            style={styles.units}
          />
          {side === "SELL" && portfolio.isSuccess ? (
            <TakeAllButton query={portfolio} balance={portfolio.data?.marketValue} onTake={takeAll} />
          ) : null}
        </LockedWhile>
      </ScrollableYStack>
      <ScreenFooter>
        <Pressable role="button" onPress={() => rulesSheet.current?.present()} style={styles.terms}>
          <Body4 style={{ textAlign: "center" }}>
            با زدن دکمه {texts.action}، قوانین و مقررات <Body3 color="$primary">ورساک</Body3> را پذیرفته‌اید.
          </Body4>
        </Pressable>
        <PrimaryButton isLoading={isBusy || isAsking} onPress={submit}>
          {texts.action}
        </PrimaryButton>
      </ScreenFooter>

      <FundsSellSheet
        ref={sellSheet}
        data={quote.data?.data.data}
        isConfirmPending={sale.isSending}
        onConfirm={(id) => void sell(id)}
        onClose={refresh}
      />
      <CommonBottomSheet ref={rulesSheet} title="قوانین و مقررات ورساک">
        <Policies rules={rules} />
      </CommonBottomSheet>
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: PAGE_PX },
  price: { marginVertical: vs(16) },
  half: { width: "50%" },
  units: { marginVertical: vs(16) },
  terms: { paddingBottom: vs(16) },
});
