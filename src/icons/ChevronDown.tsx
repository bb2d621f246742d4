/*
 * One polyline from 6,9 to its point at 12,15 and back up to 18,9.
 */
import { lineIcon } from "./icon";

export const ChevronDown = lineIcon("m6 9 6 6 6-6");
