import { type ComponentType, type ReactNode, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { LOAD_ERROR } from "@/core/api/error-state";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { ScrollableFlashList } from "@/design/frames/ScrollableFlashList";
import { PAGE_PX, vs } from "@/design/scale";
import type { FavoriteItem, IFavoriteType } from "./api";
import { BillMoreActionsBottomSheet } from "./BillMoreActionsBottomSheet";
import type { FavoriteListItemProps } from "./FavoriteListItem";
import { useGetFavoriteInfiniteListQuery } from "./queries";

interface FavoritesListProps {
  types: IFavoriteType[];
  search?: string;
  /** What a press on a row needs is still on its way, so there are no rows yet. */
  isPreparing?: boolean;
  /** Leaves out what the page has no use for. */
  isListed?: (item: FavoriteItem) => boolean;
  Row: ComponentType<FavoriteListItemProps>;
  /** Without it a press opens the favourite's actions, as the button in its row does. */
  onSelect?: (item: FavoriteItem) => void;
  /** Stands in the list's place when there is nothing to list. */
  empty: ReactNode;
}

/** A page of favourites, each of which can be renamed and deleted. */
export function FavoritesList({
  types,
  search,
  isPreparing = false,
  isListed = () => true,
  Row,
  onSelect,
  empty,
}: FavoritesListProps) {
  const query = useGetFavoriteInfiniteListQuery({ types, search });
  const { data, hasNextPage, isFetching, isFetchingNextPage, isError, fetchNextPage } = query;
  const items = data?.filter(isListed) ?? [];

  const actions = useRef<CommonBottomSheetRef>(null);
  const [chosen, setChosen] = useState<FavoriteItem>();
  const showActions = (item: FavoriteItem) => {
    setChosen(item);
    actions.current?.present();
  };

  const loadMore = () => {
    if (hasNextPage && !isFetchingNextPage) void fetchNextPage();
  };
  // A page of which nothing is listed must not pass for the whole list.
  const seeksFirst = items.length === 0 && hasNextPage && !isError;
  useEffect(() => {
    if (seeksFirst && !isFetching) void fetchNextPage();
  }, [seeksFirst, isFetching, fetchNextPage]);

  const placeholder = () => {
    if (isPreparing || query.isLoading || seeksFirst) return <AnimatedLoader mode="dark" />;
    return isError ? <RetryErrorState message={LOAD_ERROR} onRetry={() => void query.refetch()} /> : empty;
  };
  return (
    <>
      {items.length > 0 && !isPreparing ? (
        <ScrollableFlashList
          data={items}
          keyExtractor={({ id }, at) => `${id}-${at}`}
          renderItem={({ item }) => (
            <Row
              item={item}
              mb={vs(16)}
              onPress={() => (onSelect ?? showActions)(item)}
              onMorePress={() => showActions(item)}
            />
          )}
          onEndReached={loadMore}
          onEndReachedThreshold={0.5}
          contentContainerStyle={styles.list}
          ListFooterComponent={isFetchingNextPage ? <AnimatedLoader mode="dark" style={styles.nextPage} /> : null}
        />
      ) : (
        <View style={styles.placeholder}>{placeholder()}</View>
      )}
      <BillMoreActionsBottomSheet ref={actions} value={chosen} />
    </>
  );
}

const styles = StyleSheet.create({
  list: { padding: PAGE_PX },
  placeholder: { flex: 1, justifyContent: "center" },
  nextPage: { paddingVertical: vs(16) },
});
