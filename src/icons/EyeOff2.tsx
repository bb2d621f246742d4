/*
 * A lowered lid with four lashes; T mirrors the first half of the curve to reach 3,9.
 */
import { lineIcon } from "./icon";

export const EyeOff2 = lineIcon("M21 9q-3.6 4-9 4T3 9m0 6 2.5-3.8M21 14.98l-2.5-3.78M9 17l.5-4m5.5 4-.5-4");
