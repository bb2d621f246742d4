/*
 * A small turning arrow takes the corner that `card` leaves free.
 */
import { lineIcon } from "./icon";
import { card } from "./parts";

export const RefreshCard = lineIcon(`${card}M21.7 16.8a4 4 0 1 0 .1 2.2M22 14.25v2.75h-2.75`);
