/*
 * Draws a football in three layers: a disc at half opacity, then a central pentagon and five rim
 * patches at full strength, then thin seams joining them. The seams' end points are written to
 * meet the patches, so moving a patch means moving its seam too. Everything uses currentColor, so
 * one colour tints all the layers.
 */
import { Line } from "./icon";
import { Circle, Path, Svg, type SvgProps } from "./svg";

export function FanClubTabIcon(props: SvgProps) {
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
      <Circle cx="12" cy="12" r="10" fill="currentColor" opacity={0.5} />
      <Path
        fill="currentColor"
        d="M11.76 8.57a.4.4 0 0 1 .48 0l2.95 2.15a.4.4 0 0 1 .14.44l-1.12 3.48a.4.4 0 0 1-.38.27h-3.66a.4.4 0 0 1-.38-.27l-1.12-3.48a.4.4 0 0 1 .14-.44ZM8.74 2.54a10 10 0 0 1 6.52 0l-1.22 1.83L12 5.1l-2.04-.73Zm11.25 3.44A10 10 0 0 1 22 12.17l-2.11-.58-1.33-1.72.07-2.17Zm.2 11.76a10 10 0 0 1-5.27 3.82l-.09-2.18 1.23-1.8 2.08-.61ZM9.08 21.56a10 10 0 0 1-5.27-3.82l2.05-.77 2.08.61 1.23 1.8ZM2 12.17a10 10 0 0 1 2.01-6.19L5.37 7.7l.07 2.17-1.33 1.72Z"
      />
      <Line
        d="M12 9V5m3.23 5.95 3.43-1.11M14 14.75l2.11 2.91M10 14.75l-2.11 2.91m.88-6.71L5.34 9.84"
        color="currentColor"
        strokeWidth={1}
      />
    </Svg>
  );
}
