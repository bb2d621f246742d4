/*
 * The shared cog stands in the free corner of `wallet`.
 */
import { lineIcon } from "./icon";
import { wallet, cog } from "./parts";

export const WalletSetting = lineIcon(`${wallet}${cog}`);
