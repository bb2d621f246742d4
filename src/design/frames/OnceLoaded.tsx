import type { UseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { isFirstLoad, UntilLoaded } from "./UntilLoaded";

interface OnceLoadedProps<Payload> {
  query: UseQueryResult<Payload | null | undefined>;
  /** For content whose outlines are known: it stands exactly where the content will. */
  loader?: ReactNode;
  /** For a part of a page: the failure leaves room for the others. */
  compact?: boolean;
  children: (payload: Payload) => ReactNode;
}

/**
 * Content that needs a query's payload. Until that comes the loader stands in its place, after a failure the way to try
 * again; what once stands stays when it can't be refreshed.
 */
export function OnceLoaded<Payload>({ query, loader, compact, children }: OnceLoadedProps<Payload>) {
  if (query.data != null) return children(query.data);
  if (loader && isFirstLoad(query)) return loader;
  return (
    <View style={styles.center}>
      <UntilLoaded query={query} compact={compact} />
    </View>
  );
}

const styles = StyleSheet.create({ center: { flexGrow: 1, justifyContent: "center" } });
