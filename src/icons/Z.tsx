/*
 * A round face with two arched eyes above a smile.
 */
import { lineIcon } from "./icon";

export const Z = lineIcon(
  "M12 21a9 9 0 1 1 0-18 9 9 0 0 1 0 18m-2-11c-.5-1-2.5-1-3 0m10 0c-.5-1-2.5-1-3 0m.5 5a3.5 3.5 0 0 1-5 0",
);
