/*
 * Draws a bordered card for a list and the grey placeholder to show in its place. In both, the
 * content takes up the free width, which pushes the last element to the far end.
 */
import type { ReactNode } from "react";
import { View, type ViewProps } from "react-native";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Skeleton } from "./Skeleton";

interface ListItemProps extends Omit<ViewProps, "children"> {
  icon?: ReactNode;
  /**
   * Called directly while the card renders, not mounted as a component, so it runs again with each
   * render of the card and must not call hooks on a condition.
   */
  renderItem: () => ReactNode;
  endAdornment?: ReactNode;
}

/** A grey card of a list: an icon, free content, and something at its end. */
export function ListItem({ icon, renderItem, endAdornment, style, ...props }: ListItemProps) {
  const styles = useStyles();
  // The caller's `style` comes after the card's own, so it can override single values such as the
  // padding.
  return (
    <View {...props} style={[styles.card, style]}>
      <View style={styles.content}>
        {icon}
        {renderItem()}
      </View>
      {endAdornment}
    </View>
  );
}

interface ListItemSkeletonProps {
  itemsCount?: number;
  /** Bars of text in each card. */
  rowsCount?: number;
}

/**
 * The defaults give three cards, each with an icon square, four bars and a round shape at the end:
 * six skeletons a card, eighteen in all. An `itemsCount` of 0 leaves an empty container.
 */
export function ListItemSkeleton({ itemsCount = 3, rowsCount = 4 }: ListItemSkeletonProps) {
  const styles = useStyles();
  // The index will do as a key, since the cards are all alike and aren't reordered.
  return (
    <View style={styles.skeletons}>
      {Array.from({ length: itemsCount }, (_, card) => (
        <View key={card} style={styles.skeleton}>
          <View style={styles.skeletonContent}>
            <Skeleton width={vs(24)} height={vs(24)} borderRadius={4} />
            <View style={styles.bars}>
              {Array.from({ length: rowsCount }, (_, bar) => (
                <Skeleton key={bar} width={vs(120)} height={vs(16)} borderRadius={4} />
              ))}
            </View>
          </View>
          <Skeleton width={vs(24)} height={vs(24)} borderRadius={12} />
        </View>
      ))}
    </View>
  );
}

/**
 * The placeholder has its own box style with more padding than the card, `vs(16)` above and below
 * against `vs(8)`, so a change to `card` has to be made in `skeleton` separately.
 */
const useStyles = createStyles((theme) => ({
  card: {
    width: "100%",
    flexDirection: "row",
    alignItems: "center",
    padding: vs(8),
    backgroundColor: theme.secondary1000,
    borderWidth: 1,
    borderColor: theme.secondary900,
    cursor: "pointer",
    borderRadius: vs(8),
  },
  content: { flex: 1, flexDirection: "row", alignItems: "center", gap: vs(8) },
  skeletons: { gap: vs(8) },
  skeleton: {
    width: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: vs(12),
    paddingVertical: vs(16),
    backgroundColor: theme.secondary1000,
    borderWidth: 1,
    borderColor: theme.secondary800,
    borderRadius: vs(8),
  },
  skeletonContent: { flex: 1, flexDirection: "row", alignItems: "center", gap: vs(12) },
  bars: { flex: 1, gap: vs(6) },
}));
