import { Redirect, router, Stack, useLocalSearchParams } from "expo-router";
import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { toFaNum } from "@/core/format/numbers";
import { navigateToArchive } from "@/core/navigation";
import { SecondaryButton } from "@/design/controls/Button";
import { ActionButton } from "@/design/frames/ActionButton";
import { CollapsedBalance } from "@/design/frames/Balance";
import { BackgroundRow } from "@/design/frames/CopyableRow";
import { ScreenSheet } from "@/design/frames/ScreenSheet";
import { DEFAULT_BACKGROUND_COLOR, ScreenSheetHeader, useSheetHeaderLayers } from "@/design/frames/ScreenSheetHeader";
import { useSheet, useSnapPoints } from "@/design/frames/sheet-screen";
import { PAGE_PX, vs } from "@/design/scale";
import { themes } from "@/design/theme";
import { BuyAndSell } from "@/icons/BuyAndSell";
import { Delivery } from "@/icons/Delivery";
import { Gold } from "@/icons/Gold";
import { Silver } from "@/icons/Silver";
import { WalletTime } from "@/icons/WalletTime";
import { ArchiveServiceTypeEnum } from "@/screens/archive/api";
import type { useGetGoldPortfolioQuery, useGetGoldPriceQuery } from "@/screens/investment/queries";
import { useComingSoon } from "@/shell/coming-soon/ComingSoonProvider";
import { useIntro } from "@/shell/intros/IntroProvider";
import { ServiceIntroHeaderButton } from "@/shell/intros/ServiceIntroHeaderButton";
import { DigitalTab } from "./DigitalTab";

/** What sets the two metals apart, besides their texts. */
const looks = {
  gold: {
    icon: Gold,
    waveFillColor: DEFAULT_BACKGROUND_COLOR,
    tradePath: "/investment/gold/trade",
    baseHref: "/investment/gold",
    introKey: "buying_gold",
    deliveryIntroKey: "physical_delivery_gold",
    archiveServiceType: ArchiveServiceTypeEnum.TIKSA_GOLD,
  },
  silver: {
    icon: Silver,
    waveFillColor: themes.light.white,
    tradePath: "/investment/silver/trade",
    baseHref: "/investment/silver",
    introKey: "buying_silver",
    deliveryIntroKey: "physical_delivery_silver",
    archiveServiceType: ArchiveServiceTypeEnum.TIKSA_SILVER,
  },
} as const;

interface MetalInvestmentPageProps {
  metal: keyof typeof looks;
  headerTitle: string;
  priceRowTitle: string;
  digitalValueTitle: string;
  digitalAmountTitle: string;
  historyButtonTitle: string;
  /** Of the header, from left to right. */
  colors: readonly [string, string];
  priceQuery: ReturnType<typeof useGetGoldPriceQuery>;
  portfolioQuery: ReturnType<typeof useGetGoldPortfolioQuery>;
}

/** The customer's gold or silver: what there is, what a gram costs, and what can be done with it. */
export function MetalInvestmentPage({
  metal,
  headerTitle,
  priceRowTitle,
  digitalValueTitle,
  digitalAmountTitle,
  historyButtonTitle,
  colors,
  priceQuery,
  portfolioQuery,
}: MetalInvestmentPageProps) {
  const look = looks[metal];
  const { tab = "digital" } = useLocalSearchParams<{ tab?: string }>();
  const comingSoon = useComingSoon();
  const intro = useIntro();
  const sheet = useSheet({ defaultSheetIndex: 0 });
  const { snapPoints, expandedHeight } = useSnapPoints(sheet.availableHeight, false);
  const layers = useSheetHeaderLayers(sheet.animatedIndex, sheet.sheetIndex);

  const price = priceQuery.data?.data.data?.price;
  // What the bank hasn't told is unknown, not zero.
  const { balance = "", reminder } = portfolioQuery.data?.data.data ?? {};
  const isLoading = priceQuery.isLoading || portfolioQuery.isLoading;
  const refresh = { isRefreshing: portfolioQuery.isFetching, onRefresh: () => void portfolioQuery.refetch() };

  if (tab !== "digital" && tab !== "installment") return <Redirect href={look.baseHref} />;
  return (
    <View style={styles.screen}>
      <Stack.Screen
        options={{ headerTitle, headerLeft: () => <ServiceIntroHeaderButton introKey={look.introKey} /> }}
      />
      <ScreenSheetHeader
        height={expandedHeight}
        animatedIndex={sheet.animatedIndex}
        colors={colors}
        waveFillColor={look.waveFillColor}
        isLoading={isLoading}
      >
        {tab === "digital" && !isLoading ? (
          <>
            <Animated.View {...layers.collapsedLayerProps}>
              <CollapsedBalance icon={look.icon} title="ارزش کل دارایی" value={balance} currency="ریال" {...refresh} />
            </Animated.View>
            <Animated.View {...layers.expandedLayerProps} style={[layers.expandedLayerProps.style, styles.wide]}>
              <DigitalTab
                metal={metal}
                height={expandedHeight}
                balance={balance}
                reminder={reminder}
                valueTitle={digitalValueTitle}
                amountTitle={digitalAmountTitle}
                {...refresh}
              />
            </Animated.View>
          </>
        ) : null}
      </ScreenSheetHeader>

      <ScreenSheet key={expandedHeight} sheet={sheet} snapPoints={snapPoints}>
        <View style={styles.content}>
          <BackgroundRow title={priceRowTitle} value={toFaNum(price)} valueSuffix="ریال" query={priceQuery} />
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
            {historyButtonTitle}
          </SecondaryButton>
        </View>
      </ScreenSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  wide: { width: "100%" },
  content: { gap: vs(16), paddingHorizontal: PAGE_PX, paddingTop: vs(8) },
  actions: { flexDirection: "row", gap: vs(16) },
});
