import { View } from "react-native";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScrollableFlashList } from "@/design/frames/ScrollableFlashList";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2Semibold } from "@/design/text";
import { useGetLeagueStandingQuery } from "./queries";
import { StandingItem } from "./StandingItem";
import { StandingsSkeleton } from "./StandingsSkeleton";

/** How the teams of a league stand; a cup has a table for each group. */
export function Standings({ leagueId }: { leagueId: string | undefined }) {
  const styles = useStyles();
  const query = useGetLeagueStandingQuery(leagueId);
  if (!leagueId) {
    return (
      <View style={styles.block}>
        <StandingItem data={[]} />
      </View>
    );
  }
  return (
    <OnceLoaded query={query} loader={<StandingsSkeleton />}>
      {({ tables = [] }) => (
        <ScrollableFlashList
          data={tables}
          keyExtractor={({ round }, at) => `${round}-${at}`}
          renderItem={({ item: { round, table } }) => (
            <View style={styles.block}>
              {round ? <Body2Semibold style={styles.title}>{round}</Body2Semibold> : null}
              <StandingItem data={table ?? []} />
            </View>
          )}
        />
      )}
    </OnceLoaded>
  );
}

const useStyles = createStyles((theme) => ({
  block: { gap: vs(4), paddingHorizontal: PAGE_PX, paddingBottom: vs(16) },
  title: { borderBottomWidth: 1, borderBottomColor: theme.grey5 },
}));
