import type { UseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { getErrorDetail } from "@/core/api/client";
import { GeneralLoading } from "@/design/frames/Loaders";
import { RetryErrorState } from "@/design/frames/RetryErrorState";

interface CreditQueryStateProps {
  query: Pick<UseQueryResult, "isLoading" | "isError" | "error" | "isRefetching" | "refetch">;
  /** False also for an address without its id, whose query never runs. */
  hasData: boolean;
  children: ReactNode;
}

/**
 * Loader, way to try again, or the page. What a loan costs may have changed, so that nothing stays on screen that can't be
 * refreshed.
 */
export function CreditQueryState({ query, hasData, children }: CreditQueryStateProps) {
  if (query.isLoading) {
    return (
      <View style={styles.filling}>
        <GeneralLoading />
      </View>
    );
  }
  if (!query.isError && hasData) return children;
  return (
    <RetryErrorState
      message={getErrorDetail(query.error) ?? "در دریافت اطلاعات مشکلی پیش آمده است"}
      isRetrying={query.isRefetching}
      onRetry={() => void query.refetch()}
      style={styles.filling}
    />
  );
}

const styles = StyleSheet.create({ filling: { flex: 1 } });
