/*
 * Four upright bars, about 2.67 units apart, stand inside four corner brackets.
 */
import { lineIcon } from "./icon";

export const PostalCode = lineIcon(
  "M4 7V6a2 2 0 0 1 2-2h2M4 17v1a2 2 0 0 0 2 2h2m8-16h2a2 2 0 0 1 2 2v1m-4 13h2a2 2 0 0 0 2-2v-1M8 9v6m2.67-6v6m2.66-6v6M16 9v6",
);
