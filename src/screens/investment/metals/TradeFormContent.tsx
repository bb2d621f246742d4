/*
 * Lays out the trade fields: price, side, amount, weight, and a last part that depends on the
 * side. The form comes from context, while price and holding come from the two queries.
 * `useTradeAmountSync` gets all three and supplies the handlers, so a change in the amount, the
 * weight or the unit passes through one place that knows the current price. Nothing is submitted
 * here; the done key calls the parent's `onSubmit`.
 */
import type { ReactNode } from "react";
import { useFormContext, useWatch } from "react-hook-form";
import { toFaNum } from "@/core/format/numbers";
import { CurrencyInputController } from "@/design/controls/CurrencyInput";
import { ToggleGroup, ToggleGroupItem } from "@/design/controls/ToggleGroup";
import { BackgroundRow } from "@/design/frames/BackgroundRow";
import { TakeAllButton } from "@/design/frames/TakeAllButton";
import type { useGetMetalPortfolioQuery, useGetMetalPriceQuery } from "@/screens/investment/queries";
import { Calculator } from "./Calculator";
import { type TradeFormValues, useTradeAmountSync } from "./useTradeForm";

interface TradeFormContentProps {
  priceQuery: ReturnType<typeof useGetMetalPriceQuery>;
  /**
   * Called by the keyboard's done key on the amount field.
   */
  onSubmit: () => void;
  portfolioQuery: ReturnType<typeof useGetMetalPortfolioQuery>;
  priceTitle: string;
  amountLabelAsset: string;
  calculatorTitle: string;
  /** Stands under the form while the customer buys. */
  buySection: ReactNode;
}

/** Buy or sell, and how much: as an amount or as a weight. */
export function TradeFormContent({
  priceQuery,
  onSubmit,
  portfolioQuery,
  priceTitle,
  amountLabelAsset,
  calculatorTitle,
  buySection,
}: TradeFormContentProps) {
  const form = useFormContext<TradeFormValues>();
  const tab = useWatch({ control: form.control, name: "tab" });
  const price = priceQuery.data?.price;
  // In rials, not in grams; undefined until the portfolio has answered.
  const holding = portfolioQuery.data?.balance;
  // Called on each render with the latest price and holding, so the handlers passed below should
  // be taken from this result and not kept.
  const sync = useTradeAmountSync(form, { gramPrice: price, holding });

  const chooseSide = (side: TradeFormValues["tab"]) => {
    // The new side is stored first, and the reset follows, so that figures entered for a purchase
    // are not carried into a sale.
    form.setValue("tab", side);
    sync.resetTradeFields();
  };

  // The button for the whole holding needs a sale and a loaded portfolio, as `takeAll` has nothing
  // to take before the holding is known. `buySection` depends on the side alone.
  return (
    <>
      <BackgroundRow title={priceTitle} value={toFaNum(price)} valueSuffix="ریال" query={priceQuery} />
      <ToggleGroup aria-label="نوع معامله" value={tab} onValueChange={chooseSide}>
        <ToggleGroupItem value="SELL" leftRadius style={HALF}>
          فروش
        </ToggleGroupItem>
        <ToggleGroupItem value="BUY" rightRadius style={HALF}>
          خرید
        </ToggleGroupItem>
      </ToggleGroup>
      <CurrencyInputController
        name="amount"
        label={`مبلغ ${tab === "BUY" ? "خرید" : "فروش"} ${amountLabelAsset}`}
        placeholder="مبلغ مورد نظر خود را وارد کنید"
        sentAsNumber
        returnKeyType="done"
        onSubmitEditing={onSubmit}
        onChangeText={sync.handleAmountChange}
      />
      <Calculator
        title={calculatorTitle}
        gramPrice={price}
        onMetricChange={sync.handleMetricChange}
        onUnitChange={sync.handleUnitChange}
      />
      {tab === "BUY" ? buySection : null}
      {tab === "SELL" && portfolioQuery.isSuccess ? (
        <TakeAllButton query={portfolioQuery} balance={holding} onTake={sync.takeAll} />
      ) : null}
    </>
  );
}

/**
 * Stands below the component that uses it, which works because it is read at render time, after
 * the module has run.
 */
const HALF = { width: "50%" } as const;
