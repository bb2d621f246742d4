import { Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { getErrorDetail } from "@/core/api/client";
import { LOAD_ERROR } from "@/core/api/error-state";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { ScrollableFlashList } from "@/design/frames/ScrollableFlashList";
import { PAGE_PB, PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { MissionRow } from "./MissionRow";
import { useGetClubMissionsInfiniteQuery } from "./queries";

/** What the customer can do for more points. */
export function MissionsPage() {
  const query = useGetClubMissionsInfiniteQuery();
  const missions = query.data?.pages.flat();
  const refresh = () => void query.refetch();
  return (
    <>
      <Stack.Screen options={{ headerTitle: "ماموریت‌ها" }} />
      {missions ? (
        <ScrollableFlashList
          data={missions}
          keyExtractor={({ title }, at) => `${title}-${at}`}
          // Rows are used again for other missions; the key keeps each busy look with its own.
          renderItem={({ item }) => <MissionRow key={item.title} mission={item} />}
          ItemSeparatorComponent={Gap}
          ListEmptyComponent={<Body2 style={styles.empty}>ماموریتی یافت نشد.</Body2>}
          contentContainerStyle={styles.list}
          onRefresh={refresh}
          refreshing={query.isRefetching}
        />
      ) : (
        <View style={styles.placeholder}>
          {query.isPending && query.errorUpdateCount === 0 ? (
            <AnimatedLoader mode="dark" />
          ) : (
            <RetryErrorState
              message={getErrorDetail(query.error) ?? LOAD_ERROR}
              isRetrying={query.isFetching}
              onRetry={refresh}
            />
          )}
        </View>
      )}
    </>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  list: { paddingTop: vs(8), paddingHorizontal: PAGE_PX, paddingBottom: PAGE_PB },
  gap: { height: vs(16) },
  empty: { textAlign: "center" },
  placeholder: { flex: 1, justifyContent: "center" },
});
