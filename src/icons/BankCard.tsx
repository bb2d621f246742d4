/*
 * The chip's m3.5.5 counts from the outline's end at 3,8, which puts its corner at 6.5,8.5.
 */
import { lineIcon } from "./icon";

export const BankCard = lineIcon(
  "M3 8a3 3 0 0 1 3-3h12a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V8m3.5.5h3v2.5h-3V8.5M6.5 15h4m3 0h4",
);
