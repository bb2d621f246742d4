import { router, Stack } from "expo-router";
import { useRef, useState } from "react";
import { toCompactJalaliDate } from "@/core/format/dates";
import { useParams } from "@/core/navigation";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { DayList } from "@/design/frames/DayList";
import { FilterButton } from "@/design/frames/FilterButton";
import { chosenFilters } from "@/design/frames/FilterScreen";
import { Body } from "@/design/text";
import { DEFAULT_SOURCE_TYPE, type TransactionRecord } from "./api";
import { filtersOfRoute } from "./filters-of-route";
import { transactionKey, useGetTransactionsInfiniteQuery } from "./queries";
import { TransactionDetailsSheet } from "./TransactionDetailsSheet";
import { TransactionListItem } from "./TransactionListItem";

/** The statement of the account, the card or a wallet. */
export function TransactionsPage() {
  const filters = filtersOfRoute(useParams());
  const { sourceType = DEFAULT_SOURCE_TYPE, sourceId, direction, fromDate, toDate } = filters;
  const query = useGetTransactionsInfiniteQuery({
    sourceType,
    sourceId,
    direction,
    fromDate: fromDate && toCompactJalaliDate(fromDate),
    toDate: toDate && toCompactJalaliDate(toDate),
  });

  const sheet = useRef<CommonBottomSheetRef>(null);
  const [chosen, setChosen] = useState<TransactionRecord>();
  const showDetails = (transaction: TransactionRecord) => {
    setChosen(transaction);
    sheet.current?.present();
  };
  return (
    <>
      <Stack.Screen
        options={{
          headerTitle: "لیست تراکنش‌ها",
          headerLeft: () => (
            <FilterButton
              isOn={sourceType !== DEFAULT_SOURCE_TYPE || Boolean(direction ?? fromDate ?? toDate)}
              onPress={() => router.navigate({ pathname: "/transactions/filters", params: chosenFilters(filters) })}
            />
          ),
        }}
      />
      <DayList
        query={query}
        items={query.data}
        momentOf={({ date }) => date}
        keyOf={transactionKey}
        renderItem={(transaction) => (
          <TransactionListItem transaction={transaction} onPress={() => showDetails(transaction)} />
        )}
        empty={
          <Body color="$secondary700" style={{ textAlign: "center" }}>
            تراکنشی یافت نشد.
          </Body>
        }
      />
      <TransactionDetailsSheet ref={sheet} transaction={chosen} />
    </>
  );
}
