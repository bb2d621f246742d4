import { apiClient } from "@/core/api/client";
import { asFigure, recordOf } from "@/core/format/records";

/** What the units are worth now, in rials. */
const fundsPortfolio = recordOf({ marketValue: asFigure });

/** What the holding is worth now, in rials, and the grams held. */
const metalPortfolio = recordOf({ balance: asFigure, reminder: asFigure });

const INVEST = "/gw/v1/invest";

export const getFundsPortfolio = () => apiClient.get(`${INVEST}/funds/portfolio`, { read: fundsPortfolio });
export const getGoldPortfolio = () => apiClient.get(`${INVEST}/gold/portfolio`, { read: metalPortfolio });
export const getSilverPortfolio = () => apiClient.get(`${INVEST}/silver/portfolio`, { read: metalPortfolio });
