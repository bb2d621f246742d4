/*
 * The front sheet is a full outline; the rear one is just its left and bottom edges.
 */
import { lineIcon } from "./icon";

export const Copy = lineIcon(
  "M10.5 4h7A2.5 2.5 0 0 1 20 6.5v7a2.5 2.5 0 0 1-2.5 2.5h-7A2.5 2.5 0 0 1 8 13.5v-7A2.5 2.5 0 0 1 10.5 4M4 8.5v9A2.5 2.5 0 0 0 6.5 20h9",
);
