import type { UseInfiniteQueryResult } from "@tanstack/react-query";
import { StyleSheet } from "react-native";
import { SecondaryButton } from "@/design/controls/Button";
import { vs } from "@/design/scale";
import { AnimatedLoader } from "./Loaders";

interface NextPageProps {
  query: Pick<UseInfiniteQueryResult, "isFetchingNextPage" | "isFetchNextPageError" | "fetchNextPage">;
}

/** Stands under a list that loads page by page: a page that fails must not pass for the list's end. */
export function NextPage({ query }: NextPageProps) {
  if (query.isFetchingNextPage) return <AnimatedLoader mode="dark" style={styles.loader} />;
  if (!query.isFetchNextPageError) return null;
  return (
    <SecondaryButton onPress={() => void query.fetchNextPage()} style={styles.retry}>
      تلاش دوباره
    </SecondaryButton>
  );
}

const styles = StyleSheet.create({
  loader: { paddingVertical: vs(16) },
  retry: { alignSelf: "center", marginVertical: vs(16), paddingHorizontal: vs(24) },
});
