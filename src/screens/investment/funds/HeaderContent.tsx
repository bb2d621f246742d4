/*
 * Shows the worth of a holding as a balance that can be refreshed, and below it the worth and the
 * quantity as two rows. It keeps no state: numbers and refresh state come from the parent.
 */
import { StyleSheet, View } from "react-native";
import { toFaNum } from "@/core/format/numbers";
import { ASSET_PREFIX } from "@/core/settings";
import { BackgroundRow } from "@/design/frames/BackgroundRow";
import { Balance } from "@/design/frames/Balance";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";

interface HoldingProps {
  /** In rials; empty while the bank doesn't know it. */
  total: number | string;
  quantity: number | string;
  onRefresh: () => void;
  isRefreshing: boolean;
}

/** What the customer holds in the fund, over a low sheet. */
export function HeaderContent({ total, quantity, ...refresh }: HoldingProps) {
  // What is left in refresh goes to Balance as it is, so a prop added to HoldingProps lands there
  // too unless it is taken out by name. A number that formats to nothing shows as a dash.
  return (
    <>
      <MemoizeImage source={`${ASSET_PREFIX}/icons/pages/funds-investment.svg`} style={styles.picture} />
      <Balance title="ارزش کل دارایی" value={total} currency="ریال" {...refresh} />
      <View style={styles.rows}>
        <BackgroundRow variant="light" title="ارزش سهام:" value={toFaNum(total) || "-"} valueSuffix="ریال" />
        <BackgroundRow variant="light" title="میزان سهام:" value={toFaNum(quantity) || "-"} valueSuffix="سهم" />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  picture: { width: vs(128), height: vs(128), marginTop: vs(16), alignSelf: "center" },
  rows: { gap: vs(16), marginTop: vs(8) },
});
