/*
 * From 14.5,14.5, m0-5 climbs to 14.5,9.5, where the cross's second stroke begins.
 */
import { lineIcon } from "./icon";

export const Clear = lineIcon("M12 21a9 9 0 1 0 0-18 9 9 0 0 0 0 18M9.5 9.5l5 5m0-5-5 5");
