/*
 * Holds the calls for buying and selling fund units and metals, together with the readers that
 * shape their answers. Buying with money yields a payment id for the checkout. Selling takes two
 * calls: the first returns a quote with a tracking id, the second sends that id back and returns a
 * receipt. The metals share one set of functions, with the metal as a part of the path.
 */
import { apiClient } from "@/core/api/client";
import { normalizeHint, normalizeRows } from "@/core/config-rows";
import {
  asFigure,
  asId,
  asOptionalNumber,
  asOptionalString,
  asString,
  type Id,
  listOf,
  type Read,
  recordOf,
} from "@/core/format/records";
import { summaryParts } from "@/core/summary";
import { receiptAnswer } from "@/screens/archive/api";
import type { Metal } from "./portfolios";

/** Every purchase is paid at the checkout. */
const purchase = recordOf({ paymentId: asString });

/**
 * The time may come as a number or as text. Text is tried only where the number reader yields null
 * or undefined, so a time of 0 would stay a number.
 */
const candle = recordOf(
  { time: (value) => asOptionalNumber(value) ?? asOptionalString(value), close: asOptionalNumber },
  "time",
  "close",
);

const fundsInstrument = recordOf({
  /** Rials for one unit. */
  lastPrice: asFigure,
  /** The average of a year in percent, as it is to be shown. */
  yearProfit: asString,
  /** The closing prices in rials, the oldest first. */
  chart: recordOf({ candles: listOf(candle) }),
});

/**
 * What fundsWithdrawalDatePrice answers. The tracking id has to be kept until the customer has
 * chosen, as fundsRedemptions needs it.
 */
const fundsRedemptionQuote = recordOf(
  {
    trackingId: asId,
    bankName: asString,
    depositNumber: asString,
    /** When the money may come, and at which price; the customer picks one. */
    dateAndPrices: listOf(recordOf({ id: asString, rows: normalizeRows }, "id")),
    info: normalizeRows,
    hint: normalizeHint,
  },
  "trackingId",
);
export type FundsRedemptionQuote = Read<typeof fundsRedemptionQuote>;

/**
 * What initiateMetalRedemption answers. The expiry is in seconds while Date.now() counts
 * milliseconds, so it takes a factor of 1000 before the two are compared: 60 becomes 60000.
 */
const metalRedemptionQuote = recordOf(
  {
    trackingId: asId,
    /** Seconds since 1970; then the price no longer holds. */
    expireDateTime: asOptionalNumber,
    iconUrl: asOptionalString,
    title: asString,
    ...summaryParts,
  },
  "trackingId",
);
export type MetalRedemptionQuote = Read<typeof metalRedemptionQuote>;

interface Sends<Payload> {
  payload: Payload;
}
type SendsAmount = Sends<{ amount: number }>;

const INVEST = "/gw/v1/invest";
const FUNDS = `${INVEST}/funds`;

/**
 * No reader is given here or for resendCode, since neither call expects content back.
 */
export const verifyOtpService = ({ payload }: Sends<{ otp: string }>) =>
  apiClient.post(`${FUNDS}/verify-otp`, payload, { expectsNothing: true });
export const resendCode = () => apiClient.post(`${FUNDS}/resend-code`, undefined, { expectsNothing: true });

export const getFundsInstrument = () => apiClient.get(`${FUNDS}/instrument`, { read: fundsInstrument });
/** The units that an amount buys or sells. */
export const getInvestEstimate = ({ params }: { params: { amount: number } }) =>
  apiClient.get(`${FUNDS}/estimate`, { params, read: recordOf({ minQty: asString }) });
/**
 * The answer isn't a receipt: at this point the purchase still has to be paid with the returned
 * id.
 */
export const fundsIssue = ({ payload }: SendsAmount) => apiClient.post(`${FUNDS}/issue`, payload, { read: purchase });
export const fundsWithdrawalDatePrice = ({ payload }: SendsAmount) =>
  apiClient.post(`${FUNDS}/withdrawal-date-price`, payload, { read: fundsRedemptionQuote });
/**
 * Second step of a sale. The choice among the offered dates goes back as a number, not as the
 * string id of the entry. Calls that complete a trade, like this one, go through `once` and read a
 * receipt, whereas quotes and purchases awaiting payment use a plain post.
 */
export const fundsRedemptions = ({ payload }: Sends<{ trackingId: Id; selectedIndex: number }>) =>
  apiClient.once("post", `${FUNDS}/redemptions`, payload, { read: receiptAnswer });

/**
 * The metal stands beside the payload because it belongs in the path; only the payload is sent as
 * the body.
 */
interface TradesMetal<Payload> extends Sends<Payload> {
  metal: Metal;
}

export const getMetalPrice = (metal: Metal) =>
  // Rials for one gram.
  apiClient.get(`${INVEST}/${metal}/price`, { read: recordOf({ price: asOptionalNumber }, "price") });
export const initiateMetalPurchase = ({ metal, payload }: TradesMetal<{ amount: number }>) =>
  apiClient.post(`${INVEST}/${metal}/initiate-purchase`, payload, { read: purchase });
/**
 * First step of a metal sale: it only brings the quote, and metalRedemptions completes the sale
 * with the tracking id from it.
 */
export const initiateMetalRedemption = ({ metal, payload }: TradesMetal<{ amount: number }>) =>
  apiClient.post(`${INVEST}/${metal}/initiate-redemption`, payload, { read: metalRedemptionQuote });
export const metalRedemptions = ({ metal, payload }: TradesMetal<{ trackingId: Id }>) =>
  apiClient.once("post", `${INVEST}/${metal}/redemptions`, payload, { read: receiptAnswer });
/**
 * The code takes the place of a payment, so this answers with a receipt at once where
 * initiateMetalPurchase gives a payment id.
 */
export const purchaseByGiftCard = ({ metal, payload }: TradesMetal<{ code: string }>) =>
  apiClient.once("post", `${INVEST}/${metal}/purchase-by-gift-card`, payload, { read: receiptAnswer });
