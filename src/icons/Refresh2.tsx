/*
 * An open ring with an arrowhead at its upper right end.
 */
import { lineIcon } from "./icon";

export const Refresh2 = lineIcon("M19.93 13.04a8 8 0 1 1-9.92-8.79c3.9-1 7.93 1.01 9.42 4.75M20 4v5h-5");
