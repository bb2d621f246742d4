/*
 * Three ticks, each beside a line that ends at x = 4.
 */
import { lineIcon } from "./icon";

export const ToDo = lineIcon("M15.5 5.5 17 7l3-3m-4.5 8 1.5 1.5 3-3m-4.5 8L17 20l3-3M12 6H4m8 6.5H4M12 19H4");
