/*
 * Lists the customer's dialogs page by page and opens the one that is tapped. The tapped item
 * travels along as the second argument of the navigation, next to the id in the address, so that
 * the dialog screen can use its title and reading position at once.
 */
import { Stack } from "expo-router";
import { StyleSheet } from "react-native";
import { useNavigation } from "@/core/navigation-store";
import { useGetDialogsQuery } from "@/core/notifications/queries";
import { PagedList } from "@/design/frames/PagedList";
import { PAGE_PX } from "@/design/scale";
import { Body2 } from "@/design/text";
import { DialogRow } from "./DialogRow";

export default function InboxPage() {
  const navigate = useNavigation();
  const query = useGetDialogsQuery();
  const dialogs = query.data;
  // The key joins id and position, so an id that occurs twice still gives two keys: "7-0" and
  // "7-3". A dialog that moves in the list therefore changes its key.
  return (
    <>
      <Stack.Screen options={{ headerTitle: "اعلان‌ها" }} />
      <PagedList
        query={query}
        rows={dialogs}
        keyExtractor={({ id }, at) => `${id}-${at}`}
        renderItem={({ item, index }) => (
          <DialogRow
            dialog={item}
            isLast={index + 1 === dialogs?.length}
            onPress={() => navigate({ pathname: "/inbox/[dialogId]", params: { dialogId: item.id } }, item)}
          />
        )}
        contentContainerStyle={styles.list}
        empty={<Body2 style={styles.empty}>هنوز پیامی ندارید.</Body2>}
      />
    </>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: PAGE_PX },
  empty: { textAlign: "center" },
});
