/*
 * Draws a plus in a theme colour over an optional tile. The tile's crimson is fixed, so `color`
 * changes the plus alone.
 */
import { vs } from "@/design/scale";
import { useTheme } from "@/design/styles";
import type { ColorName } from "@/design/theme";
import { Line } from "./icon";
import { Path, Svg } from "./svg";

interface PlusTileProps {
  size?: number;
  color?: ColorName;
  /**
   * True leaves out the tile; the plus keeps its place and size.
   */
  disabledBackground?: boolean;
}

/** A plus sign on a faint crimson tile. */
export function PlusTile({ size = vs(24), color = "primary500", disabledBackground }: PlusTileProps) {
  const theme = useTheme();
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
      {!disabledBackground && (
        <Path fill="#81040B" fillOpacity={0.3} d="M12 2c8 0 10 2 10 10s-2 10-10 10S2 20 2 12 4 2 12 2" />
      )}
      <Line d="M12 7.5v9M7.5 12h9" color={theme[color]} />
    </Svg>
  );
}
