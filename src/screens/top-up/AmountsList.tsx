import { useFormContext, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { wholeRials } from "@/core/format/numbers";
import { Selector } from "@/design/controls/Selector";
import { PAGE_PX, useScreenDimensions, vs } from "@/design/scale";
import type { AirtimeChargeOption } from "./api";
import { getColumnItemWidth } from "@/design/columns";

/** In rials, as the amount field holds it. */
const amountOf = ({ payableAmountNumber, chargeAmount }: AirtimeChargeOption) =>
  wholeRials(payableAmountNumber || chargeAmount);

/** The amounts that the operator suggests; they fill in the form's `amount`. */
export function AmountsList({ options }: { options: AirtimeChargeOption[] }) {
  const { setValue } = useFormContext<{ amount: string }>();
  const chosen = useWatch<{ amount: string }>({ name: "amount" });
  const width = getColumnItemWidth(useScreenDimensions().width, 3, 2 * PAGE_PX, GAP);
  if (options.length === 0) return null;
  return (
    <View role="radiogroup" aria-label="مبلغ‌های پیشنهادی" style={styles.grid}>
      {options.map((option, at) => {
        const amount = amountOf(option);
        return (
          <Selector
            key={at}
            role="radio"
            selected={amount === chosen}
            onPress={() => setValue("amount", amount, { shouldValidate: true })}
            style={{ width }}
          >
            {option.payableAmount} ریال
          </Selector>
        );
      })}
    </View>
  );
}

const GAP = vs(16);

const styles = StyleSheet.create({ grid: { flexDirection: "row", flexWrap: "wrap", gap: GAP } });
