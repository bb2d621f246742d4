/*
 * Hands gold's titles, header colors and queries to `MetalInvestmentPage`; the two query hooks are
 * called right in the props, without a condition, so their order is the same on each render.
 */
import { DEFAULT_BACKGROUND_COLOR, GOLD_BACKGROUND_COLOR } from "@/design/frames/ScreenSheetHeader";
import { useGetGoldPortfolioQuery, useGetGoldPriceQuery } from "@/screens/investment/queries";
import { MetalInvestmentPage } from "./MetalInvestmentPage";

export function GoldPage() {
  return (
    <MetalInvestmentPage
      metal="gold"
      headerTitle="تیکسا گلد"
      priceRowTitle="قیمت هر گرم طلای 18 عیار:"
      digitalValueTitle="ارزش طلای نقدی:"
      digitalAmountTitle="میزان طلا نقدی:"
      historyButtonTitle="تاریخچه کیف طلا"
      colors={[DEFAULT_BACKGROUND_COLOR, GOLD_BACKGROUND_COLOR]}
      priceQuery={useGetGoldPriceQuery()}
      portfolioQuery={useGetGoldPortfolioQuery()}
    />
  );
}
