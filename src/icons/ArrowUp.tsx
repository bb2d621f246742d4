/*
 * The shaft is drawn downwards, so m6-8 climbs from 12,19 to 18,11 to begin the head.
 */
import { lineIcon } from "./icon";

export const ArrowUp = lineIcon("M12 5v14m6-8-6-6m-6 6 6-6");
