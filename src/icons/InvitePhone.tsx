/*
 * The outline ends at 6,3, so m2 0 hangs the notch from the top edge at x 8.
 */
import { lineIcon } from "./icon";

export const InvitePhone = lineIcon(
  "M6 3h8a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2m2 0v1a1 1 0 0 0 1 1h2a1 1 0 0 0 1-1V3M8.5 18h3M20 9v6",
);
