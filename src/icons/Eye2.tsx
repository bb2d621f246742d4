/*
 * Each t mirrors the curve before it, so changing one q bends both halves of that lid.
 */
import { lineIcon } from "./icon";

export const Eye2 = lineIcon("M21 12q-3.6 6-9 6t-9-6q3.6-6 9-6t9 6M9 12a3 3 0 1 0 6 0 3 3 0 0 0-6 0");
