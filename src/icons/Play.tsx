/*
 * A filled triangle whose last stroke returns to its start, (7.5, 5).
 */
import { solidIcon } from "./icon";

export const Play = solidIcon("M7.5 5v14l11-7-11-7");
