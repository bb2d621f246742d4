/*
 * The 24-unit grid shrinks into vs(21) by default, and a non-empty `color` replaces the fixed red.
 */
import { filled, plainIcon } from "./icon";

export const Star = plainIcon(
  filled(
    "M10.81 4.84a1.3 1.3 0 0 1 2.38 0l1.75 4.01 4.36.43a1.3 1.3 0 0 1 .73 2.26l-3.27 2.91.94 4.27a1.3 1.3 0 0 1-1.93 1.4L12 17.9l-3.77 2.22a1.3 1.3 0 0 1-1.93-1.4l.94-4.27-3.27-2.91a1.3 1.3 0 0 1 .73-2.26l4.36-.43Z",
  ),
  { size: 21, defaultColor: "#B3050F" },
);
