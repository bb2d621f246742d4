/*
 * One bent stroke goes down 5 units, then up 10 to (20, 7).
 */
import { lineIcon } from "./icon";

export const Tick = lineIcon("m5 12 5 5L20 7");
