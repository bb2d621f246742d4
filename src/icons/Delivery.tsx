/*
 * The chassis along y 17 is drawn in pieces that stop at the wheels, centred on x 7 and 17.
 */
import { lineIcon } from "./icon";

export const Delivery = lineIcon(
  "M19 17a2 2 0 1 1-4 0 2 2 0 1 1 4 0M9 17a2 2 0 1 1-4 0 2 2 0 1 1 4 0m10 0h2V7a1 1 0 0 0-1-1h-9v11m4 0H9m-4 0H3v-6h8m0-5H6l-3 5",
);
