/*
 * Passes no options, so colour and size fall to plainIcon's defaults. The point is at 15,12.
 */
import { plainIcon, stroked } from "./icon";

export const ChevronRight = plainIcon(stroked("m9 6 6 6-6 6"));
