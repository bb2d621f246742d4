import type { ReactNode } from "react";
import { vs } from "@/design/scale";
import { resolveColor, useTheme, type Color } from "@/design/styles";
import type { Theme } from "@/design/theme";
import { Path, Svg, type PathProps, type SvgProps } from "./svg";

export interface IconProps extends Omit<SvgProps, "color" | "disabled"> {
  size?: number;
  color?: Color;
  disabled?: boolean;
}

/** The size and the finished colour that an icon is drawn in. An icon that is off shows no other colour. */
export function useIconProps(
  { size = vs(24), color, disabled }: IconProps,
  { defaultColor = "B400", disabledColor = "B800" }: { defaultColor?: Color; disabledColor?: Color } = {},
) {
  return { size, fill: resolveColor(useTheme(), disabled ? disabledColor : color || defaultColor) };
}

/** An icon on the 24 × 24 grid that takes theme colours by name. */
export function icon(draw: (color: string) => ReactNode) {
  return function Icon({ size, color, disabled, ...root }: IconProps) {
    const drawn = useIconProps({ size, color, disabled });
    return (
      <Svg width={drawn.size} height={drawn.size} viewBox="0 0 24 24" fill="none" {...root}>
        {draw(drawn.fill)}
      </Svg>
    );
  };
}

/** The same, but with a box that no caller can change. */
export function sealedIcon(draw: (color: string) => ReactNode) {
  const Drawn = icon(draw);
  return function Icon({ size, color, disabled }: IconProps) {
    return <Drawn size={size} color={color} disabled={disabled} />;
  };
}

/** What most icons draw: one outline, stroked or filled. */
export function stroked(d: string) {
  return function draw(color: string) {
    return <Line d={d} color={color} />;
  };
}

export function filled(d: string) {
  return function draw(color: string) {
    return <Path d={d} fill={color} fillRule="evenodd" />;
  };
}

export function lineIcon(d: string) {
  return icon(stroked(d));
}

export function solidIcon(d: string) {
  return icon((color) => <Line d={d} color={color} fill={color} />);
}

/** The stroke that all drawings share. */
export function Line({ color, ...props }: Omit<PathProps, "color"> & { color: string }) {
  return <Path stroke={color} strokeWidth={1.5} strokeLinecap="round" strokeLinejoin="round" {...props} />;
}

export interface PlainIconProps extends Omit<SvgProps, "color"> {
  size?: number;
  /** Painted as it comes: a theme's value, not its name. */
  color?: string;
}

interface PlainIconOptions {
  size?: number;
  viewBox?: string;
  defaultColor?: string | ((theme: Theme) => string);
}

/** An icon that takes a finished colour. */
export function plainIcon(
  draw: (color: string) => ReactNode,
  { size: defaultSize = 24, viewBox = "0 0 24 24", defaultColor = "currentColor" }: PlainIconOptions = {},
) {
  return function Icon({ size = vs(defaultSize), color, ...root }: PlainIconProps) {
    const theme = useTheme();
    const fallback = typeof defaultColor === "string" ? defaultColor : defaultColor(theme);
    return (
      <Svg width={size} height={size} viewBox={viewBox} fill="none" {...root}>
        {draw(color || fallback)}
      </Svg>
    );
  };
}
