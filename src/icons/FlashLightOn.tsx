import { plainIcon, stroked } from "./icon";

export const FlashLightOn = plainIcon(
  stroked("M7 3h10v4l-2.5 4v9a1 1 0 0 1-1 1h-3a1 1 0 0 1-1-1v-9L7 7V3m0 3.5h10M12 13a.5.5 0 1 0 0 1 .5.5 0 0 0 0-1"),
);
