/*
 * A face: eyes level at 9,10 and 15,10, and a shallow arc for the smile.
 */
import { lineIcon } from "./icon";

export const Friendly = lineIcon("M3 12a9 9 0 1 0 18 0 9 9 0 1 0-18 0M9 10h.01M15 10h.01M9.5 15a3.5 3.5 0 0 0 5 0");
