/*
 * The circle ends at 3,12, so m9-4.75 starts the star at its top point, 12,7.25.
 */
import { lineIcon } from "./icon";

export const Loyalty = lineIcon(
  "M3 12a9 9 0 1 0 18 0 9 9 0 1 0-18 0m9-4.75 1.47 2.98 3.28.48-2.37 2.31.56 3.27L12 14.74l-2.94 1.55.56-3.27-2.37-2.31 3.28-.48L12 7.25",
);
