/*
 * Strokes the two halves of a chain link with one gradient, the second half at half opacity. The
 * gradient uses the icon's own coordinates, from 3,3 to 21,21, so both halves share a single
 * diagonal sweep.
 */
import { useId } from "react";
import { vs } from "@/design/scale";
import { Line } from "./icon";
import { Defs, LinearGradient, Stop, Svg, type SvgProps } from "./svg";

export function Link({ size = vs(24), ...root }: SvgProps & { size?: number }) {
  // The id links this instance's strokes to its own gradient, through the url string passed as a
  // colour.
  const id = useId();
  const paint = `url(#${id})`;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" {...root}>
      <Defs>
        <LinearGradient id={id} x1="3" y1="3" x2="21" y2="21" gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor="#5C6170" />
          <Stop offset="1" stopColor="#2E3038" />
        </LinearGradient>
      </Defs>
      <Line color={paint} strokeWidth={2} d="m9 15 6-6m-4-3 .46-.54a5 5 0 0 1 7.07 7.08L18 13" />
      <Line
        color={paint}
        strokeWidth={2}
        strokeOpacity={0.5}
        d="m13 18-.4.53a5.07 5.07 0 0 1-7.12 0 4.97 4.97 0 0 1 0-7.07L6 11"
      />
    </Svg>
  );
}
