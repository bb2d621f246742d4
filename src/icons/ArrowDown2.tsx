/*
 * A shorter arrow: its shaft covers 10 units, from y 7 to the tip at 17.
 */
import { lineIcon } from "./icon";

export const ArrowDown2 = lineIcon("M12 7v10m-3.5-3.5L12 17l3.5-3.5");
