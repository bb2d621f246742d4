/*
 * Shows one product with buttons that lower or raise how many are ordered. It keeps no count of
 * its own: each press reports the next number through onChange, and the new figure appears when
 * the parent passes it back as count.
 */
import { StyleSheet, View } from "react-native";
import { announce } from "@/core/announce";
import { toFaNum } from "@/core/format/numbers";
import { IS_IOS } from "@/core/platform";
import { IconButton } from "@/design/controls/Button";
import { Avatar } from "@/design/frames/Avatar";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { vs } from "@/design/scale";
import { Body1, Body2 } from "@/design/text";
import { Gold } from "@/icons/Gold";
import { Plus } from "@/icons/Plus";
import { Silver } from "@/icons/Silver";
import type { PhysicalDeliveryProduct } from "./api";
import { getWeightIconStyle } from "./weight-icon-style";

interface PhysicalDeliveryProductRowProps {
  product: PhysicalDeliveryProduct;
  count: number;
  /**
   * Receives the new total, not the difference: pressing plus at 2 calls it with 3.
   */
  onChange: (count: number) => void;
  /**
   * Optional; anything but "SILVER", undefined included, gets the gold icon.
   */
  commodity?: string;
}

/** A kind of metal card, and how many of it are ordered. */
export function PhysicalDeliveryProductRow({ product, count, onChange, commodity }: PhysicalDeliveryProductRowProps) {
  const { iconColor, avatarBg } = getWeightIconStyle(product.weight, commodity);
  // Takes the next number as an argument because count still holds the old one during the press,
  // and announcing that would read out the wrong figure.
  const change = (next: number) => {
    onChange(next);
    // An iPhone finds no news on the screen by itself.
    if (IS_IOS) announce(toFaNum(next));
  };
  const Metal = commodity === "SILVER" ? Silver : Gold;
  // The lower bound of zero is kept here, by disabling minus at 0 or below. There is no upper
  // bound in this row, so a limit on the count has to come from the owner of onChange.
  return (
    <OutlinedCard style={styles.card}>
      <Avatar uri={product.iconUrl} defaultIcon={<Metal color={iconColor} />} style={{ backgroundColor: avatarBg }} />
      <Body1 style={styles.name}>{product.name}</Body1>
      <View style={styles.stepper}>
        <IconButton
          bordered
          aria-label={`یک ${product.name} کمتر`}
          disabled={count <= 0}
          onPress={() => change(count - 1)}
          style={styles.step}
        >
          <Body2 color="$B400" style={styles.minus}>
            −
          </Body2>
        </IconButton>
        <Body1 aria-live="polite" style={styles.count}>
          {toFaNum(count)}
        </Body1>
        <IconButton
          bordered
          aria-label={`یک ${product.name} بیشتر`}
          onPress={() => change(count + 1)}
          style={styles.step}
        >
          <Plus />
        </IconButton>
      </View>
    </OutlinedCard>
  );
}

/**
 * The name takes the free width, and the count's minimum width keeps the buttons from shifting
 * while the digits change, as from 1 to 4.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: vs(12), padding: vs(12) },
  name: { flex: 1 },
  stepper: { flexDirection: "row", alignItems: "center", gap: vs(4) },
  step: { width: vs(40), height: vs(40) },
  // As wide as the plus beside it.
  minus: { fontSize: vs(36), lineHeight: vs(40) },
  count: { minWidth: vs(28), textAlign: "center" },
});
