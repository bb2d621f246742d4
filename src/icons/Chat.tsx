/*
 * The bubble starts relative to the second text line: from 16,13, m2-9 leads to 18,4.
 */
import { lineIcon } from "./icon";

export const Chat = lineIcon(
  "M8 9h8m-6 4h6m2-9a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3h-5l-5 3v-3H6a3 3 0 0 1-3-3V7a3 3 0 0 1 3-3h12",
);
