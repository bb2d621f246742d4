/*
 * Hands gold's titles, two queries and three mutations to `MetalTradePage`; the five hooks are
 * called right in the props and must stay unconditional, as React relies on their order.
 */
import {
  useGetGoldPortfolioQuery,
  useGetGoldPriceQuery,
  useGoldRedemptionsMutation,
  useInitiateGoldPurchaseMutation,
  useInitiateGoldRedemptionMutation,
} from "@/screens/investment/queries";
import { MetalTradePage } from "./MetalTradePage";

export function GoldTradePage() {
  return (
    <MetalTradePage
      metal="gold"
      asset="طلا"
      priceTitle="قیمت هر گرم طلای 18 عیار:"
      calculatorTitle="میزان طلا"
      priceQuery={useGetGoldPriceQuery()}
      portfolioQuery={useGetGoldPortfolioQuery()}
      initiatePurchase={useInitiateGoldPurchaseMutation()}
      initiateRedemption={useInitiateGoldRedemptionMutation()}
      redemptions={useGoldRedemptionsMutation()}
    />
  );
}
