/*
 * Strokes a capsule above a U-shaped cradle, a stem and a foot.
 */
import { lineIcon } from "./icon";

export const Microphone = lineIcon(
  "M9 5a3 3 0 0 1 3-3 3 3 0 0 1 3 3v5a3 3 0 0 1-3 3 3 3 0 0 1-3-3zm-4 5a7 7 0 0 0 14 0M8 21h8m-4-4v4",
);
