/*
 * After z the pen is back at 3,8, so m15 4 puts the right mark at 18,12, opposite the one at 6,12.
 */
import { lineIcon } from "./icon";

export const Cash = lineIcon(
  "M9 12a3 3 0 1 0 6 0 3 3 0 0 0-6 0M3 8a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2zm15 4h.01M6 12z",
);
