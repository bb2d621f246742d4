/*
 * The circle ends back at 3,12, so m9 4 places the question mark's dot at 12,16.
 */
import { lineIcon } from "./icon";

export const Help = lineIcon("M3 12a9 9 0 1 0 18 0 9 9 0 0 0-18 0m9 4v.01M12 13a2 2 0 0 0 .91-3.78 2 2 0 0 0-2.41.48");
