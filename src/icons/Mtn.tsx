/*
 * Draws lettering in an ellipse on a yellow disc, with the colours fixed on the shapes.
 */
import { Circle, Ellipse, Path, Svg, type SvgProps } from "./svg";

/** The mark of the mobile operator ایرانسل, in its own colours. */
export function Mtn(props: SvgProps) {
  // The ellipse and lettering set no fill and inherit "none" from here, so a caller's `fill` would
  // flood them.
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
      <Circle cx="12" cy="12" r="10" fill="#FFCB05" />
      <Ellipse cx="12" cy="12" rx="7.75" ry="4.75" stroke="#1D1D1B" strokeWidth={1.1} />
      <Path
        stroke="#1D1D1B"
        strokeWidth={1.1}
        strokeLinejoin="round"
        d="M7.3 13.7v-3.4l1.3 1.8 1.3-1.8v3.4M10.9 10.5h2.4m-1.2 0v3.2M14.3 13.7v-3.4l2.2 3.4v-3.4"
      />
    </Svg>
  );
}
