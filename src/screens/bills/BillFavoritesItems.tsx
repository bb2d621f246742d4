/*
 * Lists saved bills below a bill form, with a search bar, an actions sheet and a foot for further
 * pages. The query and the search text belong to the caller; this component reports typing upwards
 * and decides what to show from the query's state and the number of items. The sheet stands
 * outside the section, so it stays mounted when the section disappears.
 */
import { useRef, useState } from "react";
import { View } from "react-native";
import { InputLabel } from "@/design/controls/HelperText";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { NextPage } from "@/design/frames/NextPage";
import { UntilLoaded } from "@/design/frames/UntilLoaded";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import type { FavoriteItem } from "@/screens/favorites/api";
import { FavoriteActionsSheet } from "@/screens/favorites/FavoriteActionsSheet";
import { FavoritesSearchBar, FavoritesSearchEmptyState } from "@/screens/favorites/FavoritesSearchBar";
import type { useGetFavoriteInfiniteListQuery } from "@/screens/favorites/queries";
import { BillFavoriteItem } from "./BillFavoriteItem";
import { openBillFavorite } from "./open-bill-favorite";

interface BillFavoritesItemsProps {
  list: ReturnType<typeof useGetFavoriteInfiniteListQuery>;
  /**
   * Read here just to tell a search without results from an empty list; the filtering isn't done
   * here.
   */
  search: string;
  onSearchChange: (search: string) => void;
  /**
   * Left out, a press opens the saved bill; a caller can take the item for itself instead.
   */
  onPress?: (item: FavoriteItem) => void;
}

/** The saved bills under a form; of none, nothing shows. */
export function BillFavoritesItems({
  list,
  search,
  onSearchChange,
  onPress = openBillFavorite,
}: BillFavoritesItemsProps) {
  const styles = useStyles();
  const actions = useRef<CommonBottomSheetRef>(null);
  // Not cleared when the sheet closes, so it keeps the last item chosen, and is undefined until
  // the first.
  const [chosen, setChosen] = useState<FavoriteItem>();
  // The item is set before the sheet is presented, so the sheet opens for the row that was
  // pressed.
  const showActions = (item: FavoriteItem) => {
    setChosen(item);
    actions.current?.present();
  };

  // Before the first answer there is no data, which counts as no items. Rows are keyed by id and
  // position, so an id that turns up on two pages still gives two distinct keys.
  const items = list.data ?? [];
  // Consulted when there are no items. An unfinished or failed query shows its loader or error; a
  // finished one shows the empty state if something was searched for, and null otherwise. Blanks
  // don't count as a search: "  " trims to "" and gives null.
  const placeholder = () => {
    if (!list.isSuccess)
      return <UntilLoaded query={list} loader={<AnimatedLoader mode="dark" style={styles.loader} />} />;
    return search.trim() ? <FavoritesSearchEmptyState /> : null;
  };
  // Null with no items hides the whole section, search bar included. A search without results must
  // therefore give content, or the bar would vanish and the user couldn't change the text.
  const content = items.length > 0 ? null : placeholder();
  return (
    <>
      {items.length > 0 || content ? (
        <View style={styles.section}>
          <View style={styles.title}>
            <InputLabel style={styles.label}>قبض‌های ذخیره‌شده</InputLabel>
            <View style={styles.line} />
          </View>
          <FavoritesSearchBar
            placeholder="نام، شناسه قبض یا شماره تلفن"
            onSearchChange={onSearchChange}
            style={styles.search}
          />
          {content}
          {items.map((item, at) => (
            <BillFavoriteItem
              key={`${item.id}-${at}`}
              item={item}
              onPress={() => onPress(item)}
              onMorePress={() => showActions(item)}
            />
          ))}
          {/* It keeps its place between two pages: were the content to shrink when one fails, that would ask again. */}
          {list.isFetchNextPageError || list.isFetchingNextPage ? (
            <NextPage query={list} />
          ) : list.hasNextPage ? (
            <AnimatedLoader mode="dark" style={[styles.loader, styles.hidden]} />
          ) : null}
        </View>
      ) : null}
      <FavoriteActionsSheet ref={actions} value={chosen} />
    </>
  );
}

const useStyles = createStyles((theme) => ({
  section: { gap: vs(16) },
  title: { flexDirection: "row", alignItems: "center", gap: vs(8), marginTop: vs(8) },
  label: { paddingLeft: 0, paddingBottom: 0 },
  line: { flex: 1, height: 1, backgroundColor: theme.B800 },
  search: { paddingTop: 0, paddingHorizontal: 0 },
  loader: { paddingVertical: vs(16) },
  hidden: { opacity: 0 },
}));
