/*
 * The `h.01` strokes show as dots, because Line's round caps widen them.
 */
import { lineIcon } from "./icon";

export const Rial = lineIcon(
  "M20 10.5c.6 3.5-.9 6.3-3.9 7M14.75 11v2.25A1.75 1.75 0 0 1 13 15h-.5a1.75 1.75 0 0 1-1.75-1.75V6M12 18.5h.01m2.49 0h.01M7.5 6v9a2.75 2.75 0 0 1-5.5 0v-1.5",
);
