import type { CreditCollateralItem } from "@/screens/credit/request-api";

/** How much of each asset is pledged, by the asset's id and in its own unit. */
export type PledgeAmounts = ReadonlyMap<string, number>;

export const toCollateralItems = (amounts: PledgeAmounts): CreditCollateralItem[] =>
  [...amounts].map(([assetId, amount]) => ({ assetId, amount }));
