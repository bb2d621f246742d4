/*
 * Draws a ring and a tick that can be coloured apart. A default size goes through vs, while a size
 * from the caller is used as it comes.
 */
import { vs } from "@/design/scale";
import { useTheme } from "@/design/styles";
import type { PlainIconProps } from "./icon";
import { Path, Svg } from "./svg";

/**
 * Each part takes its own colour first, then color, then the theme's B400. With color red and
 * innerColor white, the ring is red and the tick white; an empty string counts as unset.
 */
interface CheckCircleProps extends PlainIconProps {
  outerColor?: string;
  innerColor?: string;
}

export function CheckCircle({ size = vs(24), color, outerColor, innerColor, ...root }: CheckCircleProps) {
  const { B400 } = useTheme();
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" {...root}>
      <Path d="M12 3a9 9 0 1 1 0 18 9 9 0 0 1 0-18Z" stroke={outerColor || color || B400} strokeWidth={2} />
      <Path
        d="m8 12.25 2.75 2.75L16 9.75"
        stroke={innerColor || color || B400}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
