import { createContext, useContext } from "react";
import { View, type FlexAlignType, type ViewProps, type ViewStyle } from "react-native";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { tokens } from "@/design/theme";

type Place = "start" | "center" | "end";
/** Where a cell's content stands: `x` along the row, `y` across it. */
interface CellAlignment {
  x: Place;
  y: Place;
}
/** Where a row or a cell lies, which decides on its dividing line. */
type Location = "first" | "middle" | "last";

interface TableSettings {
  cellWidth: number;
  cellHeight: number;
  alignHeaderCells: CellAlignment;
  alignCells: CellAlignment;
}

const defaults: TableSettings = {
  cellWidth: tokens.size["8"],
  cellHeight: tokens.size["8"],
  alignHeaderCells: { x: "start", y: "center" },
  alignCells: { x: "center", y: "center" },
};
const SettingsContext = createContext(defaults);

const flexPlace = (place: Place) => (place === "center" ? place : (`flex-${place}` as const));

function contentPlace({ x, y }: CellAlignment): ViewStyle {
  return { justifyContent: flexPlace(x), alignItems: flexPlace(y) satisfies FlexAlignType };
}

/** A grid of cells. What is set here holds for every cell that doesn't say otherwise. */
export function Table({
  cellWidth,
  cellHeight,
  alignHeaderCells,
  alignCells,
  style,
  ...props
}: ViewProps & Partial<TableSettings>) {
  const styles = useStyles();
  const settings = {
    cellWidth: cellWidth ?? defaults.cellWidth,
    cellHeight: cellHeight ?? defaults.cellHeight,
    alignHeaderCells: alignHeaderCells ?? defaults.alignHeaderCells,
    alignCells: alignCells ?? defaults.alignCells,
  };
  return (
    <SettingsContext value={settings}>
      <View role="table" {...props} style={[styles.table, style]} />
    </SettingsContext>
  );
}

function RowGroup(props: ViewProps) {
  return <View role="rowgroup" {...props} />;
}

function TableRow({ rowLocation, style, ...props }: ViewProps & { rowLocation?: Location }) {
  const styles = useStyles();
  const hasLine = rowLocation === "first" || rowLocation === "middle";
  // A phone's screen reader knows no tables: cell by cell, nobody could tell to whom a figure belongs.
  return <View accessible role="row" {...props} style={[styles.row, hasLine && styles.lineBelow, style]} />;
}

interface HeaderCellProps extends ViewProps, Partial<Pick<TableSettings, "cellWidth" | "alignHeaderCells">> {
  cellLocation?: Location;
}

function HeaderCell({ cellLocation, cellWidth, alignHeaderCells, style, ...props }: HeaderCellProps) {
  const styles = useStyles();
  const settings = useContext(SettingsContext);
  return (
    <View
      role="columnheader"
      {...props}
      style={[
        styles.headerCell,
        contentPlace(alignHeaderCells ?? settings.alignHeaderCells),
        { width: cellWidth ?? settings.cellWidth },
        isAfterAnother(cellLocation) && styles.headerLine,
        style,
      ]}
    />
  );
}

interface CellProps extends ViewProps, Partial<Omit<TableSettings, "alignHeaderCells">> {
  cellLocation?: Location;
}

function Cell({ cellLocation, cellWidth, cellHeight, alignCells, style, ...props }: CellProps) {
  const styles = useStyles();
  const settings = useContext(SettingsContext);
  return (
    <View
      role="cell"
      {...props}
      style={[
        styles.row,
        contentPlace(alignCells ?? settings.alignCells),
        { width: cellWidth ?? settings.cellWidth, minHeight: cellHeight ?? settings.cellHeight },
        isAfterAnother(cellLocation) && styles.cellLine,
        style,
      ]}
    />
  );
}

const isAfterAnother = (location?: Location) => location === "middle" || location === "last";

Table.Head = RowGroup;
Table.Body = RowGroup;
Table.Foot = RowGroup;
Table.Row = TableRow;
Table.HeaderCell = HeaderCell;
Table.Cell = Cell;

const useStyles = createStyles((theme) => ({
  table: { backgroundColor: theme.background, borderWidth: 1, borderColor: theme.borderColor },
  row: { flexDirection: "row", borderColor: theme.borderColor },
  lineBelow: { borderBottomWidth: 0.5 },
  headerCell: { flexDirection: "row", paddingVertical: vs(8), borderColor: theme.borderColor },
  headerLine: { borderLeftWidth: 1 },
  cellLine: { borderLeftWidth: 0.5 },
}));
