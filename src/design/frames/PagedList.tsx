import type { UseInfiniteQueryResult } from "@tanstack/react-query";
import { type ReactNode, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { nextPageOf } from "@/core/paging";
import { vs } from "@/design/scale";
import { NextPage } from "./NextPage";
import { ScrollableFlashList, type ScrollableFlashListProps } from "./ScrollableFlashList";
import { ScrollableYStack } from "./ScrollableYStack";
import { movingDots, UntilLoaded } from "./UntilLoaded";

export interface PagedListProps<Row> extends Omit<ScrollableFlashListProps<Row>, "data" | "onRefresh"> {
  query: UseInfiniteQueryResult<unknown>;
  /** What is shown of the query's answers; nothing before the first one. */
  rows: Row[] | undefined;
  /** Stands in for the list when there is nothing to list. */
  empty: ReactNode;
  loader?: ReactNode;
  /** On the phone, pulling the list down asks for it anew. */
  canRefresh?: boolean;
}

/** A long list that loads page by page: what stands stays when a later page fails. */
export function PagedList<Row>({
  query,
  rows = [],
  empty,
  loader = movingDots,
  canRefresh = false,
  ...list
}: PagedListProps<Row>) {
  const { hasNextPage, isFetching, isError, fetchNextPage, refetch } = query;

  // A page of which nothing is listed must not pass for the whole list.
  const seeksFirst = rows.length === 0 && hasNextPage && !isError;
  useEffect(() => {
    if (seeksFirst && !isFetching) void fetchNextPage();
  }, [seeksFirst, isFetching, fetchNextPage]);

  const placeholder = () => {
    if (seeksFirst) return loader;
    return query.isSuccess ? empty : <UntilLoaded query={query} loader={loader} />;
  };

  const onRefresh = canRefresh ? () => refetch() : undefined;
  if (rows.length === 0 && !list.ListHeaderComponent) {
    return (
      <ScrollableYStack onRefresh={onRefresh} style={styles.placeholder}>
        {placeholder()}
      </ScrollableYStack>
    );
  }
  return (
    <ScrollableFlashList
      {...list}
      onRefresh={onRefresh}
      data={rows}
      onEndReached={nextPageOf(query)}
      onEndReachedThreshold={0.5}
      ListEmptyComponent={<View style={styles.underHeader}>{placeholder()}</View>}
      ListFooterComponent={<NextPage query={query} />}
    />
  );
}

const styles = StyleSheet.create({
  placeholder: { flexGrow: 1, justifyContent: "center" },
  underHeader: { paddingVertical: vs(24) },
});
