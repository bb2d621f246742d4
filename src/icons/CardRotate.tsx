/*
 * Each arrowhead's corner sits on the end of its arc, at 17.5,5.5 and 6.5,18.5.
 */
import { lineIcon } from "./icon";

export const CardRotate = lineIcon(
  "M6 8.5h12a2 2 0 0 1 2 2v3a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2v-3a2 2 0 0 1 2-2M6.5 5.5a9.5 9.5 0 0 1 11 0M17.5 2.75V5.5h-2.75M17.5 18.5a9.5 9.5 0 0 1-11 0M6.5 21.25V18.5h2.75",
);
