/*
 * Adds a power sign to the shared card: an arc open at the top with a stem through the gap.
 */
import { lineIcon } from "./icon";
import { card } from "./parts";

export const DeactivateCard = lineIcon(`${card}M16 15.6a4 4 0 1 0 4 0M18 14v3.75`);
