import { useId, type ReactNode } from "react";
import { vs } from "@/design/scale";
import { Defs, LinearGradient, Stop, Svg } from "./svg";

/** An icon painted in the bank's crimson, from light to dark. */
export function crimsonIcon(draw: (paint: string) => ReactNode) {
  return function Icon({ size = vs(24) }: { size?: number }) {
    // Each copy brings its own gradient: browsers can't paint with one that stands in a hidden screen.
    const id = useId();
    return (
      <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
        <Crimson id={id} end={20} />
        {draw(`url(#${id})`)}
      </Svg>
    );
  };
}

export function Crimson({ id, end }: { id: string; end: number }) {
  return (
    <Defs>
      <LinearGradient id={id} x1={end / 5} y1={end / 5} x2={end} y2={end} gradientUnits="userSpaceOnUse">
        <Stop offset="0" stopColor="#CD5C63" />
        <Stop offset="1" stopColor="#81040B" />
      </LinearGradient>
    </Defs>
  );
}
