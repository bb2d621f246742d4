/*
 * Four rounded diamonds make a larger diamond, with the left one faded to 0.3 and the rest solid.
 * All paint with currentColor, so one colour tints the whole icon. Props are spread last and can
 * replace the 28 by 28 size.
 */
import { Path, Svg, type SvgProps } from "./svg";

export function AiTabIcon(props: SvgProps) {
  return (
    <Svg width={28} height={28} viewBox="0 0 28 28" fill="none" {...props}>
      <Path
        fill="currentColor"
        d="M13.01 2.99a1.4 1.4 0 0 1 1.98 0l3.02 3.02a1.4 1.4 0 0 1 0 1.98l-3.02 3.02a1.4 1.4 0 0 1-1.98 0L9.99 7.99a1.4 1.4 0 0 1 0-1.98Zm7 7a1.4 1.4 0 0 1 1.98 0l3.02 3.02a1.4 1.4 0 0 1 0 1.98l-3.02 3.02a1.4 1.4 0 0 1-1.98 0l-3.02-3.02a1.4 1.4 0 0 1 0-1.98Zm-7 7a1.4 1.4 0 0 1 1.98 0l3.02 3.02a1.4 1.4 0 0 1 0 1.98l-3.02 3.02a1.4 1.4 0 0 1-1.98 0l-3.02-3.02a1.4 1.4 0 0 1 0-1.98Z"
      />
      <Path
        fill="currentColor"
        opacity={0.3}
        d="M6.01 9.99a1.4 1.4 0 0 1 1.98 0l3.02 3.02a1.4 1.4 0 0 1 0 1.98l-3.02 3.02a1.4 1.4 0 0 1-1.98 0l-3.02-3.02a1.4 1.4 0 0 1 0-1.98Z"
      />
    </Svg>
  );
}
