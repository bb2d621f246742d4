/*
 * Draws a two-tone shopping basket. Both paths paint in currentColor, so the caller's `color`
 * tints them together, and half opacity on the basket sets it apart from the full-strength handle
 * and bars.
 */
import { Path, Svg, type SvgProps } from "./svg";

export function MerchantsTabIcon(props: SvgProps) {
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
      <Path
        fill="currentColor"
        opacity={0.5}
        fillRule="evenodd"
        d="M10.5 2.8a2 2 0 0 1 3 0L18 8h1.7a2 2 0 0 1 1.95 2.43l-1.9 8.43A3.5 3.5 0 0 1 16.35 21.6h-8.7a3.5 3.5 0 0 1-3.4-2.74l-1.9-8.43A2 2 0 0 1 4.3 8H6ZM12 4.3 8.8 8h6.4Z"
      />
      <Path
        fill="currentColor"
        d="M11.62 4.8a.5.5 0 0 1 .76 0L15.2 8H8.8ZM8.9 11.5a1 1 0 0 1 1.1.87l.6 4.8a1 1 0 0 1-1.98.25l-.6-4.8a1 1 0 0 1 .88-1.12m6.2 0a1 1 0 0 1 .87 1.12l-.6 4.8a1 1 0 0 1-1.98-.25l.6-4.8a1 1 0 0 1 1.11-.87"
      />
    </Svg>
  );
}
