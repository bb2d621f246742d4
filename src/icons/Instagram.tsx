/*
 * After z the pen returns to 3,7, so m5.5 5 starts the lens at 8.5,12, centred in the frame.
 */
import { lineIcon } from "./icon";

export const Instagram = lineIcon(
  "M3 7a4 4 0 0 1 4-4h10a4 4 0 0 1 4 4v10a4 4 0 0 1-4 4H7a4 4 0 0 1-4-4zm5.5 5a3.5 3.5 0 1 0 7 0 3.5 3.5 0 0 0-7 0M17 7z",
);
