/*
 * Draws one entry of a radio list, with a title, an optional description and balance, and a line
 * below it. The caller holds the choice: `checked` comes in and a press goes out. The entry as a
 * whole and its balance load separately, so a method can be chosen while its balance is still on
 * the way.
 */
import type { ComponentType, ReactNode } from "react";
import { View } from "react-native";
import { plainNumber, toFaNum } from "@/core/format/numbers";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { Row } from "@/design/frames/Row";
import { Skeleton } from "@/design/frames/Skeleton";
import { vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { Body1, Body3, Body4 } from "@/design/text";
import { Radiobutton } from "./Radiobutton";

interface ChargeMethodRowProps {
  icon: ComponentType<{ color?: string }>;
  title: string;
  description?: string;
  checked: boolean;
  onPress: () => void;
  isLast: boolean;
  /** In rials; a text may hold "," between its digits. */
  balance?: number | string | null;
  showBalance?: boolean;
  /**
   * Has an effect even without `showBalance`: it keeps a line free for the description.
   */
  isBalanceLoading?: boolean;
  isLoading?: boolean;
}

/** One payment method or money source of a list. */
export function ChargeMethodRow({
  icon: Icon,
  title,
  description,
  checked,
  onPress,
  isLast,
  balance,
  showBalance = false,
  isBalanceLoading = false,
  isLoading = false,
}: ChargeMethodRowProps) {
  const styles = useStyles();
  const theme = useTheme();
  // The last row's line turns transparent instead of being left out, so that all rows keep the
  // same height.
  const separator = <View style={[styles.separator, isLast && styles.noSeparator]} />;

  // The placeholder has neither role nor handler, so nothing can be chosen yet. Its third bar
  // appears only with `showBalance`, like the line it stands for.
  if (isLoading) {
    return (
      <>
        <Row
          style={styles.row}
          iconLead={<Skeleton width={24} height={24} borderRadius={vs(4)} />}
          button={<Skeleton width={24} height={24} borderRadius={vs(12)} />}
        >
          <View style={styles.content}>
            <Skeleton width={120} height={24} borderRadius={vs(4)} />
            <Skeleton width={160} height={16} borderRadius={vs(4)} />
            {showBalance ? <Skeleton width={80} height={20} borderRadius={vs(4)} /> : null}
          </View>
        </Row>
        {separator}
      </>
    );
  }

  // The non-breaking space holds the description's line while the balance loads, so a text
  // arriving later does not push the rows below. The balance box has a fixed height for the same
  // reason: loader and amount swap without a jump.
  return (
    <>
      <Row
        role="radio"
        aria-checked={checked}
        onPress={onPress}
        style={styles.row}
        iconLead={<Icon color={checked ? theme.primary : theme.B400} />}
        button={<Radiobutton checked={checked} />}
      >
        <View style={styles.content}>
          <Body1 numberOfLines={1}>{title}</Body1>
          {description || isBalanceLoading ? (
            <Body4 color="$textColorLight" numberOfLines={1}>
              {description || "\u00a0"}
            </Body4>
          ) : null}
          {showBalance ? (
            <View style={styles.balance}>
              {isBalanceLoading ? <AnimatedLoader mode="dark" size={5} /> : <Balance value={balance} />}
            </View>
          ) : null}
        </View>
      </Row>
      {separator}
    </>
  );
}

/** An unknown balance is never shown as zero. */
function Balance({ value }: { value: ChargeMethodRowProps["balance"] }): ReactNode {
  // `??` turns only null and undefined into empty text; `||` would also swallow a real balance of
  // 0.
  const amount = toFaNum(plainNumber(String(value ?? "")));
  if (!amount) return <Body3>-</Body3>;
  return (
    <Body3>
      {amount} <Body4 color="$textColorLight">ریال</Body4>
    </Body3>
  );
}

const useStyles = createStyles((theme) => ({
  row: { paddingVertical: vs(16) },
  content: { gap: vs(6) },
  balance: { height: vs(20), flexDirection: "row", overflow: "hidden" },
  // Ends where the column of icons begins.
  separator: { height: 1, marginRight: vs(48), backgroundColor: theme.B800 },
  noSeparator: { backgroundColor: "transparent" },
}));
