/*
 * Hands silver's titles, two queries and three mutations to `MetalTradePage`; the hooks run in the
 * order of the props on each render, so none of them may become conditional.
 */
import {
  useGetSilverPortfolioQuery,
  useGetSilverPriceQuery,
  useInitiateSilverPurchaseMutation,
  useInitiateSilverRedemptionMutation,
  useSilverRedemptionsMutation,
} from "@/screens/investment/queries";
import { MetalTradePage } from "./MetalTradePage";

export function SilverTradePage() {
  return (
    <MetalTradePage
      metal="silver"
      asset="نقره"
      priceTitle="قیمت هر گرم نقره:"
      calculatorTitle="میزان نقره"
      priceQuery={useGetSilverPriceQuery()}
      portfolioQuery={useGetSilverPortfolioQuery()}
      initiatePurchase={useInitiateSilverPurchaseMutation()}
      initiateRedemption={useInitiateSilverRedemptionMutation()}
      redemptions={useSilverRedemptionsMutation()}
    />
  );
}
