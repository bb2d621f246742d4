/*
 * Adds a map pin to the shared card, with its point near 19,22 and a dot at 19,18.
 */
import { lineIcon } from "./icon";
import { card } from "./parts";

export const CardDelivery = lineIcon(`${card}M21.1 20.1a3 3 0 1 0-4.24 0q.64.63 2.12 1.9 1.48-1.27 2.12-1.9M19 18h.01`);
