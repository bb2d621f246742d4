import type { ReactNode } from "react";
import { View, type ViewProps } from "react-native";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { Skeleton } from "@/design/frames/Skeleton";
import { vs } from "@/design/scale";
import { createStyles, textAtLeft, useTheme } from "@/design/styles";
import { Body, Caption } from "@/design/text";
import { Ball } from "@/icons/Ball";
import { Circle } from "@/icons/Circle";
import type { FixtureRecord } from "./api";
import { formatJalaaliDate, scoreText } from "./match-text";

/** One match: when it begins, who plays, and how it stands. */
export function FixtureItem({ value, style, ...props }: ViewProps & { value: FixtureRecord }) {
  const styles = useStyles();
  const theme = useTheme();
  const { home, away, ongoing, utcTime } = value;
  return (
    <View accessible {...props} style={[styles.fixture, style]}>
      <View style={styles.timeLine}>
        <View style={styles.timeEnd} />
        <Caption color="$grey7">{utcTime === undefined ? "" : formatJalaaliDate(new Date(utcTime))}</Caption>
        {ongoing ? (
          <View style={[styles.timeEnd, styles.live]}>
            <Caption color="$errorNormal">زنده</Caption>
            <Circle size={vs(6)} color={theme.errorNormal} />
          </View>
        ) : (
          <View style={styles.timeEnd} />
        )}
      </View>
      <View style={styles.matchLine}>
        <View style={styles.third}>
          <Body numberOfLines={1} style={textAtLeft}>
            {home?.name}
          </Body>
        </View>
        <View style={[styles.third, styles.centre]}>
          <MemoizeImage source={home?.imagePath} contentFit="contain" style={styles.logo} />
          <Score {...value} />
          <MemoizeImage source={away?.imagePath} contentFit="contain" style={styles.logo} />
        </View>
        <View style={styles.third}>
          <Body numberOfLines={1}>{away?.name}</Body>
        </View>
      </View>
    </View>
  );
}

function Score({ homeScore, awayScore, ongoing, finished, cancelled }: FixtureRecord) {
  const styles = useStyles();
  const theme = useTheme();
  const box = (content: ReactNode, width: number) => <View style={[styles.box, { width: vs(width) }]}>{content}</View>;
  return (
    <View style={styles.score}>
      {cancelled ? box(<Caption color="$secondary700">لغو شد</Caption>, 48) : null}
      {finished || ongoing ? (
        <View role="img" aria-label={scoreText({ homeScore, awayScore }) ?? "نتیجه نامشخص"} style={styles.goals}>
          {box(<Body>{homeScore ?? "-"}</Body>, 24)}
          {box(<Body>{awayScore ?? "-"}</Body>, 24)}
        </View>
      ) : null}
      {finished || ongoing || cancelled ? null : box(<Ball color={theme.grey6} />, 48)}
    </View>
  );
}

export function FixtureItemSkeleton({ style, ...props }: ViewProps) {
  const styles = useStyles();
  return (
    <View {...props} style={[styles.fixture, styles.underlined, style]}>
      <Skeleton width={120} height={16} borderRadius={4} style={styles.centred} />
      <View style={styles.matchLine}>
        <View style={styles.third}>
          <Skeleton width={80} height={18} borderRadius={4} />
        </View>
        <View style={[styles.third, styles.centre]}>
          <Skeleton width={24} height={24} borderRadius={12} />
          <View style={styles.score}>
            <Skeleton width={48} height={32} borderRadius={4} />
          </View>
          <Skeleton width={24} height={24} borderRadius={12} />
        </View>
        <View style={[styles.third, styles.atEnd]}>
          <Skeleton width={80} height={18} borderRadius={4} />
        </View>
      </View>
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  fixture: { gap: vs(12), paddingHorizontal: vs(12), paddingBottom: vs(12) },
  underlined: { borderBottomWidth: 1, borderBottomColor: theme.grey5 },
  timeLine: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  timeEnd: { width: vs(45) },
  live: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-evenly",
    gap: vs(4),
    padding: vs(4),
    borderRadius: vs(8),
    backgroundColor: theme.error1000,
  },
  matchLine: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: vs(12) },
  third: { width: "30%" },
  centre: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: vs(8) },
  centred: { alignSelf: "center" },
  atEnd: { alignItems: "flex-end" },
  logo: { width: vs(24), height: vs(24) },
  score: { flexDirection: "row", justifyContent: "center", gap: vs(2), width: vs(52) },
  goals: { flexDirection: "row", gap: vs(2) },
  box: {
    alignItems: "center",
    justifyContent: "center",
    paddingVertical: vs(6),
    borderRadius: vs(4),
    backgroundColor: theme.grey4,
  },
}));
