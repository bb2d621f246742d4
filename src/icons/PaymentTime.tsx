/*
 * The shared card comes first, then the clock in its free corner.
 */
import { lineIcon } from "./icon";
import { card, clock } from "./parts";

export const PaymentTime = lineIcon(`${card}${clock}`);
