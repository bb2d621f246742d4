import type { Ref } from "react";

export interface Point {
  x: number;
  y: number;
}
/** What one touch of the finger draws. */
export type Stroke = Point[];

export interface SignatureInkRef {
  clear: () => void;
  isEmpty: () => boolean;
  /** The drawing as a PNG, cut to its size; without the prefix of a data URI. */
  toBase64: () => Promise<string>;
}

export interface SignatureInkProps {
  ref?: Ref<SignatureInkRef>;
  onStrokesChange: (drawing: { isEmpty: boolean }) => void;
}

export const PEN_WIDTH = 3;
/** White paper that is left around the drawing. */
const MARGIN = 8;

/** Path data of curves that meet halfway between the points, where both run in the same direction: it has no corners. */
export function pathOf(stroke: Stroke): string {
  const [start, ...rest] = stroke;
  if (!start) return "";
  const curves = rest.map((point, at) => {
    const next = rest[at + 1] ?? point;
    return `Q${point.x} ${point.y} ${(point.x + next.x) / 2} ${(point.y + next.y) / 2}`;
  });
  // A dot has to have some length to be drawn everywhere.
  return `M${start.x} ${start.y}${curves.join("") || "h0.1"}`;
}

/** The paper that the drawing takes up. */
export function frameOf(strokes: Stroke[]) {
  const points = strokes.flat();
  // In a loop: a long drawing has more points than a function may have arguments.
  const reach = (side: keyof Point, pick: (...values: number[]) => number) =>
    points.reduce((furthest, point) => pick(furthest, point[side]), points[0]?.[side] ?? 0);
  const left = Math.floor(reach("x", Math.min)) - MARGIN;
  const top = Math.floor(reach("y", Math.min)) - MARGIN;
  const width = Math.ceil(reach("x", Math.max)) + MARGIN - left;
  const height = Math.ceil(reach("y", Math.max)) + MARGIN - top;
  return { left, top, width, height };
}
