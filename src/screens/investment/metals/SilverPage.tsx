/*
 * Hands silver's titles, its own pair of header colors and its queries to `MetalInvestmentPage`;
 * the price and portfolio hooks are called right in the props, so neither may be put behind a
 * condition.
 */
import { DEFAULT_SILVER_BACKGROUND_COLOR, SILVER_BACKGROUND_COLOR } from "@/design/frames/ScreenSheetHeader";
import { useGetSilverPortfolioQuery, useGetSilverPriceQuery } from "@/screens/investment/queries";
import { MetalInvestmentPage } from "./MetalInvestmentPage";

export function SilverPage() {
  return (
    <MetalInvestmentPage
      metal="silver"
      headerTitle="تیکسا سیلور"
      priceRowTitle="قیمت هر گرم نقره:"
      digitalValueTitle="ارزش نقره نقدی:"
      digitalAmountTitle="میزان نقره نقدی:"
      historyButtonTitle="تاریخچه کیف نقره"
      colors={[DEFAULT_SILVER_BACKGROUND_COLOR, SILVER_BACKGROUND_COLOR]}
      priceQuery={useGetSilverPriceQuery()}
      portfolioQuery={useGetSilverPortfolioQuery()}
    />
  );
}
