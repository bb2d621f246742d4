/*
 * Sets the Persian digit ۱ in the free corner of `pinField`.
 */
import { lineIcon } from "./icon";
import { pinField } from "./parts";

export const Password1 = lineIcon(`${pinField}M17.5 15.5q1.5 2.75 1.5 6.5`);
