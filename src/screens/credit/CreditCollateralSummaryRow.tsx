/*
 * Shows the summary of the pledged collateral in one of three forms: nothing without a row, a
 * plain row without a handler, or a pressable line with a downward chevron when there is a list to
 * open.
 */
import { Pressable, StyleSheet, View } from "react-native";
import type { ConfigRowModel } from "@/core/config-rows";
import { ConfigRow } from "@/design/frames/ConfigRows";
import { vs } from "@/design/scale";
import { ChevronDown } from "@/icons/ChevronDown";

interface CreditCollateralSummaryRowProps {
  row?: ConfigRowModel;
  /** Opens the list of what is pledged. */
  onPress?: () => void;
}

export function CreditCollateralSummaryRow({ row, onPress }: CreditCollateralSummaryRowProps) {
  if (!row) return null;
  if (!onPress) return <ConfigRow row={row} />;
  return (
    <Pressable role="button" onPress={onPress} style={styles.line}>
      <View style={styles.row}>
        <ConfigRow row={row} />
      </View>
      <ChevronDown size={vs(24)} color="$textColorPrimary" />
    </Pressable>
  );
}

/**
 * The row takes the free width, which keeps the chevron at the far end of the line.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: vs(4) },
  row: { flex: 1 },
});
