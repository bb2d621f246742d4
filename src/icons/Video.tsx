/*
 * A camera's body and lens, both closed outlines without a fill.
 */
import { lineIcon } from "./icon";

export const Video = lineIcon(
  "m15 10 4.55-2.28a1 1 0 0 1 1.45.9v6.76a1 1 0 0 1-1.45.9L15 14zM3 8a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2z",
);
