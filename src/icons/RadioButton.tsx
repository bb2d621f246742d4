/*
 * Builds four radio marks on a 20-unit grid from a ring and a dot, each with its own default theme
 * colour.
 */
import type { ColorName } from "@/design/theme";
import { filled, plainIcon } from "./icon";

const ring = "M10 0a10 10 0 1 1 0 20 10 10 0 0 1 0-20Zm0 2a8 8 0 1 0 0 16 8 8 0 0 0 0-16Z";
const dot = "M10 5a5 5 0 1 1 0 10 5 5 0 0 1 0-10Z";

function radioButton(d: string, color: ColorName) {
  return plainIcon(filled(d), {
    size: 20,
    viewBox: "0 0 20 20",
    defaultColor: (theme) => theme[color],
  });
}

export const RadioButtonOff = radioButton(ring, "B400");
export const RadioButtonOffDisabled = radioButton(ring, "B800");
/**
 * Even-odd filling leaves the ring's inner circle open, but paints the dot, which lies inside
 * three outlines.
 */
export const RadioButtonOn = radioButton(ring + dot, "primary");
export const RadioButtonOnDisabled = radioButton(ring + dot, "B800");
