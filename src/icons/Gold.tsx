/*
 * Three bars, one resting on two. After the second closes at 5,13, m9 0 starts the third at 14,13.
 */
import { lineIcon } from "./icon";

export const Gold = lineIcon("M9.5 5h5l1.75 6h-8.5L9.5 5M5 13h5l1.5 6h-8.5L5 13m9 0h5l2 6h-8.5L14 13");
