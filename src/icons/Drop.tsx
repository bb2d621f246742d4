/*
 * One outline serves as both tint and stroke; the line adds a short highlight inside the lower
 * left.
 */
import { crimsonIcon } from "./crimson";

const drop =
  "M7.5 19.42a7.2 7.2 0 0 0 9 0 6.6 6.6 0 0 0 1.56-8.54l-4.89-7.26a1.43 1.43 0 0 0-2.34 0l-4.9 7.26a6.6 6.6 0 0 0 1.57 8.54";

export const Drop = crimsonIcon({ shade: drop, opacity: 0.3, line: `${drop}M8.75 14.5a3.3 3.3 0 0 0 2.5 3` });
