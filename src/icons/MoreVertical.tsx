/*
 * Three smaller dots: radius 0.5 plus half the 1.5 stroke gives 1.25.
 */
import { solidIcon } from "./icon";

export const MoreVertical = solidIcon(
  "M11.5 5a.5.5 0 1 0 1 0 .5.5 0 1 0-1 0m0 7a.5.5 0 1 0 1 0 .5.5 0 1 0-1 0m0 7a.5.5 0 1 0 1 0 .5.5 0 1 0-1 0",
);
