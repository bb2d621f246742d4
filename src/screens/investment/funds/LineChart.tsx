/*
 * Draws a price series as a smooth curve with a filled area, and shows the label and date of a
 * pressed point. LineChart measures its own width and hands it to Plot, which turns the values
 * into spots with the helpers of chart-shape. The same spots then place the curve, the dots, the
 * touch areas and the tooltip, so these stay aligned. The selection is kept in Plot as an index
 * into the series.
 */
import { useState } from "react";
import { Pressable, View } from "react-native";
import { vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { Body2, Body4 } from "@/design/text";
import { Circle, Path, Svg } from "@/icons/svg";
import { drawArea, drawCurve, placeTooltip, placeValues, type Spot, TOOLTIP_WIDTH } from "./chart-shape";

interface ChartPoint {
  date: string;
  value: number;
  /** The value as the customer reads it. */
  label: string;
}

/** A series of prices, the first at the left; a press on a point tells what it stands for. */
export function LineChart({ data }: { data: ChartPoint[] }) {
  const styles = useStyles();
  // Zero until the first layout, and Plot waits for more than that: at width 0 all spots would
  // share x = 0, which also serves as their key.
  const [width, setWidth] = useState(0);
  return (
    <View style={styles.chart} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View style={styles.drawn}>{width > 0 ? <Plot data={data} width={width} /> : null}</View>
      {/* Time runs from left to right, whichever way the text does. */}
      <View style={[styles.dates, { direction: "ltr" }]}>
        <Body4 color="$textColorLight">{data[0]?.date}</Body4>
        <Body4 color="$textColorLight">{data.at(-1)?.date}</Body4>
      </View>
    </View>
  );
}

/**
 * The full height of the chart, including the TOP band that is kept free above the highest price.
 */
const HEIGHT = vs(200);
const DOT = vs(6);
const TOP = vs(16);
const TOUCH = vs(44);

function Plot({ data, width }: { data: ChartPoint[]; width: number }) {
  const styles = useStyles();
  const theme = useTheme();
  const [selected, setSelected] = useState<number>();

  // Spots count from below the TOP band. The drawing's viewBox starts at -TOP to match, while the
  // touch areas and the tooltip are placed from the real top edge and so add TOP to y.
  const plotHeight = HEIGHT - TOP;
  const spots = placeValues(
    data.map(({ value }) => value),
    { width, height: plotHeight },
  );
  // The gap between neighbouring points: 4 points over a width of 300 lie 100 apart. The lower
  // limit of 1 keeps a single point from dividing by zero.
  const distance = width / Math.max(data.length - 1, 1);
  // If the series gets shorter than the selected index, both lookups give undefined and the
  // tooltip goes away.
  const spot = selected === undefined ? undefined : spots[selected];
  const point = selected === undefined ? undefined : data[selected];

  // A press beside the points clears the selection.
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={() => setSelected(undefined)} style={[styles.plot, { width }]}>
      {/* Wider than the plot, for the dots on its edges. */}
      <Svg
        width={width + 2 * DOT}
        height={HEIGHT + DOT}
        viewBox={`${-DOT} ${-TOP} ${width + 2 * DOT} ${HEIGHT + DOT}`}
        style={styles.drawing}
      >
        <Path d={drawArea(spots, plotHeight)} fill={theme.P900} />
        <Path d={drawCurve(spots, plotHeight)} fill="none" stroke={theme.P200} strokeWidth={3} />
        {spots.map(({ x, y }) => (
          <Circle key={x} cx={x} cy={y} r={Math.min(DOT, distance / 3)} fill={theme.C400} />
        ))}
        {spot ? (
          <Path d={`M${spot.x} ${-TOP}V${plotHeight}`} stroke={theme.primary500} strokeWidth={1} strokeDasharray="5" />
        ) : null}
      </Svg>
      {spots.map(({ x, y }, at) => (
        <Pressable
          key={x}
          role="button"
          aria-label={`${data[at]?.label} ${data[at]?.date}`}
          onPress={() => setSelected(at)}
          style={[styles.touch, placeTouch({ x, y: y + TOP }, distance)]}
        />
      ))}
      {spot && point ? (
        <View style={[styles.tooltip, placeTooltip({ x: spot.x, y: spot.y + TOP }, { width, height: HEIGHT })]}>
          <Body2>{point.label}</Body2>
          <Body4>{point.date}</Body4>
        </View>
      ) : null}
    </Pressable>
  );
}

/** As large as a finger, but no larger than leaves each point of a dense series its own. */
function placeTouch({ x, y }: Spot, distance: number) {
  // With points 10 apart, the area for x = 50 runs from 45 to 55 and meets its neighbours without
  // covering them. The height isn't reduced.
  const width = Math.min(TOUCH, distance);
  return { width, left: x - width / 2, top: y - TOUCH / 2 };
}

/**
 * The drawing starts DOT to the left of the plot because it is that much wider on each side;
 * without the shift the curve would stand beside its touch areas.
 */
const useStyles = createStyles((theme) => ({
  chart: { width: "100%" },
  // The lowest points are pressed over the dates below.
  drawn: { height: HEIGHT, zIndex: 1 },
  plot: { height: HEIGHT, backgroundColor: theme.B900, cursor: "auto" },
  drawing: { position: "absolute", top: 0, left: -DOT },
  touch: { position: "absolute", zIndex: 10, height: TOUCH },
  tooltip: {
    position: "absolute",
    zIndex: 1000,
    minWidth: TOOLTIP_WIDTH,
    padding: vs(12),
    borderRadius: 8,
    backgroundColor: theme.secondaryBackground,
    boxShadow: "0px 2px 4px 0px rgba(0, 0, 0, 0.1)",
  },
  dates: { flexDirection: "row", justifyContent: "space-between", paddingTop: vs(8) },
}));
