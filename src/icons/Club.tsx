/*
 * The order of the shapes matters: the ring and star cover the orange disc, and the translucent
 * half-disc comes last so that it lightens the right side of everything beneath it.
 */
import { Circle, Path, Svg, type SvgProps } from "./svg";

/** The coin of the loyalty club: fixed art. */
export function Club(props: SvgProps) {
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
      <Circle cx="12" cy="12" r="10" fill="#F28D00" />
      <Circle cx="12" cy="12" r="9" stroke="#FFBF00" strokeWidth={2} />
      <Path fill="#FFBF00" d="m12 6.5 1.7 3.44 3.8.55-2.75 2.68.65 3.78L12 15.17l-3.4 1.78.65-3.78L6.5 10.5l3.8-.56Z" />
      <Path fill="white" fillOpacity={0.3} d="M12 2a10 10 0 0 1 0 20Z" />
    </Svg>
  );
}
