/*
 * A solid triangle whose exclamation mark runs the opposite way round, which makes it a hole under
 * either fill rule.
 */
import { filled, plainIcon } from "./icon";

export const Danger = plainIcon(
  filled(
    "M10.26 5.23a2 2 0 0 1 3.48 0l6.74 11.78A2 2 0 0 1 18.75 20H5.25a2 2 0 0 1-1.73-2.99ZM12 8.75a.75.75 0 0 0-.75.75V13a.75.75 0 0 0 1.5 0V9.5a.75.75 0 0 0-.75-.75M11.25 15.5V17h1.5v-1.5Z",
  ),
  { defaultColor: "#000000" },
);
