/*
 * The first arrow's m13.2-1.5 counts from the circle's end at 3,12, so it starts at 16.2,10.5.
 */
import { sealedIcon, stroked } from "./icon";

export const Exchange = sealedIcon(
  stroked(
    "M3 12a9 9 0 1 0 18 0 9 9 0 1 0-18 0m13.2-1.5A4.5 4.5 0 0 0 8 10m-.25-2.5V10h2.5m-2.45 3.5A4.5 4.5 0 0 0 16 14m.25 2.5V14h-2.5",
  ),
);
