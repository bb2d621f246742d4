/*
 * Offers grams and milligrams as radio rows in a bottom sheet, each with its price. A tap only
 * sets a local `pending` unit, and the footer button hands the choice to the parent and dismisses
 * the sheet. Closing forgets the pending unit, so the next opening starts from the parent's value
 * again. The selector and its rows keep no state; they draw what they are given and report taps
 * upwards.
 */
import { type RefObject, useState } from "react";
import { View } from "react-native";
import { toFaNum } from "@/core/format/numbers";
import { PrimaryButton } from "@/design/controls/Button";
import { Radiobutton } from "@/design/controls/Radiobutton";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { Row } from "@/design/frames/Row";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body3 } from "@/design/text";
import type { MetalMetricUnit } from "./conversions";

interface MetalMetricUnitBottomSheetProps {
  /**
   * Owned by the parent, which presents the sheet through it; here it is used to dismiss.
   */
  ref: RefObject<CommonBottomSheetRef | null>;
  /** In rials. */
  gramPrice: number | undefined;
  value: MetalMetricUnit;
  onConfirm: (unit: MetalMetricUnit) => void;
}

/** Lets the customer choose the unit of a weight; only the button applies the choice. */
export function MetalMetricUnitBottomSheet({ ref, gramPrice, value, onConfirm }: MetalMetricUnitBottomSheetProps) {
  // Undefined means that nothing was tapped since the sheet last closed.
  const [pending, setPending] = useState<MetalMetricUnit>();
  // Falling back to `value` instead of copying it into state keeps the sheet in step when the
  // form's unit changes elsewhere.
  const chosen = pending ?? value;
  const confirm = () => {
    // Runs before the dismissal, as closing clears `pending`. Without a tap it reports the current
    // unit again, so `onConfirm` has to bear an unchanged value.
    onConfirm(chosen);
    ref.current?.dismiss();
  };
  return (
    <CommonBottomSheet
      ref={ref}
      title="انتخاب واحد وزن"
      enabledContentSize
      px={0}
      onClose={() => setPending(undefined)}
      footerComponent={(props) => (
        <BottomSheetFooter {...props}>
          <PrimaryButton onPress={confirm} style={{ width: "100%" }}>
            تایید
          </PrimaryButton>
        </BottomSheetFooter>
      )}
    >
      <MetalMetricUnitSelector gramPrice={gramPrice} value={chosen} onSelect={setPending} />
    </CommonBottomSheet>
  );
}

interface MetalMetricUnitSelectorProps {
  gramPrice: number | undefined;
  value: MetalMetricUnit;
  onSelect: (unit: MetalMetricUnit) => void;
}

function MetalMetricUnitSelector({ gramPrice, value, onSelect }: MetalMetricUnitSelectorProps) {
  // At 98,400,000 rials a gram the rows show 98,400,000 and 98,400. An unknown or zero price gives
  // undefined, and the row leaves its price out. This rounds to the nearest rial, unlike
  // `metricToAmount`, which rounds up.
  const priceOf = (grams: number) => (gramPrice ? toFaNum(Math.round(gramPrice * grams)) : undefined);
  return (
    <View role="radiogroup" aria-label="واحد وزن">
      <MetalMetricUnitRow
        title="گرم"
        amount={priceOf(1)}
        checked={value === "GR"}
        onPress={() => onSelect("GR")}
        isLast={false}
      />
      <MetalMetricUnitRow
        title="میلی‌گرم (سوت)"
        amount={priceOf(0.001)}
        checked={value === "MG"}
        onPress={() => onSelect("MG")}
        isLast
      />
    </View>
  );
}

interface MetalMetricUnitRowProps {
  title: string;
  /** What one of them costs, in rials. */
  amount?: string;
  checked: boolean;
  onPress: () => void;
  /**
   * Drops the line under the row, as nothing follows it.
   */
  isLast: boolean;
}

function MetalMetricUnitRow({ title, amount, checked, onPress, isLast }: MetalMetricUnitRowProps) {
  const styles = useStyles();
  return (
    <Row
      role="radio"
      aria-checked={checked}
      onPress={onPress}
      style={styles.row}
      button={<Radiobutton checked={checked} />}
      containerProps={{ style: [styles.body, !isLast && styles.underlined] }}
    >
      <Body1>{title}</Body1>
      {amount ? (
        <Body3>
          {amount} <Body3 color="$textColorLight">ریال</Body3>
        </Body3>
      ) : null}
    </Row>
  );
}

/**
 * `body` has a transparent border of the same width, so the last row is as high as the others.
 * `underlined` only recolors it and must come later in the style list.
 */
const useStyles = createStyles((theme) => ({
  row: { paddingHorizontal: PAGE_PX },
  body: { paddingVertical: vs(12), borderBottomWidth: 1, borderBottomColor: "transparent" },
  underlined: { borderBottomColor: theme.B800 },
}));
