/*
 * A necktie outlined from its tip at 12,22, with a line at y 7 marking off the knot.
 */
import { lineIcon } from "./icon";

export const Formal = lineIcon(
  "m12 22 4-4-2.5-11 1-2.65A1 1 0 0 0 13.55 3h-3.12a1 1 0 0 0-.93 1.35L10.5 7 8 18zM10.5 7h3",
);
