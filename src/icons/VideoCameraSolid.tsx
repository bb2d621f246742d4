/*
 * Filled body and lens, 1.5 units apart once their strokes are counted.
 */
import { solidIcon } from "./icon";

export const VideoCameraSolid = solidIcon(
  "M5 6h8a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2M18 11.2 21 9v6l-3-2.2v-1.6",
);
