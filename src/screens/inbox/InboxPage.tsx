import { Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { useNavigation } from "@/core/navigation-store";
import { useGetDialogsQuery } from "@/core/notifications/queries";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { ScrollableFlashList } from "@/design/frames/ScrollableFlashList";
import { UntilLoaded } from "@/design/frames/UntilLoaded";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { DialogRow } from "./DialogRow";

export default function InboxPage() {
  return (
    <>
      <Stack.Screen options={{ headerTitle: "اعلان‌ها" }} />
      <Dialogs />
    </>
  );
}

function Dialogs() {
  const navigate = useNavigation();
  const query = useGetDialogsQuery();
  const { hasNextPage, isFetching, isFetchingNextPage, fetchNextPage } = query;
  const dialogs = query.data;

  if (!dialogs) {
    return (
      <View style={styles.center}>
        <UntilLoaded query={query} />
      </View>
    );
  }
  if (dialogs.length === 0) {
    return (
      <View style={styles.center}>
        <Body2 style={styles.empty}>هنوز پیامی ندارید.</Body2>
      </View>
    );
  }
  return (
    <ScrollableFlashList
      data={dialogs}
      keyExtractor={({ id }, at) => `${id}-${at}`}
      renderItem={({ item, index }) => (
        <DialogRow
          dialog={item}
          isLast={index === dialogs.length - 1}
          onPress={() => navigate({ pathname: "/inbox/[dialogId]", params: { dialogId: item.id } }, item)}
        />
      )}
      onEndReached={() => {
        if (hasNextPage && !isFetching) void fetchNextPage();
      }}
      onEndReachedThreshold={0.5}
      contentContainerStyle={styles.list}
      ListFooterComponent={isFetchingNextPage ? <AnimatedLoader mode="dark" style={styles.nextPage} /> : null}
    />
  );
}

const styles = StyleSheet.create({
  center: { flex: 1, justifyContent: "center" },
  empty: { textAlign: "center" },
  list: { paddingHorizontal: PAGE_PX },
  nextPage: { paddingVertical: vs(16) },
});
