import { StyleSheet } from "react-native";
import { vs } from "@/design/scale";
import { useTheme } from "@/design/styles";
import { Path, Svg } from "@/icons/svg";
import type { scanFrame, Size } from "./scan-frame";

interface FrameMaskProps {
  area: Size;
  frame: ReturnType<typeof scanFrame>;
}

/** Dims the camera's picture around the frame. */
export function FrameMask({ area, frame: { x, y, width, height } }: FrameMaskProps) {
  const { darkAlpha60 } = useTheme();
  const corner = vs(16);
  const arc = (right: number, down: number) => `a${corner} ${corner} 0 0 1 ${right * corner} ${down * corner}`;
  const hole = [
    `M${x + corner} ${y}h${width - 2 * corner}${arc(1, 1)}`,
    `v${height - 2 * corner}${arc(-1, 1)}h${2 * corner - width}${arc(-1, -1)}v${2 * corner - height}${arc(1, -1)}z`,
  ].join("");
  return (
    <Svg width={area.width} height={area.height} style={StyleSheet.absoluteFill}>
      <Path fill={darkAlpha60} fillRule="evenodd" d={`M0 0h${area.width}v${area.height}H0z${hole}`} />
    </Svg>
  );
}
