/*
 * An eye's broken outline, crossed by a diagonal from (4, 4).
 */
import { lineIcon } from "./icon";

export const VisibilityOff = lineIcon(
  "M10.6 10.6a2 2 0 0 0 2.8 2.8m3.3 3.3A8.7 8.7 0 0 1 12 18q-5.4 0-9-6 1.9-3.2 4.3-4.7m2.9-1.1A9 9 0 0 1 12 6q5.4 0 9 6-1 1.67-2.14 2.9M4 4l16 16",
);
