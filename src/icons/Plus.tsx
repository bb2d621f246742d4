/*
 * Two strokes of 14 units cross at the grid's centre, (12, 12).
 */
import { lineIcon } from "./icon";

export const Plus = lineIcon("M12 5v14m-7-7h14");
