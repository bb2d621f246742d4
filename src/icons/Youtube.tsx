/*
 * A rounded screen with an unfilled play triangle in the middle.
 */
import { lineIcon } from "./icon";

export const Youtube = lineIcon("M2 8a4 4 0 0 1 4-4h12a4 4 0 0 1 4 4v8a4 4 0 0 1-4 4H6a4 4 0 0 1-4-4zm8 1 5 3-5 3z");
