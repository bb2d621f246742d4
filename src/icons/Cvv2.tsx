/*
 * The steps of 4.99 and 2.49 make up for each .01 dash, putting the dots at x 7, 12, 14.5 and 17.
 */
import { lineIcon } from "./icon";

export const Cvv2 = lineIcon(
  "M3 8a3 3 0 0 1 3-3h12a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V8m0 1.5h18M7 14.5h.01m4.99 0h.01m2.49 0h.01m2.49 0h.01",
);
