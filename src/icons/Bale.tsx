/*
 * Strokes a round badge with one square corner at 4,4 and a tick inside.
 */
import { sealedIcon, stroked } from "./icon";

export const Bale = sealedIcon(stroked("M4 4h9.5A7.5 7.5 0 1 1 4 11.5V4m4.75 7.75 2.5 2.5 4.5-4.75"));
