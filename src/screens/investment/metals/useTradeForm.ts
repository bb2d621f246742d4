import { yupResolver } from "@hookform/resolvers/yup";
import { useEffect, useEffectEvent, useRef } from "react";
import type { UseFormReturn } from "react-hook-form";
import * as yup from "yup";
import { wholeRials } from "@/core/format/numbers";
import "@/core/validation";
import { useAppForm } from "@/design/controls/form";
import {
  amountToMetric,
  convertMetricBetweenUnits,
  type MetalMetricUnit,
  metricToAmount,
  parseTradeAmount,
  parseTradeMetric,
} from "./conversions";

/** Amount and weight say the same at the price of the last edit. */
export interface TradeFormValues {
  tab: "BUY" | "SELL";
  /** Rials, as digits. */
  amount: string;
  /** The weight in `metricUnit`. */
  metric: string;
  metricUnit: MetalMetricUnit;
}

const defaultValues: TradeFormValues = { tab: "BUY", amount: "", metric: "", metricUnit: "MG" };

const orderOfAtLeast = (minAmount: number) =>
  yup.object({
    tab: yup.string<TradeFormValues["tab"]>().required(),
    amount: yup.string().required("وارد کردن مبلغ اجباری است.").minPrice(minAmount),
    metric: yup.string().defined(),
    metricUnit: yup.string<MetalMetricUnit>().required(),
  });

interface TradeLimits {
  /** In rials. */
  gramPrice: number | undefined;
  minimumGramAmount: number | undefined;
}

export function useTradeForm({ gramPrice, minimumGramAmount = 0 }: TradeLimits) {
  const minAmount = Number(metricToAmount(minimumGramAmount, gramPrice));
  return useAppForm({
    defaultValues,
    resolver: yupResolver(orderOfAtLeast(minAmount)),
    reValidateMode: "onChange",
  });
}

type TradeForm = Pick<UseFormReturn<TradeFormValues>, "getValues" | "setValue" | "clearErrors" | "resetField">;

interface TradeAmountSyncOptions {
  gramPrice: number | undefined;
  /** What all the metal comes to, in rials, once that is known. */
  holding: string | number | undefined;
}

/**
 * Lets amount and weight follow each other: whichever the customer edits drives the other. A new price leaves what they
 * have typed as it is, and everything stays everything.
 */
export function useTradeAmountSync(form: TradeForm, { gramPrice, holding }: TradeAmountSyncOptions) {
  const { getValues, setValue, clearErrors, resetField } = form;
  const chosen = useRef<"amount" | "metric" | "all">("amount");

  const handleAmountChange = (amount: string) => {
    chosen.current = "amount";
    setValue("metric", amountToMetric(parseTradeAmount(amount), gramPrice, getValues("metricUnit")));
  };

  const handleMetricChange = (metric: string) => {
    chosen.current = "metric";
    const weight = parseTradeMetric(metric);
    // Without a price the amount is still to come, and "0" is on its way to "0.05": nothing is missing yet.
    const isBegun = !gramPrice || (metric !== "" && weight === 0);
    if (isBegun) clearErrors("amount");
    setValue("amount", metricToAmount(weight, gramPrice, getValues("metricUnit")), { shouldValidate: !isBegun });
  };

  const takeAll = (worth: string) => {
    setValue("amount", worth, { shouldValidate: true });
    handleAmountChange(worth);
    chosen.current = "all";
  };

  const handleUnitChange = (unit: MetalMetricUnit) => {
    const { metric: before, metricUnit } = getValues();
    if (unit === metricUnit) return;
    const metric = convertMetricBetweenUnits(before, metricUnit, unit);
    clearErrors("amount");
    setValue("metricUnit", unit);
    setValue("metric", metric);
    // An empty form has nothing to recompute, and shows no error for that.
    if (metric) handleMetricChange(metric);
  };

  const resetTradeFields = () => {
    resetField("amount");
    resetField("metric");
    setValue("metricUnit", "MG");
  };

  const reckonAnew = useEffectEvent(() => {
    const { amount, metric } = getValues();
    if (!amount && !metric) return;
    if (chosen.current === "amount") handleAmountChange(amount);
    else if (chosen.current === "metric") handleMetricChange(metric);
    else if (holding !== undefined) takeAll(wholeRials(holding));
  });
  useEffect(() => reckonAnew(), [gramPrice, holding]);

  return { handleAmountChange, handleMetricChange, handleUnitChange, takeAll, resetTradeFields };
}
