/*
 * Both strokes of the head start at the tip, 5,12, and open to x 11.
 */
import { lineIcon } from "./icon";

export const ArrowLeft = lineIcon("M5 12h14M5 12l6 6m-6-6 6-6");
