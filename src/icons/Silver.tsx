/*
 * A bar with a top face and a short mark on its front.
 */
import { lineIcon } from "./icon";

export const Silver = lineIcon("M6 10.5h12l3 7.5H3l3-7.5m0 0L8.5 7h7l2.5 3.5M10 14.25h4");
