/*
 * The shade is tinted and stroked from one outline, while the cord and bulb are stroked without a
 * tint.
 */
import { crimsonIcon } from "./crimson";

const lampshade = "M3.5 15.5c0-4.5 3.5-8 8.5-8s8.5 3.5 8.5 8a.75.75 0 0 1-.75.75H4.25a.75.75 0 0 1-.75-.75";

export const Electricity = crimsonIcon({
  shade: lampshade,
  opacity: 0.2,
  line: `${lampshade}M12 3v4.5M9 16.5a3 3 0 0 0 6 0`,
});
