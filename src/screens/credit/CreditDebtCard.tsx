/*
 * Shows the total debt in a card, with the amount as a large heading and the remaining parts of
 * the value beside it.
 */
import { View } from "react-native";
import { type ConfigRowModel, holdsButtons } from "@/core/config-rows";
import { ConfigParts } from "@/design/frames/ConfigRows";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Heading1 } from "@/design/text";

/** What the customer owes in all, large. */
export function CreditDebtCard({ debt }: { debt: ConfigRowModel }) {
  const styles = useStyles();
  // The first part of the value is the amount and the rest follow it in normal size. For the parts
  // "1,200" and "Rial", only "1,200" becomes the heading. An empty value leaves amount undefined,
  // and no heading is drawn.
  const [amount, ...unit] = debt.value;
  return (
    <View accessible={!holdsButtons(debt)} style={styles.card}>
      <ConfigParts parts={debt.label} side="label" />
      <View style={styles.amountLine}>
        {amount?.type === "text" ? (
          <Heading1 adjustsFontSizeToFit numberOfLines={1} style={styles.amount}>
            {amount.text}
          </Heading1>
        ) : null}
        <ConfigParts parts={unit} />
      </View>
    </View>
  );
}

/**
 * The line may not outgrow the card and the amount may shrink, so a long number gets smaller
 * instead of pushing its unit out.
 */
const useStyles = createStyles((theme) => ({
  card: { alignItems: "flex-start", padding: vs(16), borderRadius: vs(12), backgroundColor: theme.B900 },
  amountLine: { maxWidth: "100%", flexDirection: "row", alignItems: "baseline", gap: vs(4) },
  amount: { flexShrink: 1, fontSize: vs(28), lineHeight: vs(44) },
}));
