import { plainIcon, stroked } from "./icon";

export const FlashLightOff = plainIcon(
  stroked("M9 3h8v4l-2.5 4v.5m0 5V20a1 1 0 0 1-1 1h-3a1 1 0 0 1-1-1v-9L7 7m5-.5h5M4 4l16 16"),
);
