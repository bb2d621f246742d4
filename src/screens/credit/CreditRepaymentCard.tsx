/*
 * Draws one installment as a card that works in one of three ways, decided by the callbacks it
 * gets. With onSelect it is a tick box, with onPress alone it leads somewhere and shows an arrow,
 * and with neither it just informs. The card keeps no state: whether it is ticked comes from the
 * parent.
 */
import { StyleSheet, View } from "react-native";
import { ConfigRow, ConfigRowStack } from "@/design/frames/ConfigRows";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { vs } from "@/design/scale";
import { Body1 } from "@/design/text";
import { ArrowLeft } from "@/icons/ArrowLeft";
import { CheckboxOff, CheckboxOn } from "@/icons/Checkbox";
import type { CreditRepayment } from "./repayment-api";

interface CreditRepaymentCardProps {
  item: CreditRepayment;
  selected: boolean;
  /** With it the card is a tick box, and leads nowhere. */
  onSelect?: () => void;
  onPress?: () => void;
}

/** An installment that can be chosen for payment, or looked at. */
export function CreditRepaymentCard({ item, selected, onSelect, onPress }: CreditRepaymentCardProps) {
  const { title, statusRow, rows } = item;
  // Needs its capital letter, as JSX takes a lower-case name for a built-in element.
  const Box = selected ? CheckboxOn : CheckboxOff;
  return (
    <OutlinedCard
      onPress={onSelect ?? onPress}
      {...(onSelect && { accessibilityRole: "checkbox", "aria-checked": selected })}
      style={styles.card}
    >
      {onSelect ? (
        <View style={styles.box}>
          <Box />
        </View>
      ) : null}
      <View style={[styles.content, !onSelect && styles.alone]}>
        {title ? <Body1>{title}</Body1> : null}
        <ConfigRow row={statusRow} />
        <ConfigRowStack rows={rows} />
      </View>
      {onPress && !onSelect ? <ArrowLeft size={vs(24)} color="$B400" /> : null}
    </OutlinedCard>
  );
}

/**
 * The card's own padding is zero because the start differs: the box column takes vs(48), and
 * without it the content is set in by vs(16).
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: vs(4), padding: 0, paddingEnd: vs(12), borderRadius: vs(8) },
  box: { width: vs(48), alignItems: "center" },
  content: { flex: 1, gap: vs(4), paddingVertical: vs(12) },
  alone: { paddingStart: vs(16) },
});
