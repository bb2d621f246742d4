/*
 * A paper plane in one unbroken stroke that ends on its own edge.
 */
import { lineIcon } from "./icon";

export const Telegram = lineIcon("m15 10-4 4 6 6 4-16-18 7 4 2 2 6 3-4");
