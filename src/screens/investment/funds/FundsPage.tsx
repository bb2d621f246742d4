/*
 * Shows the customer's holding in the fund above a sheet with the unit price, the yearly profit,
 * the way to trade, the history and the price chart. Two queries feed it: the portfolio fills the
 * header, the instrument fills the rows of the sheet and the chart. The sheet's position ties both
 * halves together, as its animated index drives which of the two header layers is seen, the full
 * one or the collapsed one.
 */
import { router, Stack } from "expo-router";
import { View } from "react-native";
import Animated from "react-native-reanimated";
import { toFaNum } from "@/core/format/numbers";
import { navigateToArchive } from "@/core/navigation";
import { IS_DESKTOP } from "@/core/platform";
import { ActionButton } from "@/design/frames/ActionButton";
import { BackgroundRow } from "@/design/frames/BackgroundRow";
import { CollapsedBalance } from "@/design/frames/Balance";
import { ChipButton } from "@/design/frames/ChipButton";
import { Row } from "@/design/frames/Row";
import { ScreenSheet } from "@/design/frames/ScreenSheet";
import {
  DEFAULT_BACKGROUND_COLOR,
  FUNDS_BACKGROUND_COLOR,
  ScreenSheetHeader,
  useSheetHeaderLayers,
} from "@/design/frames/ScreenSheetHeader";
import { useSheet, useSnapPoints } from "@/design/frames/sheet-screen";
import { SheetScrollView } from "@/design/frames/sheet-scroll";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Heading2 } from "@/design/text";
import { BuyAndSell } from "@/icons/BuyAndSell";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { InvestmentWallet } from "@/icons/InvestmentWallet";
import { ArchiveServiceTypeEnum } from "@/screens/archive/api";
import { useGetFundsInstrument, useGetFundsPortfolioQuery } from "@/screens/investment/queries";
import { ServiceIntroHeaderButton } from "@/shell/intros/ServiceIntroHeaderButton";
import { Chart } from "./Chart";
import { HeaderContent } from "./HeaderContent";

/**
 * Used by the history row and by the chip inside it, so that a press on either leads to the same
 * place.
 */
const openHistory = () => navigateToArchive(ArchiveServiceTypeEnum.INVESTMENT);

/** The customer's part of the fund, and how its price has gone. */
export function FundsPage() {
  const styles = useStyles();
  const portfolio = useGetFundsPortfolioQuery();
  const instrument = useGetFundsInstrument();
  // The header waits for both queries, while the rows in the sheet wait for the instrument alone.
  // As isLoading covers only the first load, a later refresh doesn't empty the header.
  const isLoading = portfolio.isLoading || instrument.isLoading;
  // Both are undefined until the instrument has loaded, or if it failed; the rows then show "-".
  // The profit is a string meant for display, so where toFaNum gives nothing for it, the row falls
  // back to the string itself before the dash.
  const { lastPrice, yearProfit } = instrument.data ?? {};

  // Index 0 is the position at which the header stands at its full height.
  const sheet = useSheet({ defaultSheetIndex: 0 });
  const { snapPoints, expandedHeight, collapsedHeight } = useSnapPoints(sheet.availableHeight);
  const layers = useSheetHeaderLayers(sheet.animatedIndex, sheet.sheetIndex);

  // Empty strings stand in for a portfolio that couldn't be loaded, so both header layers still
  // get text for the total.
  const { marketValue: total = "", quantity = "" } = portfolio.data ?? {};
  // Spread into both header layers, so refreshing works the same in either. It fetches the
  // portfolio again, but not the price or the chart, which belong to the other query.
  const refresh = { onRefresh: () => void portfolio.refetch(), isRefreshing: portfolio.isRefetching };
  // How much of the sheet lies out of sight for its position. On desktop this becomes padding
  // below the content, so that its end can be scrolled into view: with heights of 300 and 120 it
  // is 300 at index 0 and 120 once the sheet is pulled up.
  const hiddenHeight = sheet.sheetIndex === 0 ? expandedHeight : collapsedHeight;

  // The sheet below has the expanded height as its key. When that height changes, for instance
  // with the window, React mounts the sheet anew with the new snap points instead of carrying on
  // with the old instance.
  return (
    <View style={styles.screen}>
      <Stack.Screen
        options={{
          headerTitle: "ورساک",
          headerLeft: () => <ServiceIntroHeaderButton introKey="profit_on_balance" />,
        }}
      />
      <ScreenSheetHeader
        height={expandedHeight}
        animatedIndex={sheet.animatedIndex}
        colors={[DEFAULT_BACKGROUND_COLOR, FUNDS_BACKGROUND_COLOR]}
        isLoading={isLoading}
      >
        {isLoading ? null : (
          <View style={styles.header}>
            <Animated.View {...layers.collapsedLayerProps}>
              <CollapsedBalance
                icon={InvestmentWallet}
                title="ارزش کل دارایی"
                value={total}
                currency="ریال"
                marginTop={vs(16)}
                {...refresh}
              />
            </Animated.View>
            <Animated.View {...layers.expandedLayerProps}>
              <HeaderContent total={total} quantity={quantity} {...refresh} />
            </Animated.View>
          </View>
        )}
      </ScreenSheetHeader>

      <ScreenSheet key={expandedHeight} sheet={sheet} snapPoints={snapPoints}>
        <SheetScrollView
          nestedScrollEnabled
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, IS_DESKTOP && { paddingBottom: hiddenHeight }]}
        >
          <View style={styles.overview}>
            <BackgroundRow
              title="قیمت هر سهم سبد:"
              value={toFaNum(lastPrice) || "-"}
              valueSuffix="ریال"
              isLoading={instrument.isLoading}
            />
            <BackgroundRow
              title="متوسط سود سالانه:"
              value={toFaNum(yearProfit) || yearProfit || "-"}
              valueSuffix="%"
              isLoading={instrument.isLoading}
            />
            <View style={styles.actions}>
              <ActionButton
                title="خرید و فروش"
                icon={BuyAndSell}
                onPress={() => router.navigate("/investment/funds/trade")}
              />
            </View>
          </View>
          <View style={styles.separator} />
          <Row
            isBackdrop
            onPress={openHistory}
            button={
              <ChipButton iconAfter={<ChevronLeft />} onPress={openHistory}>
                تاریخچه
              </ChipButton>
            }
            style={styles.history}
          >
            <Heading2 isHeading>تاریخچه صندوق</Heading2>
          </Row>
          <View style={styles.chart}>
            <Chart />
          </View>
        </SheetScrollView>
      </ScreenSheet>
    </View>
  );
}

/**
 * The side padding is set on the single sections and not on the content as a whole, so that the
 * separator can run from edge to edge.
 */
const useStyles = createStyles((theme) => ({
  screen: { flex: 1 },
  header: { width: "100%", paddingHorizontal: PAGE_PX },
  content: { gap: vs(16), paddingTop: vs(8) },
  overview: { gap: vs(16), paddingHorizontal: PAGE_PX, paddingBottom: vs(24) },
  actions: { flexDirection: "row", gap: vs(16) },
  separator: { height: 1, backgroundColor: theme.B800 },
  history: { marginTop: vs(16), paddingHorizontal: PAGE_PX },
  chart: { paddingHorizontal: PAGE_PX, alignItems: "center" },
}));
