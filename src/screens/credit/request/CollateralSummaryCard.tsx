/*
 * Shows up to two figures of the collateral estimate, each as a row with a label, a value and an
 * icon button at its end. The buttons only call back to the parent, which decides what opens.
 * While an estimate runs, a loader takes the place of the values, but labels and buttons stay
 * where they are.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { ConfigRowModel } from "@/core/config-rows";
import { IconButton } from "@/design/controls/Button";
import { ConfigParts } from "@/design/frames/ConfigRows";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { vs } from "@/design/scale";
import { ChevronDown } from "@/icons/ChevronDown";
import { Information } from "@/icons/Information";
import type { CreditCollateralSummary } from "@/screens/credit/request-api";

interface CollateralSummaryCardProps {
  summary?: CreditCollateralSummary;
  isLoading: boolean;
  onSelectedPress: () => void;
  onGuidePress: () => void;
}

/** What the whole pledge is worth, and how much is lent against it. */
export function CollateralSummaryCard({
  summary,
  isLoading,
  onSelectedPress,
  onGuidePress,
}: CollateralSummaryCardProps) {
  // One figure is enough for the card, and SummaryRow leaves out the one that is missing. Without
  // a summary both tests hold, so the code below can read summary without checking it again.
  if (!summary?.totalValue && !summary?.maxAmount) return null;
  // An empty list leaves nothing to open, so the button is disabled and its icon changes colour to
  // match.
  const hasNothing = summary.selected.length === 0;
  return (
    <OutlinedCard style={styles.card}>
      <SummaryRow row={summary.totalValue} isLoading={isLoading}>
        <IconButton aria-label="وثیقه‌های انتخاب‌شده" disabled={hasNothing} onPress={onSelectedPress}>
          <ChevronDown color={hasNothing ? "$B700" : "$textColorPrimary"} />
        </IconButton>
      </SummaryRow>
      <SummaryRow row={summary.maxAmount} isLoading={isLoading}>
        <IconButton aria-label="راهنمای حداکثر مبلغ تسهیلات" onPress={onGuidePress}>
          <Information />
        </IconButton>
      </SummaryRow>
    </OutlinedCard>
  );
}

interface SummaryRowProps {
  row?: ConfigRowModel;
  isLoading: boolean;
  /** Stands last. */
  children?: ReactNode;
}

function SummaryRow({ row, isLoading, children }: SummaryRowProps) {
  // Takes the button away together with the figure it belongs to.
  if (!row) return null;
  return (
    <View style={styles.row}>
      <ConfigParts parts={row.label} side="label" />
      <View style={styles.value}>
        {isLoading ? <AnimatedLoader mode="dark" size={5} /> : <ConfigParts parts={row.value} />}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: vs(4), paddingEnd: vs(4) },
  row: { minHeight: vs(48), flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: vs(8) },
  value: { flexShrink: 1, flexDirection: "row", alignItems: "center" },
});
