/*
 * Lists the repayments of one answer, with a heading where a new group begins. It holds no
 * selection of its own: ticks are looked up in selected and taps go back through onToggle. Whether
 * a card can be ticked or opened is decided per item.
 */
import { View } from "react-native";
import { runConfigAction } from "@/core/config-rows";
import { EmptyState } from "@/design/frames/EmptyState";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body3 } from "@/design/text";
import { CreditRepaymentCard } from "./CreditRepaymentCard";
import type { CreditRepayments } from "./repayment-api";

interface InstallmentsListProps {
  answer: CreditRepayments;
  selected: string[];
  onToggle: (id: string) => void;
  onRefresh: () => unknown;
}

export function InstallmentsList({ answer, selected, onToggle, onRefresh }: InstallmentsListProps) {
  const styles = useStyles();
  const { items, emptyMessage } = answer;
  // An empty list without a message stays blank, as there is no text to fall back on.
  return (
    <ScrollableYStack onRefresh={onRefresh} style={styles.list}>
      {items.length === 0 && emptyMessage ? <EmptyState picture="archive-empty">{emptyMessage}</EmptyState> : null}
      {items.map((item, at) => {
        const { id, group, selectable, action } = item;
        // Compares with the item before, so groups A, A, B give headings at the first and third
        // item. The first item is covered by at === 0 below. Items of a group have to be adjacent:
        // A, B, A would show A twice.
        const beginsGroup = at > 0 && group !== items[at - 1]?.group;
        return (
          <View key={id} style={[styles.item, beginsGroup && styles.groupStart]}>
            {group && (at === 0 || beginsGroup) ? (
              <Body3 isHeading color="$textColorLighter" style={styles.heading}>
                {group}
              </Body3>
            ) : null}
            <CreditRepaymentCard
              item={item}
              selected={selected.includes(id)}
              onSelect={selectable ? () => onToggle(id) : undefined}
              onPress={action && (() => runConfigAction(action))}
            />
          </View>
        );
      })}
    </ScrollableYStack>
  );
}

/**
 * The margin of a new group adds to the list's gap, which puts vs(16) between groups and vs(8)
 * between items.
 */
const useStyles = createStyles((theme) => ({
  list: { flexGrow: 1, gap: vs(8), paddingHorizontal: PAGE_PX },
  item: { gap: vs(8) },
  groupStart: { marginTop: vs(8) },
  heading: {
    alignSelf: "flex-start",
    paddingHorizontal: vs(12),
    paddingVertical: vs(2),
    borderRadius: vs(12),
    overflow: "hidden",
    backgroundColor: theme.B900,
  },
}));
