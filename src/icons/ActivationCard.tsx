/*
 * Adds a tick to the shared card, from 15,19 down to 17,21 and up to 21,17.
 */
import { lineIcon } from "./icon";
import { card } from "./parts";

export const ActivationCard = lineIcon(`${card}M15 19l2 2 4-4`);
