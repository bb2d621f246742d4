/*
 * Paints from back to front: the three receiving cards, the paying card over them, then the arrow.
 * The first layer, at y 24, is the rearmost, and the one at y 20 covers most of it, so the array's
 * order is the stacking order. The arrow comes last because it crosses the paying card's lower
 * edge at y 28 on its way to the cards below. Its gradient runs from transparent at y 25 to solid
 * at 28, so it seems to emerge from the card.
 */
import { useId } from "react";
import { Circle, Defs, LinearGradient, Path, Rect, Stop, Svg, type SvgProps } from "./svg";

/** The stack of cards that receive, from the rear to the front, each with its two colours. */
const layers = [
  { y: 24, light: "#F9E7E9", dark: "#ECADB4" },
  { y: 22, light: "#F4D0D4", dark: "#E38993" },
  { y: 20, light: "#ECADB4", dark: "#DB6673" },
];

/** One card that pays into several. */
export function GroupTransferCardIllustration(props: SvgProps) {
  // Prefixes all five gradient ids, so each instance refers to its own. A layer appends its y: the
  // one at 24 defines the id ending in 24 and fills with the same string. Since y is also the
  // React key, two layers must not share a y.
  const id = useId();
  return (
    <Svg width={48} height={49} viewBox="0 0 48 49" fill="none" {...props}>
      <Defs>
        {layers.map(({ y, light, dark }) => (
          <LinearGradient key={y} id={id + y} x1="29.5" y1={y + 4} x2="8.5" y2={y + 15} gradientUnits="userSpaceOnUse">
            <Stop offset="0" stopColor={light} />
            <Stop offset="1" stopColor={dark} />
          </LinearGradient>
        ))}
        <LinearGradient id={`${id}card`} x1="8" y1="18" x2="40" y2="18" gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor="#8C0E1C" />
          <Stop offset="1" stopColor="#C81428" />
        </LinearGradient>
        <LinearGradient id={`${id}arrow`} x1="24.5" y1="25" x2="24.5" y2="28" gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor="#A91122" stopOpacity={0} />
          <Stop offset="1" stopColor="#A91122" />
        </LinearGradient>
      </Defs>
      {layers.map(({ y }) => (
        <Path
          key={y}
          fill={`url(#${id}${y})`}
          transform={`translate(0 ${y})`}
          d="M14.9 0h18.2a3 3 0 0 1 2.85 2.05l2.9 9.95a3 3 0 0 1-2.85 4H12a3 3 0 0 1-2.85-4l2.9-9.95A3 3 0 0 1 14.9 0Z"
        />
      ))}
      <Rect x="11" y="33" width="8" height="1" rx="0.5" fill="#D34353" />
      <Rect x="8" y="8" width="32" height="20" rx="3" fill={`url(#${id}card)`} />
      <Path fill="#D34353" d="M31 8h6a3 3 0 0 1 3 3v14a3 3 0 0 1-3 3H25c5-5 7.5-12 6-20Z" />
      {[21, 24, 27, 30, 33, 36].map((x) => (
        <Rect key={x} x={x} y="17" width="2" height="3" rx="1" fill="#DB6673" />
      ))}
      <Rect x="10" y="16" width="7" height="5" rx="1.5" fill="#ECADB4" />
      <Circle cx="36" cy="12" r="2" fill="#E38993" />
      <Rect x="30" y="25" width="8" height="1" rx="0.5" fill="#DB6673" />
      <Path fill={`url(#${id}arrow)`} d="M24 25h1v8.3l1.65-1.65.7.7L24.5 35.2l-2.85-2.85.7-.7L24 33.3Z" />
    </Svg>
  );
}
