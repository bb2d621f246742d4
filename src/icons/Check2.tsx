/*
 * A bare tick whose default colour is a function, so B400 comes from the theme it is given.
 */
import { plainIcon, stroked } from "./icon";

export const Check2 = plainIcon(stroked("m5 12 5 5L20 7"), {
  defaultColor: (theme) => theme.B400,
});
