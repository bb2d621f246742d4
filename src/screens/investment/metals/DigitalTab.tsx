/*
 * Shows the value and weight of a holding under a picture of the metal. The figures arrive ready
 * from the parent, and nothing is fetched or stored here.
 */
import { StyleSheet, View } from "react-native";
import { toFaNum } from "@/core/format/numbers";
import { ASSET_PREFIX } from "@/core/settings";
import { BackgroundRow } from "@/design/frames/BackgroundRow";
import { Balance } from "@/design/frames/Balance";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { PAGE_PX, vs } from "@/design/scale";
import type { Metal } from "@/screens/investment/portfolios";

interface DigitalTabProps {
  /**
   * Also part of the picture's file name: "gold" loads `digital-gold-investment.svg`, so a new
   * metal needs a picture named the same way.
   */
  metal: Metal;
  /**
   * Set from outside, so that the content is centred in exactly the space the parent reserves.
   */
  height: number;
  /** In rials. */
  balance: number | string;
  /** In grams. */
  reminder: number | string | undefined;
  valueTitle: string;
  amountTitle: string;
  onRefresh: () => void;
  isRefreshing: boolean;
}

/** The metal that the bank keeps for the customer: its worth and its weight. */
export function DigitalTab({ metal, height, balance, reminder, valueTitle, amountTitle, ...refresh }: DigitalTabProps) {
  // `refresh` holds the two props not named above, and only `Balance` gets them. The rows show a
  // dash when formatting leaves an empty text.
  return (
    <View style={[styles.holding, { height }]}>
      <MemoizeImage source={`${ASSET_PREFIX}/icons/pages/digital-${metal}-investment.svg`} style={styles.picture} />
      <Balance title="ارزش کل دارایی" value={balance} currency="ریال" {...refresh} />
      <BackgroundRow variant="light" title={valueTitle} value={toFaNum(balance) || "-"} valueSuffix="ریال" />
      <BackgroundRow variant="light" title={amountTitle} value={toFaNum(reminder) || "-"} valueSuffix="گرم" />
    </View>
  );
}

const styles = StyleSheet.create({
  holding: { justifyContent: "center", gap: vs(8), paddingHorizontal: PAGE_PX },
  picture: { width: vs(112), height: vs(112), alignSelf: "center" },
});
