/*
 * From 8,16, m0-8 climbs to 8,8 for the dot above the first stem.
 */
import { lineIcon } from "./icon";

export const Linkedin = lineIcon(
  "M8 11v5m0-8zM12 16v-5m4 5v-3a2 2 0 1 0-4 0M3 7a4 4 0 0 1 4-4h10a4 4 0 0 1 4 4v10a4 4 0 0 1-4 4H7a4 4 0 0 1-4-4z",
);
