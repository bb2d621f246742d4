/*
 * A small key stands in the corner that `card` leaves free.
 */
import { lineIcon } from "./icon";
import { card } from "./parts";

export const OTP = lineIcon(`${card}M14 20a2 2 0 1 0 4 0 2 2 0 1 0-4 0m3.4-1.4L22 14m-2.25 2.25 1.5 1.5M18.5 17.5l1 1`);
