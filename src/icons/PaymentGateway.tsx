/*
 * An arrow pointing left stands in the free corner of `card`.
 */
import { lineIcon } from "./icon";
import { card } from "./parts";

export const PaymentGateway = lineIcon(`${card}M22 19h-6m3 3-3-3 3-3`);
