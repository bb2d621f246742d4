import type { ReactNode } from "react";
import { View } from "react-native";
import { Table } from "@/design/frames/Table";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Caption } from "@/design/text";
import type { StandingRowRecord } from "./api";
import { GoalDiffCell, IndexCell, PlayedCell, PointsCell, PositionChangeIndicator, TeamCell } from "./StandingCells";

interface Column {
  id: string;
  title: string;
  /** The title is for screen readers only: there is no room for it. */
  isTitleUnseen?: boolean;
  /** The team takes the room that the others leave. */
  width?: number;
  Cell: (row: StandingRowRecord) => ReactNode;
}

const columns: Column[] = [
  { id: "idx", title: "ردیف", width: 50, Cell: IndexCell },
  {
    id: "differenceToLast",
    title: "تغییر رتبه",
    isTitleUnseen: true,
    width: 26,
    Cell: (row) => <PositionChangeIndicator diff={row.differenceToLast} />,
  },
  { id: "team", title: "تیم", Cell: TeamCell },
  { id: "played", title: "بازی", width: 50, Cell: PlayedCell },
  { id: "goalConDiff", title: "تفاضل", width: 50, Cell: GoalDiffCell },
  { id: "pts", title: "امتیاز", width: 50, Cell: PointsCell },
];

interface StandingFrameProps {
  header: (column: Column) => ReactNode;
  rows: { isHighlighted?: boolean; cell: (column: Column) => ReactNode }[];
  /** Tints every other row. */
  striped?: boolean;
}

/** The grid of the standings, whether they have come or not. */
export function StandingFrame({ header, rows, striped = false }: StandingFrameProps) {
  const styles = useStyles();
  const widthOf = ({ width }: Column) => (width ? { width: vs(width) } : styles.rest);
  return (
    <Table cellHeight={vs(32)} style={styles.table}>
      <Table.Head>
        <Table.Row style={styles.header}>
          {columns.map((column) => (
            <Table.HeaderCell key={column.id} style={[styles.cell, widthOf(column)]}>
              {header(column)}
            </Table.HeaderCell>
          ))}
        </Table.Row>
      </Table.Head>
      <Table.Body>
        {rows.map(({ isHighlighted, cell }, at) => (
          <Table.Row
            key={at}
            style={[styles.row, striped && at % 2 === 0 && styles.tinted, isHighlighted && styles.highlighted]}
          >
            {columns.map((column) => (
              <Table.Cell
                key={column.id}
                alignCells={column.width ? undefined : { x: "start", y: "center" }}
                style={[styles.cell, widthOf(column)]}
              >
                {cell(column)}
              </Table.Cell>
            ))}
          </Table.Row>
        ))}
      </Table.Body>
    </Table>
  );
}

/** One table of the standings. */
export function StandingItem({ data }: { data: StandingRowRecord[] }) {
  return (
    <StandingFrame
      striped
      header={({ title, isTitleUnseen }) =>
        isTitleUnseen ? <View role="img" aria-label={title} /> : <Caption color="$color11">{title}</Caption>
      }
      rows={data.map((row) => ({
        isHighlighted: row.team?.isHighlighted,
        cell: ({ Cell }) => <Cell {...row} />,
      }))}
    />
  );
}

const useStyles = createStyles((theme) => ({
  table: { borderWidth: 0, overflow: "hidden" },
  header: { height: vs(32), alignItems: "center" },
  cell: { paddingHorizontal: vs(8) },
  rest: { flex: 1 },
  row: { height: vs(32), borderTopWidth: 0.5, borderColor: theme.grey5, backgroundColor: theme.background },
  tinted: { backgroundColor: theme.secondary900 },
  highlighted: { backgroundColor: theme.primary500 },
}));
