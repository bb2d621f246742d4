/*
 * The ribbon is painted over the orange disc, and the ring and star over both, so the order
 * matters. Last comes a translucent half-disc that lightens the right side. It takes no props, so
 * its size stays 24.
 */
import { Circle, Path, Svg } from "./svg";

/** The medal of the golden member: fixed art. */
export function Golden() {
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
      <Circle cx="12" cy="10" r="8" fill="#F28D00" />
      <Path fill="#FFBF00" d="M7.5 15.5 6 22l6-2.5 6 2.5-1.5-6.5a7.1 7.1 0 0 1-9 0Z" />
      <Circle cx="12" cy="10" r="7" stroke="#FFBF00" strokeWidth={2} />
      <Path
        fill="#FFBF00"
        d="m12 5.75 1.25 2.53 2.79.41-2.02 1.97.48 2.78L12 12.13l-2.5 1.31.48-2.78-2.02-1.97 2.79-.41Z"
      />
      <Path fill="white" fillOpacity={0.3} d="M12 2a8 8 0 0 1 0 16Z" />
    </Svg>
  );
}
