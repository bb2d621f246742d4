/*
 * Draws one category of conversion rates as a two-column table, with an optional header line above
 * the rows. Labels and values are lists of config parts, so a cell can hold more than plain text.
 */
import { View } from "react-native";
import { holdsButtons } from "@/core/config-rows";
import { ConfigParts } from "@/design/frames/ConfigRows";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import type { CreditConversionRateCategory } from "./api";

/** What each thing of a category is worth as a pledge; every second line is tinted. */
export function CreditConversionRateTable({ category }: { category: CreditConversionRateCategory }) {
  const styles = useStyles();
  // Counting starts at zero, so the first, third and fifth rows are tinted and the header is not.
  // A row without buttons is read aloud as one element; one that holds buttons is not grouped,
  // because grouping would put them out of a screen reader's reach.
  const { header, rows } = category;
  return (
    <View>
      {header ? (
        <View style={styles.line}>
          <ConfigParts parts={header.label} side="label" />
          <ConfigParts parts={header.value} side="label" />
        </View>
      ) : null}
      {rows.map((row, at) => (
        <View key={at} accessible={!holdsButtons(row)} style={[styles.line, at % 2 === 0 && styles.tinted]}>
          <ConfigParts parts={row.label} side="label" />
          <ConfigParts parts={row.value} />
        </View>
      ))}
    </View>
  );
}

/**
 * Header and rows share the same line style, so their paddings match and the columns keep the same
 * edges.
 */
const useStyles = createStyles((theme) => ({
  line: {
    minHeight: vs(40),
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: vs(16),
    paddingHorizontal: vs(12),
    paddingVertical: vs(8),
    borderRadius: vs(8),
  },
  tinted: { backgroundColor: theme.B900 },
}));
