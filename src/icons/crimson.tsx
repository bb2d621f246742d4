import { useId } from "react";
import { vs } from "@/design/scale";
import { Line } from "./icon";
import { Defs, LinearGradient, Path, Stop, Svg } from "./svg";

interface CrimsonDrawing {
  /** The outline of the part that is filled, and how strongly. */
  shade: string;
  opacity: number;
  line: string;
}

/** A line icon with a faint shade, painted in the bank's crimson from light to dark. */
export function crimsonIcon({ shade, opacity, line }: CrimsonDrawing) {
  return function Icon({ size = vs(24) }: { size?: number }) {
    // Each copy brings its own gradient: browsers can't paint with one that stands in a hidden screen.
    const id = useId();
    const paint = `url(#${id})`;
    return (
      <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
        <Crimson id={id} end={20} />
        <Path fill={paint} fillOpacity={opacity} d={shade} />
        <Line color={paint} d={line} />
      </Svg>
    );
  };
}

export function Crimson({ id, end }: { id: string; end: number }) {
  return (
    <Defs>
      <LinearGradient id={id} x1={end / 5} y1={end / 5} x2={end} y2={end} gradientUnits="userSpaceOnUse">
        <Stop offset="0" stopColor="#CD5C63" />
        <Stop offset="1" stopColor="#81040B" />
      </LinearGradient>
    </Defs>
  );
}
