import type { UseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { type ApiResponse, getErrorDetail } from "@/core/api/client";
import { getErrorState } from "@/core/api/error-state";
import { AnimatedLoader } from "./Loaders";
import { RetryErrorState } from "./RetryErrorState";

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
export function OnceLoaded<Payload>({
  query,
  loader = <AnimatedLoader mode="dark" />,
  children,
}: OnceLoadedProps<Payload>) {
  const payload = query.data?.data.data;
  if (payload != null) return children(payload);
  return (
    <View style={styles.center}>
      {/* A retry after a failed first load is a first load again; its button goes on showing it. */}
      {query.isPending && query.errorUpdateCount === 0 ? (
        loader
      ) : (
        <RetryErrorState
          message={getErrorDetail(query.error) ?? getErrorState(query).errorMessage}
          isRetrying={query.isFetching}
          onRetry={() => void query.refetch()}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ center: { flexGrow: 1, justifyContent: "center" } });
