/*
 * Two rounded squares on the right, each beside two lines ending at x = 11.
 */
import { lineIcon } from "./icon";

export const PaymentList = lineIcon(
  "M11 5H3m8 4H6m5 6H3m8 4H6M16 4h4a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1V5a1 1 0 0 1 1-1m0 10h4a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1v-4a1 1 0 0 1 1-1",
);
