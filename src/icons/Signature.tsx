/*
 * Strokes a pen and the scribble it leaves in one fixed grey. It takes no props, so size and
 * colour can't vary.
 */
import { Line } from "./icon";
import { Svg } from "./svg";

export function Signature() {
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
      <Line
        color="#5F5F5F"
        d="M20.35 3.65a2.2 2.2 0 0 1 0 3.1l-6.6 6.6L10 14l.65-3.75 6.6-6.6a2.2 2.2 0 0 1 3.1 0M15.5 5.4l3.1 3.1M7.5 14c-2.5 0-4 .8-4 2s1.7 1.5 3.5 1.75 3.25.6 3.25 1.75-1.75 1.75-4 1.5"
      />
    </Svg>
  );
}
