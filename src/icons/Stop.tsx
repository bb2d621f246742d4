/*
 * A rounded square, filled and stroked in the same colour.
 */
import { solidIcon } from "./icon";

export const Stop = solidIcon("M6 7a1 1 0 0 1 1-1h10a1 1 0 0 1 1 1v10a1 1 0 0 1-1 1H7a1 1 0 0 1-1-1V7");
