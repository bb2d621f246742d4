/*
 * The head's moves are relative to the shaft's end, so both strokes meet at 19,12.
 */
import { lineIcon } from "./icon";

export const ArrowRight = lineIcon("M5 12h14m-6 6 6-6m-6-6 6 6");
