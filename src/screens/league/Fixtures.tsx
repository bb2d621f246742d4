import type { UseQueryResult } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";
import { ScrollableFlashList } from "@/design/frames/ScrollableFlashList";
import { UntilLoaded } from "@/design/frames/UntilLoaded";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body } from "@/design/text";
import type { FixtureRecord } from "./api";
import { FixtureItem, FixtureItemSkeleton } from "./FixtureItem";
import { useGetLeagueFixturesQuery, useGetLeagueFutureFixturesQuery, useGetMatchLiveScoreQuery } from "./queries";

/** Each of the two is created anew for another league. */
interface FixturesProps {
  /** Missing where there is no league at all. */
  leagueId: string | undefined;
}

/** The matches being played, whose scores stay live, and the past ones. */
export function Fixtures({ leagueId }: FixturesProps) {
  const query = useGetLeagueFixturesQuery(leagueId);
  useGetMatchLiveScoreQuery(query.data?.flatMap(({ id, ongoing }) => (ongoing && id !== undefined ? [id] : [])) ?? []);
  return <FixturesList items={leagueId ? query.data : []} query={query} />;
}

/** The matches to come. */
export function FutureFixtures({ leagueId }: FixturesProps) {
  const query = useGetLeagueFutureFixturesQuery(leagueId);
  return <FixturesList items={leagueId ? query.data : []} query={query} />;
}

const PAGE_SIZE = 10;

interface FixturesListProps {
  items: FixtureRecord[] | undefined;
  query: UseQueryResult;
}

function FixturesList({ items, query }: FixturesListProps) {
  const styles = useStyles();
  const [pages, setPages] = useState(1);
  if (!items) {
    return (
      <View style={styles.center}>
        <UntilLoaded query={query} loader={<FixturesSkeleton />} />
      </View>
    );
  }
  if (items.length === 0) {
    return (
      <Body color="$secondary700" style={styles.empty}>
        {"موردی یافت نشد "}
      </Body>
    );
  }
  const shown = pages * PAGE_SIZE;
  return (
    <ScrollableFlashList
      data={items.slice(0, shown)}
      keyExtractor={({ id }, at) => String(id ?? `at-${at}`)}
      renderItem={({ item }) => <FixtureItem value={item} style={styles.row} />}
      onEndReachedThreshold={0.5}
      onEndReached={() => {
        if (items.length > shown) setPages(pages + 1);
      }}
      contentContainerStyle={styles.list}
    />
  );
}

export function FixturesSkeleton() {
  const styles = useStyles();
  return (
    <View style={styles.skeletons}>
      {[1, 2, 3, 4].map((key) => (
        <FixtureItemSkeleton key={key} />
      ))}
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  center: { flexGrow: 1, justifyContent: "center" },
  skeletons: { flex: 1, gap: vs(12), paddingHorizontal: PAGE_PX, paddingTop: vs(16) },
  list: { paddingHorizontal: PAGE_PX, paddingVertical: vs(16) },
  row: { marginBottom: vs(12), borderBottomWidth: 1, borderBottomColor: theme.grey5 },
  empty: { paddingVertical: vs(16), textAlign: "center" },
}));
