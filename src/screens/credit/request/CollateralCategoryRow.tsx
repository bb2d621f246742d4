/*
 * Shows one category of collateral as a pressable row, with its title and a single line below it.
 */
import { StyleSheet } from "react-native";
import { vs } from "@/design/scale";
import { Body1, Body2 } from "@/design/text";
import { CreditChevronRow } from "@/screens/credit/CreditChevronRow";
import type { CreditCollateralCategory } from "@/screens/credit/request-api";

interface CollateralCategoryRowProps {
  category: CreditCollateralCategory;
  /** What is pledged of it, in words. */
  selection?: string;
  onPress: () => void;
  divider: boolean;
}

export function CollateralCategoryRow({ category, selection, onPress, divider }: CollateralCategoryRowProps) {
  // An empty selection falls back to the subtitle as well, which ?? would not do. With selection
  // "" and subtitle "Coins" the row reads "Coins" without the primary colour, so that colour marks
  // an actual pledge.
  const line = selection || category.subtitle;
  return (
    <CreditChevronRow divider={divider} onPress={onPress} style={styles.row}>
      {category.title ? <Body1>{category.title}</Body1> : null}
      {line ? (
        <Body2 numberOfLines={1} color={selection ? "$primary" : undefined}>
          {line}
        </Body2>
      ) : null}
    </CreditChevronRow>
  );
}

const styles = StyleSheet.create({ row: { paddingVertical: vs(12) } });
