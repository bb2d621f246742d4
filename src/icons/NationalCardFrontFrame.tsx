import { Circle, Rect, Svg, type SvgProps } from "./svg";

/** Shows over the camera's picture how to hold the card's front; fills its box. */
export function NationalCardFrontFrame(props: SvgProps) {
  return (
    <Svg viewBox="0 0 279 447" fill="none" stroke="white" {...props}>
      <Rect x="1" y="1" width="277" height="445" rx="7.5" />
      <Rect x="67.5" y="16.5" width="144" height="113" rx="7.5" />
      <Rect x="77.5" y="239.5" width="23" height="191" rx="7.5" />
      <Rect x="133.5" y="239.5" width="23" height="191" rx="7.5" />
      <Rect x="189.5" y="239.5" width="23" height="191" rx="7.5" />
      <Circle cx="249" cy="392" r="19.5" />
    </Svg>
  );
}
