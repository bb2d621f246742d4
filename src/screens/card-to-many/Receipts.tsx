import { Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { getErrorDetail } from "@/core/api/client";
import { LOAD_ERROR } from "@/core/api/error-state";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { ScrollableFlashList } from "@/design/frames/ScrollableFlashList";
import { PAGE_PB, PAGE_PX, vs } from "@/design/scale";
import { EmptyState } from "@/design/frames/EmptyState";
import { useGetReceiptsTiksaTransfersQuery } from "./queries";
import { ReceiptRenderItem } from "./ReceiptRenderItem";
import { RecipientItemSkeleton } from "./RecipientItemSkeleton";

/** Every performed transfer with what became of each payment. */
export function Receipts() {
  const query = useGetReceiptsTiksaTransfersQuery();
  const { hasNextPage, isFetchingNextPage, fetchNextPage } = query;
  const groups = query.data;
  const loadMore = () => {
    if (hasNextPage && !isFetchingNextPage) void fetchNextPage();
  };
  return (
    <>
      <Stack.Screen options={{ headerTitle: "لیست انتقال‌ها" }} />
      {groups?.length ? (
        <ScrollableFlashList
          data={groups}
          keyExtractor={({ id }) => id}
          // Rows are used again for other transfers; the key keeps loader and sheet with their own.
          renderItem={({ item }) => <ReceiptRenderItem key={item.id} item={item} />}
          onEndReached={loadMore}
          onEndReachedThreshold={0.5}
          contentContainerStyle={styles.list}
          ListFooterComponent={isFetchingNextPage ? <AnimatedLoader mode="dark" /> : null}
        />
      ) : (
        <View style={styles.placeholder}>{placeholder()}</View>
      )}
    </>
  );

  function placeholder() {
    if (groups) return <EmptyState picture="card-to-disabled">کاربر گرامی، انتقالی برای شما ثبت نشده است.</EmptyState>;
    // A retry after a failed first load is a first load again; its button goes on showing it.
    if (query.isPending && query.errorUpdateCount === 0) return <RecipientItemSkeleton />;
    return (
      <RetryErrorState
        message={getErrorDetail(query.error) ?? LOAD_ERROR}
        isRetrying={query.isFetching}
        onRetry={() => void query.refetch()}
        style={styles.center}
      />
    );
  }
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: PAGE_PX, paddingBottom: PAGE_PB },
  placeholder: { flex: 1, paddingTop: vs(16), paddingHorizontal: PAGE_PX },
  center: { flex: 1 },
});
