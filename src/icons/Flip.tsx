/*
 * A camera body around two curved arrows. The first arc starts relative to the body's end at 5,7,
 * so at 11.24,15.9.
 */
import { lineIcon } from "./icon";

export const Flip = lineIcon(
  "M5 7h1a2 2 0 0 0 2-2 1 1 0 0 1 1-1h6a1 1 0 0 1 1 1 2 2 0 0 0 2 2h1a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V9a2 2 0 0 1 2-2m6.24 8.9A3 3 0 0 0 15 13m-2.25-2.9A3 3 0 0 0 9 13m5 0h2v2m-6-2H8v-2",
);
