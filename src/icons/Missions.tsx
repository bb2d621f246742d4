/*
 * Two open rings surround a small circle, with an arrow coming in from the upper right.
 */
import { lineIcon } from "./icon";

export const Missions = lineIcon(
  "M11 12a1 1 0 1 0 2 0 1 1 0 1 0-2 0m1-5a5 5 0 1 0 5 5m-4-8.94A9 9 0 1 0 20.94 11M15 6v3h3l3-3h-3V3zm0 3-3 3",
);
