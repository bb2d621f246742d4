/*
 * Joins the shared card and info paths into one string, so both get the same stroke.
 */
import { lineIcon } from "./icon";
import { card, info } from "./parts";

export const CardInfo = lineIcon(`${card}${info}`);
