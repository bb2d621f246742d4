/*
 * A full ring with two clock hands meeting at its centre.
 */
import { lineIcon } from "./icon";

export const Processing = lineIcon("M3 12a9 9 0 1 0 18 0 9 9 0 0 0-18 0m9-5v5l3 2");
