/*
 * One polyline from 15,6 to its point at 9,12 and back out to 15,18.
 */
import { lineIcon } from "./icon";

export const ChevronLeft = lineIcon("m15 6-6 6 6 6");
