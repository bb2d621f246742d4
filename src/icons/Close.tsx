/*
 * A solid disc with the cross cut out of it. The two outlines run in opposite directions, so the
 * hole holds under either fill rule.
 */
import { filled, plainIcon } from "./icon";

export const Close = plainIcon(
  filled(
    "M12 20a8 8 0 1 0 0-16 8 8 0 0 0 0 16M9.53 8.47 12 10.94l2.47-2.47a.75.75 0 0 1 1.06 1.06L13.06 12l2.47 2.47a.75.75 0 0 1-1.06 1.06L12 13.06l-2.47 2.47a.75.75 0 0 1-1.06-1.06L10.94 12 8.47 9.53a.75.75 0 0 1 1.06-1.06",
  ),
  { defaultColor: "#000000" },
);
