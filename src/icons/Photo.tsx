/*
 * A picture frame, open at the lower right where an upward arrow stands.
 */
import { lineIcon } from "./icon";

export const Photo = lineIcon(
  "M15 8zM12.5 21H6a3 3 0 0 1-3-3V6a3 3 0 0 1 3-3h12a3 3 0 0 1 3 3v6.5M3 16l5-5c.93-.9 2.07-.9 3 0l3.5 3.5M14 14l1-1c.68-.65 1.47-.83 2.21-.53M19 22v-6m3 3-3-3-3 3",
);
