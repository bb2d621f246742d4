/*
 * Draws four list lines and a large star in one gradient, faded to 0.05 as a group. The last two
 * lines end at x 90 and 78, leaving room for the star. The star is scaled before it is moved, so
 * its centre line at x 12 lands at 85 + 4.5 × 12 = 139.
 */
import { useId } from "react";
import { vs } from "@/design/scale";
import { Crimson } from "./crimson";
import { G, Path, Svg, type SvgProps } from "./svg";

/** A watermark for an empty list of favourites. */
export function FavoriteList({ size = vs(200), ...root }: SvgProps & { size?: number }) {
  // Ties the url(#…) references to the gradient of this instance when several are mounted.
  const id = useId();
  return (
    <Svg width={size} height={size} viewBox="0 0 200 200" fill="none" {...root}>
      <Crimson id={id} end={180} />
      <G opacity={0.05}>
        <Path
          stroke={`url(#${id})`}
          strokeWidth={14}
          strokeLinecap="round"
          d="M28 45h144M28 81h144M28 117h62M28 153h50"
        />
        <Path
          fill={`url(#${id})`}
          transform="translate(85 90) scale(4.5)"
          d="M10.81 4.84a1.3 1.3 0 0 1 2.38 0l1.75 4.01 4.36.43a1.3 1.3 0 0 1 .73 2.26l-3.27 2.91.94 4.27a1.3 1.3 0 0 1-1.93 1.4L12 17.9l-3.77 2.22a1.3 1.3 0 0 1-1.93-1.4l.94-4.27-3.27-2.91a1.3 1.3 0 0 1 .73-2.26l4.36-.43Z"
        />
      </G>
    </Svg>
  );
}
