import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { nextPageOf } from "@/core/paging";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { NextPage } from "@/design/frames/NextPage";
import { SheetFlatList } from "@/design/frames/sheet-scroll";
import { UntilLoaded } from "@/design/frames/UntilLoaded";
import { PAGE_PX, vs } from "@/design/scale";
import type { FavoriteItem, IFavoriteType } from "./api";
import { FavoriteListItem } from "./FavoriteListItem";
import { FavoritesSearchBar, FavoritesSearchEmptyState } from "./FavoritesSearchBar";
import { useGetFavoriteInfiniteListQuery } from "./queries";

interface FavoritesListPanelProps {
  types: IFavoriteType[];
  subTypes?: string[];
  /** Belongs to the panel's owner, which outlives it. */
  search: string;
  onSearchChange: (search: string) => void;
  onSelect: (item: FavoriteItem) => void;
  /** Tells a sheet how tall the panel would like to be. */
  onContentSizeChange?: (width: number, height: number) => void;
}

const SMALLEST_HEIGHT = vs(320);

/** A list to pick a favourite from, for sheets. */
export function FavoritesListPanel({
  types,
  subTypes,
  search,
  onSearchChange,
  onSelect,
  onContentSizeChange,
}: FavoritesListPanelProps) {
  const [searchBarHeight, setSearchBarHeight] = useState(0);
  const query = useGetFavoriteInfiniteListQuery({ types, subtypes: subTypes, search });
  const { data } = query;
  return (
    <View style={styles.panel}>
      <FavoritesSearchBar
        placeholder="نام، شماره کارت، شبا یا بانک"
        initialSearch={search}
        onSearchChange={onSearchChange}
        onLayout={(event) => setSearchBarHeight(event.nativeEvent.layout.height)}
        style={styles.search}
      />
      <SheetFlatList
        data={data ?? []}
        keyExtractor={({ id, type, value }: FavoriteItem, at) => [id, type, value, at].join("-")}
        renderItem={({ item }: { item: FavoriteItem }) => (
          <FavoriteListItem item={item} mb={vs(16)} onPress={() => onSelect(item)} />
        )}
        ListEmptyComponent={
          query.isSuccess ? (
            <FavoritesSearchEmptyState />
          ) : (
            <UntilLoaded query={query} loader={<AnimatedLoader mode="dark" style={styles.firstPage} />} />
          )
        }
        ListFooterComponent={data?.length ? <NextPage query={query} /> : null}
        onEndReached={nextPageOf(query)}
        onContentSizeChange={(width, height) =>
          onContentSizeChange?.(width, Math.max(SMALLEST_HEIGHT, height) + searchBarHeight)
        }
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, minHeight: SMALLEST_HEIGHT },
  search: { paddingTop: vs(8) },
  list: { padding: PAGE_PX },
  firstPage: { paddingVertical: vs(32) },
});
