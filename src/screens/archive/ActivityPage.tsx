import { router, Stack } from "expo-router";
import { toCompactJalaliDate } from "@/core/format/dates";
import { useParams } from "@/core/navigation";
import { DayList } from "@/design/frames/DayList";
import { EmptyState } from "@/design/frames/EmptyState";
import { FilterButton } from "@/design/frames/FilterButton";
import { chosenFilters } from "@/design/frames/FilterScreen";
import { ActivityItem } from "./ActivityItem";
import { useGetArchiveInfiniteQuery } from "./queries";

const FILTERS = ["fromDate", "toDate", "serviceTypes", "types"];

/** The receipts of everything that the customer has done in the app. */
export function ActivityPage() {
  const params = chosenFilters(useParams());
  const filters = Object.fromEntries(FILTERS.flatMap((name) => (params[name] ? [[name, params[name]]] : [])));
  const { fromDate, toDate } = params;
  const query = useGetArchiveInfiniteQuery({
    params: {
      ...params,
      ...(fromDate && { fromDate: toCompactJalaliDate(fromDate) }),
      ...(toDate && { toDate: toCompactJalaliDate(toDate) }),
    },
  });
  return (
    <>
      <Stack.Screen
        options={{
          headerTitle: "تاریخچه فعالیت‌ها",
          headerLeft: () => (
            <FilterButton
              isOn={Object.keys(filters).length > 0}
              // The two take each other's place, so that back leads to the screen before them.
              onPress={() => router.replace({ pathname: "/archive/filters", params: filters })}
            />
          ),
        }}
      />
      <DayList
        query={query}
        items={query.data}
        momentOf={({ createdAt }) => createdAt}
        keyOf={({ id, transactions }) => id || transactions.map((one) => one.id).join("-")}
        renderItem={(record) => <ActivityItem record={record} />}
        canRefresh
        empty={<EmptyState picture="archive-empty">در حال حاضر فعالیتی برای شما ثبت نشده است.</EmptyState>}
      />
    </>
  );
}
