/*
 * The door frame is left open between y 8 and 16, where the arrow passes out to 3,12.
 */
import { lineIcon } from "./icon";

export const Logout = lineIcon(
  "M10 8V6a2 2 0 0 1 2-2h7a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2h-7a2 2 0 0 1-2-2v-2m5-4H3l3-3m0 6-3-3",
);
