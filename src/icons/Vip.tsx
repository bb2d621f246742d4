/*
 * A crown whose outline returns to its start at (12, 6).
 */
import { lineIcon } from "./icon";

export const Vip = lineIcon("m12 6 4 6 5-4-2 10H5L3 8l5 4 4-6");
