/*
 * The bell's outline stops short at the lower right, where `cog` stands.
 */
import { lineIcon } from "./icon";
import { cog } from "./parts";

export const NotificationSetting = lineIcon(
  `M12 17H4a4 4 0 0 0 2-3v-3a7 7 0 0 1 4-6 2 2 0 1 1 4 0 7 7 0 0 1 4 6v.5${cog}M9 17v1a3 3 0 0 0 3 3`,
);
