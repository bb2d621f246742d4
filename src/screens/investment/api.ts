import { apiClient } from "@/core/api/client";

export interface FundsPortfolio {
  /** What the units are worth now, in rials. */
  marketValue?: number;
}

export interface MetalPortfolio {
  /** What the holding is worth now, in rials. */
  balance?: number;
  /** The grams held. */
  reminder?: number;
}

const INVEST = "/gw/v1/invest";

export const getFundsPortfolio = () => apiClient.get<FundsPortfolio>(`${INVEST}/funds/portfolio`);
export const getGoldPortfolio = () => apiClient.get<MetalPortfolio>(`${INVEST}/gold/portfolio`);
export const getSilverPortfolio = () => apiClient.get<MetalPortfolio>(`${INVEST}/silver/portfolio`);
