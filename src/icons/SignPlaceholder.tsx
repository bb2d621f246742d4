/*
 * Lays a dark sheet with written lines and a signature on the grey photo card. Its coordinates
 * follow the card's 143 × 152 grid, since PhotoCard draws the children inside its own Svg.
 */
import { greys, PhotoCard } from "./PhotoCard";
import { Path } from "./svg";

export function SignPlaceholder() {
  return (
    <PhotoCard {...greys}>
      <Path fill="#323232" d="M50 49h13a3 3 0 0 1 3 3v20a3 3 0 0 1-3 3H50a3 3 0 0 1-3-3V52a3 3 0 0 1 3-3Z" />
      <Path
        stroke={greys.soft}
        strokeWidth={1.5}
        strokeLinecap="round"
        d="M51.5 54h10m-10 3.6h10m-6 3.6h6M51.5 70c1.5-4 3.5-4 3.5-1.5s2 2 2.75 0 2.25-1.5 2 .5 1 1.5 1.75.5"
      />
    </PhotoCard>
  );
}
