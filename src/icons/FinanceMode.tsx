/*
 * The trend line ends at 21,7, which is also the corner of the arrowhead.
 */
import { lineIcon } from "./icon";

export const FinanceMode = lineIcon("m3 17 6-6 4 4 8-8m-7 0h7v7");
