/*
 * Resolves size and colour by the shared icon rules, then stacks two chevrons 6 units apart. SVG
 * props other than the four named here aren't passed on.
 */
import { Line, useIconProps, type IconProps } from "./icon";
import { Svg } from "./svg";

/** Two chevrons; `opacity` fades the lower one only. */
export function SwapUp({ size, color, disabled, opacity = 1 }: IconProps) {
  const drawn = useIconProps({ size, color, disabled });
  return (
    <Svg width={drawn.size} height={drawn.size} viewBox="0 0 24 24" fill="none">
      <Line d="m6 12 6-6 6 6" color={drawn.fill} />
      <Line d="m6 18 6-6 6 6" color={drawn.fill} strokeOpacity={opacity} />
    </Svg>
  );
}
