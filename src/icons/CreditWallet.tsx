/*
 * Adds a small card to the shared wallet, 14 to 22 across, with a stripe at y 19.
 */
import { lineIcon } from "./icon";
import { wallet } from "./parts";

export const CreditWallet = lineIcon(
  `${wallet}M15 16.5h6a1 1 0 0 1 1 1V21a1 1 0 0 1-1 1h-6a1 1 0 0 1-1-1v-3.5a1 1 0 0 1 1-1M14 19h8`,
);
