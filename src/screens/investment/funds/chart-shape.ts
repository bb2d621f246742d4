import { vs } from "@/design/scale";

export interface Spot {
  x: number;
  y: number;
}

interface Size {
  width: number;
  height: number;
}

/** Spreads the values over the width, between the bottom edge for the lowest and the top edge for the highest. */
export function placeValues(values: number[], { width, height }: Size): Spot[] {
  const lowest = Math.min(...values);
  const range = Math.max(...values) - lowest;
  return values.map((value, at) => ({
    x: values.length > 1 ? (at / (values.length - 1)) * width : width / 2,
    y: range ? height - ((value - lowest) / range) * height : height / 2,
  }));
}

/**
 * A smooth path through the spots (a cardinal spline). It stays between the plot's edges, so that no price seems lower
 * than the lowest.
 */
export function drawCurve(spots: Spot[], height: number): string {
  const bend = (spot: Spot, from: Spot, to: Spot) => {
    const y = spot.y + (to.y - from.y) / 6;
    return `${spot.x + (to.x - from.x) / 6} ${Math.min(Math.max(y, 0), height)}`;
  };
  return spots
    .map((spot, at) => {
      const last = spots[at - 1];
      if (!last) return `M${spot.x} ${spot.y}`;
      const beforeLast = spots[at - 2] ?? spot;
      const next = spots[at + 1] ?? last;
      return `C${bend(last, beforeLast, spot)} ${bend(spot, next, last)} ${spot.x} ${spot.y}`;
    })
    .join("");
}

/** What lies between the curve and the bottom edge. */
export function drawArea(spots: Spot[], height: number): string {
  return `${drawCurve(spots, height)}L${spots.at(-1)?.x} ${height}L${spots[0]?.x} ${height}Z`;
}

export const TOOLTIP_WIDTH = vs(120);
const TOOLTIP_HEIGHT = vs(60);
const EDGE_GAP = vs(16);
const DISTANCE = vs(10);

/** Above the spot, or below it where the top has no room; never over the chart's sides. */
export function placeTooltip({ x, y }: Spot, { width, height }: Size) {
  const hasRoomAbove = y - TOOLTIP_HEIGHT - DISTANCE >= EDGE_GAP;
  return {
    left: Math.max(EDGE_GAP, Math.min(x - TOOLTIP_WIDTH / 2, width - TOOLTIP_WIDTH - EDGE_GAP)),
    ...(hasRoomAbove ? { bottom: height - y + DISTANCE } : { top: y + DISTANCE }),
  };
}
