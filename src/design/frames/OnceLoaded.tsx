import type { UseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { ApiResponse } from "@/core/api/client";
import { UntilLoaded } from "./UntilLoaded";

interface OnceLoadedProps<Payload> {
  query: UseQueryResult<ApiResponse<Payload | null | undefined>>;
  /** For content whose outlines are known. */
  loader?: ReactNode;
  children: (payload: Payload) => ReactNode;
}

/**
 * A screen's content, which needs a query's payload. Until that comes the loader stands in its place, after a failure
 * the way to try again; what once stands stays when it can't be refreshed.
 */
export function OnceLoaded<Payload>({ query, loader, children }: OnceLoadedProps<Payload>) {
  const payload = query.data?.data.data;
  if (payload != null) return children(payload);
  return (
    <View style={styles.center}>
      <UntilLoaded query={query} loader={loader} />
    </View>
  );
}

const styles = StyleSheet.create({ center: { flexGrow: 1, justifyContent: "center" } });
