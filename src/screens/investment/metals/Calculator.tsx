/*
 * Draws the weight field of the trade form with the button that opens the unit sheet. The unit is
 * read from the form's `metricUnit` value and picks one row of `UNITS`, which supplies the label,
 * keyboard, pattern and sanitizer. A typed weight has to fit that pattern and also cost no more
 * than the largest amount. Weights and confirmed units go up through callbacks, so the parent
 * decides what else changes with them.
 */
import { useRef } from "react";
import { useWatch } from "react-hook-form";
import { StyleSheet } from "react-native";
import { IconButton } from "@/design/controls/Button";
import { useLargestAmount } from "@/design/controls/CurrencyInput";
import { InputController } from "@/design/controls/Input";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { vs } from "@/design/scale";
import { Body3 } from "@/design/text";
import { ArrowDown2 } from "@/icons/ArrowDown2";
import {
  type MetalMetricUnit,
  metricToAmount,
  parseTradeMetric,
  sanitizeMetricInput,
  sanitizeMgMetricInput,
} from "./conversions";
import { MetalMetricUnitBottomSheet } from "./MetalMetricUnitBottomSheet";
import type { TradeFormValues } from "./useTradeForm";

/**
 * Grams take up to three decimals, as the smallest part kept is a milligram, and a half-typed "1."
 * passes too. Milligrams are whole, so their pattern has no separator.
 */
const UNITS = {
  GR: { label: "گرم", inputMode: "decimal", format: /^\d*([.,٫]\d{0,3})?$/, sanitize: sanitizeMetricInput },
  MG: { label: "میلی‌گرم", inputMode: "numeric", format: /^\d*$/, sanitize: sanitizeMgMetricInput },
} as const;

interface CalculatorProps {
  title: string;
  /** In rials. */
  gramPrice: number | undefined;
  /** Receives each weight after it was stored. */
  onMetricChange: (metric: string) => void;
  onUnitChange: (unit: MetalMetricUnit) => void;
}

/** The weight of a trade, in grams or in milligrams. */
export function Calculator({ title, gramPrice, onMetricChange, onUnitChange }: CalculatorProps) {
  // No `control` is passed, so this works only inside a form provider.
  const unit = useWatch<TradeFormValues, "metricUnit">({ name: "metricUnit" });
  const sheet = useRef<CommonBottomSheetRef>(null);
  const largestAmount = useLargestAmount({ sentAsNumber: true });
  const { label, inputMode, format, sanitize } = UNITS[unit];
  // The limit is on the price, not the weight: 500 in milligrams at 800 rials a gram is checked as
  // 400 rials. Without a price `metricToAmount` gives an empty text, which counts as 0, and only
  // the pattern decides.
  const isWeight = (text: string) =>
    format.test(text) && Number(metricToAmount(parseTradeMetric(text), gramPrice, unit)) <= largestAmount;

  return (
    <>
      <InputController
        name="metric"
        label={title}
        placeholder="میزان مورد نظر خود را وارد کنید"
        inputMode={inputMode}
        maxLength={12}
        validator={isWeight}
        transformValue={sanitize}
        onChangeText={onMetricChange}
        enableLtr
        endIcon={
          <IconButton aria-label={`واحد وزن: ${label}`} onPress={() => sheet.current?.present()} style={styles.unit}>
            <Body3>{label}</Body3>
            <ArrowDown2 />
          </IconButton>
        }
      />
      <MetalMetricUnitBottomSheet ref={sheet} gramPrice={gramPrice} value={unit} onConfirm={onUnitChange} />
    </>
  );
}

const styles = StyleSheet.create({
  unit: { width: "auto", gap: vs(4), paddingHorizontal: vs(8) },
});
