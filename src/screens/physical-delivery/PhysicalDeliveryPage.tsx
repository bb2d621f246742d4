/*
 * Shows the balance of one metal above a paged list of delivery requests, with ways to filter the
 * list and to start a new order. The filters are read from the route params on each render and
 * turned into query params, so replacing the route is enough to change what is listed. The header
 * button hands the same filters on to the filter screen, and the footer button passes the
 * commodity to the first step of an order.
 */
import { router, Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { toCompactJalaliDate } from "@/core/format/dates";
import { useParams } from "@/core/navigation";
import { SecondaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { EmptyState } from "@/design/frames/EmptyState";
import { FilterButton } from "@/design/frames/FilterButton";
import { PagedList } from "@/design/frames/PagedList";
import { PAGE_PX, vs } from "@/design/scale";
import { Heading2 } from "@/design/text";
import { Plus2 } from "@/icons/Plus2";
import { ServiceIntroHeaderButton } from "@/shell/intros/ServiceIntroHeaderButton";
import { commodityOf, getCommodityTitle, getPhysicalDeliveryIntroKey } from "./commodity";
import { filtersOf } from "./filters";
import { PhysicalDeliveryBalance } from "./PhysicalDeliveryBalance";
import { PhysicalDeliveryItem } from "./PhysicalDeliveryItem";
import { useGetPhysicalDeliveryInfiniteQuery } from "./queries";

/** The customer's gold or silver, and what of it was ordered to a branch. */
export function PhysicalDeliveryPage() {
  const filters = filtersOf(useParams());
  const { fromDate, toDate, statuses } = filters;
  // The resolved metal, which the title, the intro button, the balance and a new order use. The
  // raw filters.commodity is kept beside it, because the query must tell a metal that was asked
  // for from one that was filled in.
  const commodity = commodityOf(filters.commodity);
  // Dates are converted only when set, so an absent one goes on as it is and never reaches the
  // converter. Statuses arrive as one string and leave as a list: "A,B" becomes ["A", "B"], and
  // undefined stays undefined.
  const query = useGetPhysicalDeliveryInfiniteQuery({
    params: {
      // Without a metal in the address the requests of both are listed.
      commodity: filters.commodity === commodity ? commodity : undefined,
      fromDate: fromDate && toCompactJalaliDate(fromDate),
      toDate: toDate && toCompactJalaliDate(toDate),
      statuses: statuses?.split(","),
    },
  });
  const order = () =>
    router.navigate({ pathname: "/investment/physical-delivery/new/select-weight", params: { commodity } });

  return (
    <>
      <Stack.Screen
        options={{
          headerTitle: `تحویل فیزیکی ${getCommodityTitle(commodity)}`,
          // The filter button is marked as on for dates or statuses but not for the commodity,
          // which says which metal the page is about. The filters are passed on whole, so that the
          // form opens with the current choice and can give the commodity back.
          headerLeft: () => (
            <>
              <ServiceIntroHeaderButton introKey={getPhysicalDeliveryIntroKey(commodity)} />
              <FilterButton
                isOn={Boolean(fromDate || toDate || statuses)}
                // The two take each other's place, so that back leads to the screen before them.
                onPress={() => router.replace({ pathname: "/investment/physical-delivery/filters", params: filters })}
              />
            </>
          ),
        }}
      />
      <PagedList
        query={query}
        rows={query.data}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <PhysicalDeliveryItem item={item} />}
        canRefresh
        ListHeaderComponent={
          <View style={styles.header}>
            <PhysicalDeliveryBalance commodity={commodity} />
            <Heading2 isHeading>درخواست‌های تحویل</Heading2>
          </View>
        }
        empty={<EmptyState picture="archive-empty">در حال حاضر درخواستی برای تحویل فیزیکی ثبت نکرده‌اید.</EmptyState>}
        contentContainerStyle={styles.list}
      />
      <ScreenFooter>
        <SecondaryButton icon={<Plus2 color="$primary" />} onPress={order}>
          ثبت درخواست
        </SecondaryButton>
      </ScreenFooter>
    </>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: PAGE_PX },
  header: { gap: vs(16), paddingVertical: vs(8) },
});
