/*
 * The diagonal starts at 7,7, which is also the corner of the head.
 */
import { lineIcon } from "./icon";

export const ArrowUpLeft = lineIcon("m7 7 10 10M16 7H7v9");
