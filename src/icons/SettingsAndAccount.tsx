/*
 * The cog is spelled out here, so changes to `cog` in parts don't reach it.
 */
import { lineIcon } from "./icon";

export const SettingsAndAccount = lineIcon(
  "M8 7a4 4 0 1 0 8 0 4 4 0 0 0-8 0M6 21v-2a4 4 0 0 1 4-4h2.5m4.5 4a2 2 0 1 0 4 0 2 2 0 1 0-4 0m2-3.5V17m0 4v1.5m3.03-5.25-1.3.75m-3.46 2-1.3.75m0-3.5 1.3.75m3.46 2 1.3.75",
);
