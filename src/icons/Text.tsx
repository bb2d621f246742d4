/*
 * A sheet with a folded corner and two lines of writing.
 */
import { lineIcon } from "./icon";

export const Text = lineIcon(
  "M14 3v4a1 1 0 0 0 1 1h4m-2 13H7a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h7l5 5v11a2 2 0 0 1-2 2M9 12h6m-3 4h3",
);
