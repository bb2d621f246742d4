import { View } from "react-native";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body, Caption, type TextStyleProps } from "@/design/text";
import type { StandingRowRecord } from "./api";

const onHighlight = ({ team }: StandingRowRecord) => (team?.isHighlighted ? "$white" : undefined);

/** A figure whose sign stands on the left of its digits. */
function Figure(props: TextStyleProps) {
  const styles = useStyles();
  return <Caption {...props} style={styles.figure} />;
}

export const IndexCell = (row: StandingRowRecord) => <Body color={onHighlight(row) ?? "$color12"}>{row.idx}</Body>;

export const PlayedCell = (row: StandingRowRecord) => <Figure color={onHighlight(row)}>{row.played}</Figure>;

export const GoalDiffCell = (row: StandingRowRecord) => (
  <Figure color={onHighlight(row)}>{row.goalConDiff > 0 ? `+${row.goalConDiff}` : row.goalConDiff}</Figure>
);

export const PointsCell = (row: StandingRowRecord) => <Figure color={onHighlight(row) ?? "$color12"}>{row.pts}</Figure>;

export function TeamCell(row: StandingRowRecord) {
  const styles = useStyles();
  return (
    <View style={styles.team}>
      <View style={styles.tile}>
        {row.team?.imagePath ? (
          <MemoizeImage source={row.team.imagePath} contentFit="contain" style={styles.logo} />
        ) : null}
      </View>
      <Caption numberOfLines={1} color={onHighlight(row)} style={styles.name}>
        {row.team?.name}
      </Caption>
    </View>
  );
}

/** Whether the team has climbed since the last standings, kept its place or fallen. */
export function PositionChangeIndicator({ diff }: { diff: number | undefined }) {
  const styles = useStyles();
  const hasClimbed = diff !== undefined && diff > 0;
  const mark = diff === 0 ? styles.level : [styles.triangle, hasClimbed ? styles.up : styles.down];
  const name = diff === 0 ? "بدون تغییر" : hasClimbed ? "صعود" : "نزول";
  return (
    <View role="img" aria-label={name} style={styles.change}>
      <View style={mark} />
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  figure: { writingDirection: "ltr" },
  team: { flex: 1, flexDirection: "row", alignItems: "center", gap: vs(8) },
  tile: {
    width: vs(16),
    height: vs(16),
    borderRadius: vs(10),
    borderWidth: 0.5,
    borderColor: theme.grey6,
    backgroundColor: theme.primary500,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
  },
  logo: { width: vs(16), height: vs(16) },
  name: { flex: 1 },
  change: { width: 12, height: 12, alignItems: "center", justifyContent: "center" },
  level: { width: vs(9), height: vs(2), borderRadius: 1, backgroundColor: theme.grey6 },
  triangle: { width: 0, height: 0, borderLeftWidth: 4, borderRightWidth: 4, borderColor: "transparent" },
  up: { borderBottomWidth: 6, borderBottomColor: theme.successNormal },
  down: { borderTopWidth: 6, borderTopColor: theme.errorNormal },
}));
