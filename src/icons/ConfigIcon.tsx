import { createElement } from "react";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { resolveColor, useTheme } from "@/design/styles";
import type { IconProps } from "./icon";
import { getIconByName } from "./registry";

export function isIconUrl(value: string): boolean {
  return /^https?:\/\//i.test(value);
}

/** Draws what a field of the server names: one of the app's icons, or the image at an address. */
export function ConfigIcon({ nameOrUrl, size = 24, color, ...props }: IconProps & { nameOrUrl?: string }) {
  const theme = useTheme();
  if (!nameOrUrl) return null;
  if (isIconUrl(nameOrUrl)) {
    return <MemoizeImage source={{ uri: nameOrUrl }} style={{ width: vs(size), height: vs(size) }} />;
  }
  const icon = getIconByName(nameOrUrl);
  // Some icons paint a colour as it comes.
  return icon ? createElement(icon, { size, color: resolveColor(theme, color), ...props }) : null;
}
