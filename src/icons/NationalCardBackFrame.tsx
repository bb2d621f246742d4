import { Path, Rect, Svg, type SvgProps } from "./svg";

/** Shows over the camera's picture how to hold the card's back; fills its box. */
export function NationalCardBackFrame(props: SvgProps) {
  return (
    <Svg viewBox="0 0 279 447" fill="none" stroke="white" {...props}>
      <Rect x="1" y="1" width="277" height="445" rx="7.5" />
      <Path d="M1 168.5h25a7.5 7.5 0 0 1 7.5 7.5v96a7.5 7.5 0 0 1-7.5 7.5H1" />
      <Rect x="51.5" y="128.5" width="39" height="209" rx="7.5" />
      <Rect x="125.5" y="255.5" width="67" height="67" rx="7.5" />
      <Rect x="130.5" y="16.5" width="68" height="100" rx="7.5" />
    </Svg>
  );
}
