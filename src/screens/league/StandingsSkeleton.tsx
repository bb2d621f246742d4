import { StyleSheet, View } from "react-native";
import { Skeleton } from "@/design/frames/Skeleton";
import { PAGE_PX, vs } from "@/design/scale";
import { StandingFrame } from "./StandingItem";

/** The widths of the bars in each column. */
const headerBars = new Map([
  ["idx", 30],
  ["team", 40],
  ["played", 30],
  ["goalConDiff", 35],
  ["pts", 35],
]);
const cellBars = new Map([
  ["idx", 20],
  ["differenceToLast", 12],
  ["played", 20],
  ["goalConDiff", 24],
  ["pts", 20],
]);

const bar = (width: number | undefined) => (width ? <Skeleton width={width} height={12} /> : null);

const team = (
  <View style={{ flexDirection: "row", alignItems: "center", gap: vs(8) }}>
    <Skeleton width={16} height={16} borderRadius={10} />
    {bar(100)}
  </View>
);

const row = { cell: ({ id }: { id: string }) => (id === "team" ? team : bar(cellBars.get(id))) };
const rows = Array.from({ length: 8 }, () => row);

export function StandingsSkeleton() {
  return (
    <View aria-hidden style={styles.block}>
      <Skeleton width={120} height={16} />
      <StandingFrame header={({ id }) => bar(headerBars.get(id))} rows={rows} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { flex: 1, gap: vs(4), paddingHorizontal: PAGE_PX } });
