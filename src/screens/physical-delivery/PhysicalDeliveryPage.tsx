import { router, Stack, useLocalSearchParams } from "expo-router";
import { StyleSheet, View } from "react-native";
import { getErrorDetail } from "@/core/api/client";
import { LOAD_ERROR } from "@/core/api/error-state";
import { toCompactJalaliDate } from "@/core/format/dates";
import { ASSET_PREFIX } from "@/core/settings";
import { IconButton, SecondaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { ScrollableFlashList } from "@/design/frames/ScrollableFlashList";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2, Heading2 } from "@/design/text";
import { Filter } from "@/icons/Filter";
import { FilterOn } from "@/icons/FilterOn";
import { Plus2 } from "@/icons/Plus2";
import { ServiceIntroHeaderButton } from "@/shell/intros/ServiceIntroHeaderButton";
import { commodityOf, getCommodityTitle, getPhysicalDeliveryIntroKey } from "./commodity";
import { filtersOf } from "./filters";
import { PhysicalDeliveryBalance } from "./PhysicalDeliveryBalance";
import { PhysicalDeliveryItem } from "./PhysicalDeliveryItem";
import { useGetPhysicalDeliveryInfiniteQuery } from "./queries";

/** The customer's gold or silver, and what of it was ordered to a branch. */
export function PhysicalDeliveryPage() {
  const filters = filtersOf(useLocalSearchParams());
  const { fromDate, toDate, statuses } = filters;
  const commodity = commodityOf(filters.commodity);
  const query = useGetPhysicalDeliveryInfiniteQuery({
    params: {
      // Without a metal in the address the requests of both are listed.
      commodity: filters.commodity === commodity ? commodity : undefined,
      fromDate: fromDate && toCompactJalaliDate(fromDate),
      toDate: toDate && toCompactJalaliDate(toDate),
      statuses: statuses?.split(","),
    },
  });
  const { data, hasNextPage, isFetchingNextPage, fetchNextPage, refetch } = query;

  const placeholder = () => {
    if (query.isPending && query.errorUpdateCount === 0) return <AnimatedLoader mode="dark" style={styles.loader} />;
    if (query.isSuccess) return <Empty />;
    const message = getErrorDetail(query.error) ?? LOAD_ERROR;
    return <RetryErrorState message={message} isRetrying={query.isFetching} onRetry={() => void refetch()} />;
  };

  const FilterIcon = fromDate || toDate || statuses ? FilterOn : Filter;
  const openFilters = () => router.replace({ pathname: "/investment/physical-delivery/filters", params: filters });
  return (
    <>
      <Stack.Screen
        options={{
          headerTitle: `تحویل فیزیکی ${getCommodityTitle(commodity)}`,
          headerLeft: () => (
            <>
              <ServiceIntroHeaderButton introKey={getPhysicalDeliveryIntroKey(commodity)} />
              <IconButton aria-label="فیلترها" onPress={openFilters}>
                <FilterIcon color="$P200" />
              </IconButton>
            </>
          ),
        }}
      />
      <ScrollableFlashList
        data={data?.pages.flat()}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <View style={styles.item}>
            <PhysicalDeliveryItem item={item} />
          </View>
        )}
        ListHeaderComponent={
          <View style={styles.header}>
            <PhysicalDeliveryBalance commodity={commodity} />
            <Heading2>درخواست‌های تحویل</Heading2>
          </View>
        }
        ListEmptyComponent={placeholder()}
        ListFooterComponent={isFetchingNextPage ? <AnimatedLoader mode="dark" style={styles.loader} /> : null}
        onEndReached={() => {
          if (hasNextPage && !isFetchingNextPage) void fetchNextPage();
        }}
        onEndReachedThreshold={0.5}
        onRefresh={() => void refetch()}
        refreshing={query.isRefetching}
        contentContainerStyle={styles.list}
      />
      <ScreenFooter>
        <SecondaryButton
          icon={<Plus2 color="$primary" />}
          onPress={() =>
            router.navigate({ pathname: "/investment/physical-delivery/new/select-weight", params: { commodity } })
          }
        >
          ثبت درخواست
        </SecondaryButton>
      </ScreenFooter>
    </>
  );
}

function Empty() {
  return (
    <View style={styles.empty}>
      <MemoizeImage source={{ uri: `${ASSET_PREFIX}/icons/pages/archive-empty.svg` }} style={styles.picture} />
      <Body2 style={styles.emptyText}>در حال حاضر درخواستی برای تحویل فیزیکی ثبت نکرده‌اید.</Body2>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: PAGE_PX },
  header: { gap: vs(16), paddingTop: vs(8), paddingBottom: vs(8) },
  item: { paddingBottom: vs(8) },
  loader: { paddingVertical: vs(16) },
  empty: { alignItems: "center", gap: vs(16), paddingVertical: vs(24) },
  picture: { width: vs(128), height: vs(128) },
  emptyText: { textAlign: "center" },
});
