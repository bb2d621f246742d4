/*
 * Sets the Persian digit ۲ in the free corner of `pinField`.
 */
import { lineIcon } from "./icon";
import { pinField } from "./parts";

export const Password2 = lineIcon(`${pinField}M16.5 15.5q1.5 2.75 1.5 6.5m-1.5-6.5c.4 3.25 4.5 3.5 4.75 0`);
