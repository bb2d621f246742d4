import { apiClient } from "@/core/api/client";
import { asFigure, recordOf } from "@/core/format/records";

// Home asks for these too: they stand apart, so that it doesn't load the rest of investing.

/** What the units are worth now, in rials, and how many there are. */
const fundsPortfolio = recordOf({ marketValue: asFigure, quantity: asFigure });

/** What the holding is worth now, in rials, and the grams held. */
const metalPortfolio = recordOf({ balance: asFigure, reminder: asFigure });

export type Metal = "gold" | "silver";

const INVEST = "/gw/v1/invest";

export const getFundsPortfolio = () => apiClient.get(`${INVEST}/funds/portfolio`, { read: fundsPortfolio });
export const getMetalPortfolio = (metal: Metal) =>
  apiClient.get(`${INVEST}/${metal}/portfolio`, { read: metalPortfolio });
