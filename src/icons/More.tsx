/*
 * Each dot reaches 1.75 units: radius 1 plus half the 1.5 stroke.
 */
import { solidIcon } from "./icon";

export const More = solidIcon(
  "M11 5a1 1 0 1 0 2 0 1 1 0 1 0-2 0m0 7a1 1 0 1 0 2 0 1 1 0 1 0-2 0m0 7a1 1 0 1 0 2 0 1 1 0 1 0-2 0",
);
