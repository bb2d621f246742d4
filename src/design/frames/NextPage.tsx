import type { UseInfiniteQueryResult } from "@tanstack/react-query";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { SecondaryButton } from "@/design/controls/Button";
import { vs } from "@/design/scale";
import { AnimatedLoader } from "./Loaders";

interface NextPageProps {
  query: Pick<
    UseInfiniteQueryResult<unknown>,
    "data" | "hasNextPage" | "isFetchingNextPage" | "isFetchNextPageError" | "fetchNextPage"
  >;
}

/** Stands under a list that loads page by page: a page that fails must not pass for the list's end. */
export function NextPage({ query }: NextPageProps) {
  const { data, hasNextPage, isFetchingNextPage, isFetchNextPageError } = query;
  // A refresh takes the failure away, but a list whose data stay the same doesn't tell again that its end is near.
  const [cutOff, setCutOff] = useState<unknown>();
  if (isFetchNextPageError && cutOff !== data) setCutOff(data);
  if (isFetchingNextPage) return <AnimatedLoader mode="dark" style={styles.loader} />;
  if (!hasNextPage || cutOff !== data) return null;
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
