import { Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { PagedList } from "@/design/frames/PagedList";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { MissionRow } from "./MissionRow";
import { useGetClubMissionsInfiniteQuery } from "./queries";

/** What the customer can do for more points. */
export function MissionsPage() {
  const query = useGetClubMissionsInfiniteQuery();
  return (
    <>
      <Stack.Screen options={{ headerTitle: "ماموریت‌ها" }} />
      <PagedList
        query={query}
        rows={query.data?.pages.flat()}
        keyExtractor={({ title }, at) => `${title}-${at}`}
        renderItem={({ item }) => (
          // Rows are used again for other missions; the key keeps each busy look with its own.
          <View key={item.title} style={styles.item}>
            <MissionRow mission={item} />
          </View>
        )}
        contentContainerStyle={styles.list}
        empty={<Body2 style={styles.empty}>ماموریتی یافت نشد.</Body2>}
        canRefresh
      />
    </>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: vs(8), paddingHorizontal: PAGE_PX },
  item: { paddingBottom: vs(16) },
  empty: { textAlign: "center" },
});
