/*
 * Lists the transfers that the receipts query returns, each drawn by `ReceiptRenderItem`.
 * `PagedList` gets the query itself as well as its rows, along with a skeleton for loading and a
 * message for an empty list.
 */
import { Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { EmptyState } from "@/design/frames/EmptyState";
import { PagedList } from "@/design/frames/PagedList";
import { PAGE_PB, PAGE_PX, vs } from "@/design/scale";
import { useGetReceiptsTiksaTransfersQuery } from "./queries";
import { ReceiptRenderItem } from "./ReceiptRenderItem";
import { RecipientItemSkeleton } from "./RecipientItemSkeleton";

/** Every performed transfer with what became of each payment. */
export function Receipts() {
  const query = useGetReceiptsTiksaTransfersQuery();
  return (
    <>
      <Stack.Screen options={{ headerTitle: "لیست انتقال‌ها" }} />
      <PagedList
        query={query}
        rows={query.data}
        keyExtractor={({ id }) => id}
        // Rows are used again for other transfers; the key keeps loader and sheet with their own.
        renderItem={({ item }) => <ReceiptRenderItem key={item.id} item={item} />}
        contentContainerStyle={styles.list}
        loader={
          <View style={styles.loader}>
            <RecipientItemSkeleton />
          </View>
        }
        empty={<EmptyState picture="card-to-disabled">کاربر گرامی، انتقالی برای شما ثبت نشده است.</EmptyState>}
      />
    </>
  );
}

/**
 * The loader repeats the list's side padding, so the skeleton is as wide as the rows that replace
 * it. Change the two together.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: PAGE_PX, paddingBottom: PAGE_PB },
  loader: { flexGrow: 1, paddingTop: vs(16), paddingHorizontal: PAGE_PX },
});
