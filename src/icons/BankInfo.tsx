/*
 * The base stops at x 13 and the right wall at y 11.5, leaving the lower right corner clear.
 */
import { lineIcon } from "./icon";
import { info } from "./parts";

export const BankInfo = lineIcon(`M3 21h10M3 10h18M5 6l7-3 7 3M4 10v11m16-11v1.5M8 14v3m4-3v3${info}`);
