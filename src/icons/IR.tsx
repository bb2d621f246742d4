import { lineIcon } from "./icon";

export const IR = lineIcon("M6 7v10m5 0V7h3.5a3 3 0 0 1 0 6H11m3.5 0 3.5 4");
