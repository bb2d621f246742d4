/*
 * Both strokes of the head end at the tip, 12,19, where the shaft stops.
 */
import { lineIcon } from "./icon";

export const ArrowDown = lineIcon("M12 5v14m6-6-6 6m-6-6 6 6");
