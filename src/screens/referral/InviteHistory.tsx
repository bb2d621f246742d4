/*
 * Draws the framed list of sign-ups and moves it through its states: placeholders on the first
 * load, UntilLoaded while there is still no data, then the list itself. The list, its footer and
 * the pull to refresh all work on one infinite query. Rows and placeholders share the styles at
 * the bottom, so the frame keeps its layout when real lines take the place of the placeholders.
 */
import { useState } from "react";
import { View } from "react-native";
import { nextPageOf } from "@/core/paging";
import { NextPage } from "@/design/frames/NextPage";
import { ScrollableFlashList } from "@/design/frames/ScrollableFlashList";
import { Skeleton } from "@/design/frames/Skeleton";
import { isFirstLoad, UntilLoaded } from "@/design/frames/UntilLoaded";
import { vs } from "@/design/scale";
import { createStyles, textAtLeft } from "@/design/styles";
import { Body, Body2Semibold, Caption } from "@/design/text";
import type { ReferralStatsItem } from "./api";
import { useGetStatsInfiniteQuery } from "./queries";

/** Who has signed up with the customer's code. */
export function InviteHistory() {
  const styles = useStyles();
  const query = useGetStatsInfiniteQuery();
  // Joins the loaded pages into one array in their order. It stays undefined until a page has
  // arrived, which is how the frame tells "nothing loaded" from "loaded, but nobody has signed
  // up": the latter is an empty array and reaches the list's own empty text.
  const signUps = query.data?.pages.flat();
  // True only during a pull to refresh. The rows are then drawn as placeholders although the old
  // data is still there; the list gets the flag as extraData too, since its data alone does not
  // change when the flag does.
  const [isPulled, setIsPulled] = useState(false);
  const refresh = async () => {
    setIsPulled(true);
    await query.refetch();
    setIsPulled(false);
  };
  // Must stay below the hooks: returning before one of them would change their number between
  // renders.
  if (isFirstLoad(query)) return <HistorySkeleton />;
  return (
    <View style={styles.frame}>
      <Body2Semibold isHeading style={styles.title}>
        تاریخچه دعوت دوستان
      </Body2Semibold>
      {signUps ? (
        <ScrollableFlashList
          disableBorderTop
          disableBorderBottom
          data={signUps}
          extraData={isPulled}
          keyExtractor={({ id }, at) => id || String(at)}
          renderItem={({ item }) => (isPulled ? <LineSkeleton /> : <SignUpLine {...item} />)}
          ListEmptyComponent={<Body style={styles.empty}>موردی یافت نشد </Body>}
          ListFooterComponent={<NextPage query={query} />}
          onEndReached={nextPageOf(query)}
          onEndReachedThreshold={0.5}
          onRefresh={refresh}
        />
      ) : (
        <UntilLoaded query={query} compact />
      )}
    </View>
  );
}

/** Runs left to right: the day at the left edge, the number at the right. */
function SignUpLine({ joinedAt, maskedPhone, statusName }: ReferralStatsItem) {
  const styles = useStyles();
  return (
    <View accessible style={styles.line}>
      <Body>{joinedAt}</Body>
      <View style={styles.friend}>
        {statusName ? <Caption color="$textColorLight">{statusName}</Caption> : null}
        <Caption style={styles.phone}>{maskedPhone}</Caption>
      </View>
    </View>
  );
}

function LineSkeleton() {
  const styles = useStyles();
  return (
    <View style={styles.line}>
      <Skeleton width={70} height={16} borderRadius={4} />
      <Skeleton width={110} height={16} borderRadius={4} />
    </View>
  );
}

/**
 * Stands in the same frame as the loaded list. Its skeleton style comes second in the array, so
 * its border colour wins over the frame's.
 */
function HistorySkeleton() {
  const styles = useStyles();
  return (
    <View style={[styles.frame, styles.skeleton]}>
      <View style={styles.title}>
        <Skeleton fullWidth height={20} borderRadius={4} />
      </View>
      <LineSkeleton />
      <LineSkeleton />
      <LineSkeleton />
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  frame: { flex: 1, overflow: "hidden", borderWidth: 1, borderRadius: vs(10), borderColor: theme.secondary800 },
  skeleton: { borderColor: theme.secondary900 },
  title: { padding: vs(12), borderBottomWidth: 1, borderBottomColor: theme.secondary800 },
  line: {
    flexDirection: "row-reverse",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: vs(40),
    paddingHorizontal: vs(12),
  },
  friend: { width: "70%", flexDirection: "row-reverse", alignItems: "center", justifyContent: "flex-end", gap: vs(8) },
  phone: { writingDirection: "ltr", ...textAtLeft },
  empty: { paddingVertical: vs(16), textAlign: "center" },
}));
