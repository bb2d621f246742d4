/*
 * Shows one metal's holding in a header and its price and actions in a sheet below. The `metal`
 * key picks a row of `looks` for texts, colors and routes, and the same key goes to the price and
 * portfolio queries. One sheet state drives both halves: its animated index moves the header and
 * fades between a collapsed and an expanded layer. The portfolio feeds the header, the price feeds
 * the row in the sheet, and the buttons lead to trading, delivery and the archive.
 */
import { Redirect, router, Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { toFaNum } from "@/core/format/numbers";
import { navigateToArchive, useParams } from "@/core/navigation";
import { SecondaryButton } from "@/design/controls/Button";
import { ActionButton } from "@/design/frames/ActionButton";
import { BackgroundRow } from "@/design/frames/BackgroundRow";
import { CollapsedBalance } from "@/design/frames/Balance";
import { ScreenSheet } from "@/design/frames/ScreenSheet";
import {
  DEFAULT_BACKGROUND_COLOR,
  DEFAULT_SILVER_BACKGROUND_COLOR,
  GOLD_BACKGROUND_COLOR,
  ScreenSheetHeader,
  SILVER_BACKGROUND_COLOR,
  useSheetHeaderLayers,
} from "@/design/frames/ScreenSheetHeader";
import { useSheet, useSnapPoints } from "@/design/frames/sheet-screen";
import { PAGE_PX, vs } from "@/design/scale";
import { themes } from "@/design/theme";
import { BuyAndSell } from "@/icons/BuyAndSell";
import { Delivery } from "@/icons/Delivery";
import { Gold } from "@/icons/Gold";
import { Silver } from "@/icons/Silver";
import { WalletTime } from "@/icons/WalletTime";
import { ArchiveServiceTypeEnum } from "@/screens/archive/api";
import type { Metal } from "@/screens/investment/portfolios";
import { useGetMetalPortfolioQuery, useGetMetalPriceQuery } from "@/screens/investment/queries";
import { useComingSoon } from "@/shell/coming-soon/ComingSoonProvider";
import { useIntro } from "@/shell/intros/IntroProvider";
import { ServiceIntroHeaderButton } from "@/shell/intros/ServiceIntroHeaderButton";
import { DigitalTab } from "./DigitalTab";

/** What sets the two metals apart. */
const looks = {
  gold: {
    headerTitle: "تیکسا گلد",
    priceRowTitle: "قیمت هر گرم طلای 18 عیار:",
    digitalValueTitle: "ارزش طلای نقدی:",
    digitalAmountTitle: "میزان طلا نقدی:",
    historyButtonTitle: "تاریخچه کیف طلا",
    icon: Gold,
    /** Of the header, from left to right. */
    colors: [DEFAULT_BACKGROUND_COLOR, GOLD_BACKGROUND_COLOR],
    waveFillColor: DEFAULT_BACKGROUND_COLOR,
    tradePath: "/investment/gold/trade",
    baseHref: "/investment/gold",
    introKey: "buying_gold",
    deliveryIntroKey: "physical_delivery_gold",
    archiveServiceType: ArchiveServiceTypeEnum.TIKSA_GOLD,
  },
  silver: {
    headerTitle: "تیکسا سیلور",
    priceRowTitle: "قیمت هر گرم نقره:",
    digitalValueTitle: "ارزش نقره نقدی:",
    digitalAmountTitle: "میزان نقره نقدی:",
    historyButtonTitle: "تاریخچه کیف نقره",
    icon: Silver,
    colors: [DEFAULT_SILVER_BACKGROUND_COLOR, SILVER_BACKGROUND_COLOR],
    waveFillColor: themes.light.white,
    tradePath: "/investment/silver/trade",
    baseHref: "/investment/silver",
    introKey: "buying_silver",
    deliveryIntroKey: "physical_delivery_silver",
    archiveServiceType: ArchiveServiceTypeEnum.TIKSA_SILVER,
  },
} as const;

/**
 * Both pages are one component with another key, so a change below reaches gold and silver alike;
 * what differs belongs in `looks`.
 */
export const GoldPage = () => <MetalInvestmentPage metal="gold" />;
export const SilverPage = () => <MetalInvestmentPage metal="silver" />;

/** The customer's gold or silver: what there is, what a gram costs, and what can be done with it. */
function MetalInvestmentPage({ metal }: { metal: Metal }) {
  // The keys of `looks` have to match `Metal`, since nothing here handles a metal without a row.
  const look = looks[metal];
  const priceQuery = useGetMetalPriceQuery(metal);
  const portfolioQuery = useGetMetalPortfolioQuery(metal);
  // An address without a tab means "digital".
  const { tab = "digital" } = useParams();
  const comingSoon = useComingSoon();
  const intro = useIntro();
  // Index 0 is the snap point the sheet opens at. This object is shared by the header, its layers
  // and the sheet, so they move together.
  const sheet = useSheet({ defaultSheetIndex: 0 });
  // `expandedHeight` is used three times: for the header, for `DigitalTab` and as the sheet's
  // `key`. They have to agree, or the content would not fill the header.
  const { snapPoints, expandedHeight } = useSnapPoints(sheet.availableHeight, false);
  // Both layers are mounted at once and show the same balance; the props from here decide which
  // one is seen.
  const layers = useSheetHeaderLayers(sheet.animatedIndex, sheet.sheetIndex);

  // Undefined until the price is known, and the row below then gets no number.
  const price = priceQuery.data?.price;
  // What the bank hasn't told is unknown, not zero.
  const { balance = "", reminder } = portfolioQuery.data ?? {};
  // True only while a first answer is awaited. A later refetch leaves it false, so the balance
  // stays on screen while it is refreshed. After a failed first load it is false too, and the
  // header is drawn with the empty balance.
  const isLoading = priceQuery.isLoading || portfolioQuery.isLoading;
  // Refreshes the portfolio alone; the price row is given `priceQuery` itself. `isFetching` also
  // covers refetches, which `isLoading` leaves out. Both layers get this same object, so their
  // refresh controls agree.
  const refresh = { isRefreshing: portfolioQuery.isFetching, onRefresh: () => void portfolioQuery.refetch() };

  // Stands after all the hooks, because leaving earlier would change their number between renders.
  // A tab such as "other" goes to the metal's base route, which names no tab. "installment" is let
  // through, but the header has content only for "digital".
  if (tab !== "digital" && tab !== "installment") return <Redirect href={look.baseHref} />;
  // `key={expandedHeight}` mounts the sheet anew when the height changes, so it starts with the
  // new snap points instead of keeping a position measured for the old ones.
  return (
    <View style={styles.screen}>
      <Stack.Screen
        options={{
          headerTitle: look.headerTitle,
          // The intro opened here is about buying; the delivery button in the sheet opens another
          // one by `deliveryIntroKey`.
          headerLeft: () => <ServiceIntroHeaderButton introKey={look.introKey} />,
        }}
      />
      <ScreenSheetHeader
        height={expandedHeight}
        animatedIndex={sheet.animatedIndex}
        colors={look.colors}
        waveFillColor={look.waveFillColor}
        isLoading={isLoading}
      >
        {tab === "digital" && !isLoading ? (
          <>
            <Animated.View {...layers.collapsedLayerProps}>
              <CollapsedBalance
                icon={look.icon}
                title="ارزش کل دارایی"
                value={balance}
                currency="ریال"
                marginTop={vs(16)}
                {...refresh}
              />
            </Animated.View>
            <Animated.View {...layers.expandedLayerProps} style={[layers.expandedLayerProps.style, styles.wide]}>
              <DigitalTab
                metal={metal}
                height={expandedHeight}
                balance={balance}
                reminder={reminder}
                valueTitle={look.digitalValueTitle}
                amountTitle={look.digitalAmountTitle}
                {...refresh}
              />
            </Animated.View>
          </>
        ) : null}
      </ScreenSheetHeader>

      <ScreenSheet key={expandedHeight} sheet={sheet} snapPoints={snapPoints}>
        <View style={styles.content}>
          <BackgroundRow title={look.priceRowTitle} value={toFaNum(price)} valueSuffix="ریال" query={priceQuery} />
          <View style={styles.actions}>
            <ActionButton title="خرید و فروش" icon={BuyAndSell} onPress={() => router.navigate(look.tradePath)} />
            <ActionButton title="خرید اقساطی" icon={WalletTime} comingSoon onPress={comingSoon.handleOpen} />
            <ActionButton
              title="تحویل فیزیکی"
              icon={Delivery}
              onPress={() => void intro.handleOpen({ key: look.deliveryIntroKey })}
            />
          </View>
          <SecondaryButton onPress={() => navigateToArchive(look.archiveServiceType)}>
            {look.historyButtonTitle}
          </SecondaryButton>
        </View>
      </ScreenSheet>
    </View>
  );
}

/**
 * `wide` is added after the expanded layer's own style, so that the layer takes the full width
 * without losing what animates it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  wide: { width: "100%" },
  content: { gap: vs(16), paddingHorizontal: PAGE_PX, paddingTop: vs(8) },
  actions: { flexDirection: "row", gap: vs(16) },
});
