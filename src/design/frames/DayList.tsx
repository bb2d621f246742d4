/*
 * Shows a list of items split by day. The items pass through `groupByDay`, whose result mixes
 * plain strings for day headings with the items themselves, and `PagedList` draws that one flat
 * list. Each callback tells the two kinds of row apart by `typeof`, which works because `Item` has
 * to be an object.
 */
import type { ReactElement } from "react";
import { View } from "react-native";
import { groupByDay } from "@/core/format/by-day";
import { PAGE_PB, PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body3 } from "@/design/text";
import { Chip } from "./Chip";
import { PagedList, type PagedListProps } from "./PagedList";

interface DayListProps<Item> extends Pick<PagedListProps<Item>, "query" | "empty" | "canRefresh"> {
  items: Item[] | undefined;
  momentOf: (item: Item) => string | number | undefined;
  keyOf: (item: Item) => string;
  renderItem: (item: Item) => ReactElement;
}

/** What happened, newest first, under the day on which it did. */
export function DayList<Item extends object>({ items, momentOf, keyOf, renderItem, ...list }: DayListProps<Item>) {
  const styles = useStyles();
  // While `items` is undefined the rows stay undefined too, so `PagedList` can tell that from an
  // empty list. The "date-" prefix keeps a heading's key apart from an item's key that happens to
  // be the same text.
  return (
    <PagedList
      {...list}
      rows={items && groupByDay(items, momentOf)}
      keyExtractor={(row) => (typeof row === "string" ? `date-${row}` : keyOf(row))}
      getItemType={(row) => typeof row}
      renderItem={({ item: row }) =>
        typeof row === "string" ? (
          <View style={styles.day}>
            <Chip style={styles.name}>
              <Body3 color="$textColorLight" isHeading>
                {row}
              </Body3>
            </Chip>
          </View>
        ) : (
          <View style={styles.item}>{renderItem(row)}</View>
        )
      }
      contentContainerStyle={styles.list}
    />
  );
}

const useStyles = createStyles((theme) => ({
  list: { paddingHorizontal: PAGE_PX, paddingBottom: PAGE_PB },
  day: { alignItems: "center", paddingVertical: vs(8) },
  name: { paddingVertical: vs(4), borderRadius: vs(16), backgroundColor: theme.B900 },
  item: { paddingBottom: vs(8) },
}));
