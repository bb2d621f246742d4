/*
 * A banknote, open at the lower right where an upward arrow stands.
 */
import { lineIcon } from "./icon";

export const Withdraw = lineIcon(
  "M12.5 18H5a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2v4M14.6 10.5a3 3 0 1 0-2.1 4.45M6 12h.01M18.5 22v-6m-2.5 2.5 2.5-2.5 2.5 2.5",
);
