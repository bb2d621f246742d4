/*
 * The pair after the first M is an implied line, so that stroke runs from 18,6 to 6,18.
 */
import { lineIcon } from "./icon";

export const Cross = lineIcon("M18 6 6 18M6 6l12 12");
