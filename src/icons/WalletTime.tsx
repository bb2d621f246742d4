/*
 * The shared clock takes the corner that `wallet` leaves open.
 */
import { lineIcon } from "./icon";
import { wallet, clock } from "./parts";

export const WalletTime = lineIcon(`${wallet}${clock}`);
