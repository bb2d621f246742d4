import { lineIcon } from "./icon";

export const NotificationSetting = lineIcon(
  "M12 17H4a4 4 0 0 0 2-3v-3a7 7 0 0 1 4-6 2 2 0 1 1 4 0 7 7 0 0 1 4 6v.5M17 19a2 2 0 1 0 4 0 2 2 0 1 0-4 0m2-3.5V17m0 4v1.5m3.03-5.25-1.3.75m-3.46 2-1.3.75m0-3.5 1.3.75m3.46 2 1.3.75M9 17v1a3 3 0 0 0 3 3",
);
