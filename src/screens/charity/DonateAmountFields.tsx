/*
 * Offers preset amounts as chips above a field for typing one. Both work on the single form value
 * `amount`, so the chips hold no selection of their own.
 */
import { useFormContext, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { toFaNum, wholeRials } from "@/core/format/numbers";
import { CurrencyInputController } from "@/design/controls/CurrencyInput";
import { ChipButton } from "@/design/frames/ChipButton";
import { vs } from "@/design/scale";

interface DonateAmountFieldsProps {
  /** Amounts in rials that one press fills in. */
  presets: number[];
  onSubmit: () => void;
}

/** Asks how much to give, in the form of `useDonateAmountForm`. */
export function DonateAmountFields({ presets, onSubmit }: DonateAmountFieldsProps) {
  // Needs a `FormProvider` above it; both the campaign sheet and the direct card supply one.
  const { setValue } = useFormContext<{ amount: string }>();
  // The form keeps text while presets are numbers, so it is converted to compare. "500000" marks
  // the chip of 500000, however it got there; an empty field becomes 0 and marks no chip of a
  // positive amount.
  const amount = Number(useWatch({ name: "amount" }));
  // Setting a value from code doesn't validate by itself, so the chip asks for it; otherwise an
  // earlier error could stay beside a good amount. Presets are their own keys and must differ.
  return (
    <View style={styles.fields}>
      {presets.length > 0 ? (
        <View role="radiogroup" aria-label="مبلغ‌های پیشنهادی" style={styles.presets}>
          {presets.map((preset) => (
            <ChipButton
              key={preset}
              role="radio"
              variant="filled"
              selected={preset === amount}
              onPress={() => setValue("amount", wholeRials(preset), { shouldDirty: true, shouldValidate: true })}
              style={styles.preset}
            >
              {`${toFaNum(preset)} ریال`}
            </ChipButton>
          ))}
        </View>
      ) : null}
      <CurrencyInputController
        name="amount"
        accessibilityLabel="مبلغ کمک"
        placeholder="مبلغ مورد نظر خود را وارد کنید"
        sentAsNumber
        returnKeyType="done"
        onSubmitEditing={onSubmit}
      />
    </View>
  );
}

/**
 * Three bases of 28% make 84% and leave room for the gaps, while a fourth would reach 112% and
 * wraps. `flexGrow` then shares out what is left of each row.
 */
const styles = StyleSheet.create({
  fields: { gap: vs(24) },
  presets: { flexDirection: "row", flexWrap: "wrap", gap: vs(12) },
  // Three share a row; more go on below.
  preset: { flexGrow: 1, flexBasis: "28%", paddingStart: vs(2), paddingEnd: vs(2) },
});
