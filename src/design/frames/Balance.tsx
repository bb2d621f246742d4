/*
 * Draws a balance with its currency, either large for a header or in one line within a `Row`, and
 * puts a refresh button beside the title. Both forms share `BalanceTitle` and `Amount`, and both
 * take null or undefined as a balance still under way: the large one then keeps blank lines, the
 * small one draws nothing. The caller owns the loading state; `isRefreshing` travels down to the
 * button, where it starts and ends the turning of the icon.
 */
import { useEffect, type ComponentType, type ReactNode } from "react";
import { Pressable, StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from "react-native";
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { toFaNum } from "@/core/format/numbers";
import { vs } from "@/design/scale";
import { useTheme, type Color } from "@/design/styles";
import { Body4, Heading1, Heading2Semibold } from "@/design/text";
import { Refresh2 } from "@/icons/Refresh2";
import { Row, type RowProps } from "./Row";

interface BalanceValue {
  title: string;
  /** 0 is a balance; null or absent means that it has not arrived. */
  value?: number | string | null;
  currency: string;
  onRefresh?: () => void;
  isRefreshing?: boolean;
}

interface AmountProps {
  value?: number | string | null;
  unit: string;
  unitColor?: Color;
}

/** An amount with its small unit, to stand inside a text. One that the bank doesn't know is not zero. */
export function Amount({ value, unit, unitColor = "$white" }: AmountProps) {
  // The check below is on the formatted text. A check on `value` itself would call a balance of 0
  // unknown, since the number 0 is falsy.
  const digits = toFaNum(value);
  if (!digits) return "نامشخص";
  return (
    <>
      {digits} <Body4 color={unitColor}>{unit}</Body4>
    </>
  );
}

/** The large balance in the header of a balance screen. */
export function Balance({
  title,
  value,
  currency,
  onRefresh,
  isRefreshing,
  style,
  ...props
}: BalanceValue & ViewProps) {
  const hasArrived = value != null;
  return (
    <View {...props} style={[styles.balance, style]}>
      {hasArrived ? (
        <BalanceTitle title={title} onRefresh={onRefresh} isRefreshing={isRefreshing} />
      ) : (
        <Body4 color="$white"> </Body4>
      )}
      <Heading1 color="$white"> {hasArrived ? <Amount value={value} unit={currency} /> : null}</Heading1>
    </View>
  );
}

interface CollapsedBalanceProps extends BalanceValue, Omit<RowProps, "children" | "iconLead" | "button"> {
  icon?: ComponentType<{ color?: string }>;
  /** Drawn when there is no `icon`. */
  iconLead?: ReactNode;
  marginTop?: number;
}

/** The balance in one line, over the top of a header that the raised sheet covers. */
export function CollapsedBalance({
  title,
  value,
  currency,
  icon: Icon,
  iconLead,
  marginTop,
  onRefresh,
  isRefreshing,
  style,
  ...row
}: CollapsedBalanceProps) {
  const theme = useTheme();
  // Has to stay below `useTheme`, because hooks must run on every render, with or without a value.
  if (value == null) return null;
  return (
    <Row
      iconLead={Icon ? <Icon color={theme.B800} /> : iconLead}
      button={
        <Heading2Semibold color="$white">
          <Amount value={value} unit={currency} />
        </Heading2Semibold>
      }
      {...row}
      style={[styles.collapsed, { marginTop }, style]}
    >
      <BalanceTitle title={title} onRefresh={onRefresh} isRefreshing={isRefreshing} />
    </Row>
  );
}

function BalanceTitle({ title, onRefresh, isRefreshing }: Pick<BalanceValue, "title" | "onRefresh" | "isRefreshing">) {
  return (
    <View style={styles.title}>
      <Body4 color="$white">{title}</Body4>
      {onRefresh ? <AnimatedRefreshButton title={title} isLoading={isRefreshing} onPress={onRefresh} /> : null}
    </View>
  );
}

interface AnimatedRefreshButtonProps {
  /** Of what it asks for. */
  title: string;
  isLoading?: boolean;
  onPress?: () => void;
  size?: number;
  color?: Color;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Turns while the balance loads, then completes its turn. */
export function AnimatedRefreshButton({
  title,
  isLoading = false,
  onPress,
  size = vs(32),
  color = "$white",
  disabled = false,
  style,
}: AnimatedRefreshButtonProps) {
  // A part of a full circle: 0.25 is drawn as 90 degrees, and 1 looks the same as 0.
  const turn = useSharedValue(0);

  useEffect(() => {
    if (!isLoading) return;
    // `withRepeat` begins each round where the first one began. Without this 0, a load that starts
    // while the icon is still finishing at 0.4 would swing only between 0.4 and 1.
    turn.set(0);
    turn.set(withRepeat(withTiming(1, { duration: 500 }), -1));
    return () => {
      cancelAnimation(turn);
      // What is left of the turn sets the time for it: from 0.25 on, 0.75 * 320 gives 240 ms. From
      // 0.9 on it would be 32 ms, which the lower limit raises to 120.
      const rest = 1 - (turn.get() % 1);
      turn.set(
        withTiming(1, { duration: Math.max(120, rest * 320) }, (finished) => {
          // A new load breaks this animation off, and `finished` is then false, which keeps the
          // reset out of the new turning.
          if (finished) turn.set(0);
        }),
      );
    };
  }, [isLoading, turn]);
  // React runs cleanups in the order of their effects. On unmount during a load the one above
  // starts a last turn, and this one stops it, so it has to come second.
  useEffect(() => () => cancelAnimation(turn), [turn]);

  const rotation = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.get() * 360}deg` }] }));
  return (
    <Pressable
      role="button"
      aria-label={`به‌روزرسانی ${title}`}
      aria-busy={isLoading}
      disabled={disabled || isLoading}
      onPress={onPress}
      style={[styles.refresh, { width: size, height: size }, style]}
    >
      <Animated.View style={rotation}>
        <Refresh2 color={color} />
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  balance: { alignItems: "center", justifyContent: "center", paddingTop: vs(4), paddingBottom: vs(8) },
  collapsed: { position: "absolute", top: -vs(8), left: 0, right: 0, width: "100%", paddingLeft: vs(16) },
  title: { flexDirection: "row", alignItems: "center", gap: vs(8) },
  refresh: { alignItems: "center", justifyContent: "center" },
});
