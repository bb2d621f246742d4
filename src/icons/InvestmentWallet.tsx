/*
 * Adds a rising line to the shared wallet, ending at 22,16.5 in the corner of its arrowhead.
 */
import { lineIcon } from "./icon";
import { wallet } from "./parts";

export const InvestmentWallet = lineIcon(`${wallet}M14 21l2.75-2.75 1.75 1.75L22 16.5m-2.75 0H22v2.75`);
