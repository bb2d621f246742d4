import type { ComponentType, ReactNode } from "react";
import { Pressable, View, type GestureResponderEvent, type ViewProps } from "react-native";
import Animated from "react-native-reanimated";
import { inRials } from "@/core/format/numbers";
import { asOptionalNumber } from "@/core/format/records";
import { choiceState } from "@/design/controls/Button";
import { vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { Body2Semibold, Caption } from "@/design/text";
import { AnimatedLoader } from "./Loaders";
import { Skeleton } from "./Skeleton";

interface TypeItemProps extends Omit<ViewProps, "children"> {
  title?: string;
  /** Stands at the end of the title's line. */
  titleSuffix?: ReactNode;
  caption?: string;
  /** The card is the chosen one; its end icon turns over. */
  open?: boolean;
  disabled?: boolean;
  isLoading?: boolean;
  /** Keeps a place at the end for `endIcon` or the loader. */
  collapsible?: boolean;
  endIcon?: ComponentType<{ color?: string }>;
  /** Without it the card only tells. */
  onPress?: (event: GestureResponderEvent) => void;
}

/** A card that offers one choice. Padding, border and colours are its own; `style` serves to place it. */
export function TypeItem({
  title,
  titleSuffix,
  caption,
  open,
  disabled = false,
  isLoading = false,
  collapsible = false,
  endIcon: EndIcon,
  onPress,
  style,
  ...props
}: TypeItemProps) {
  const theme = useTheme();
  const styles = useStyles();
  const isIdle = disabled || isLoading;
  const hasEnd = collapsible && !disabled;
  return (
    <Pressable
      {...(onPress ? { role: "button", ...choiceState(open) } : { tabIndex: -1 })}
      aria-busy={isLoading}
      {...props}
      disabled={isIdle}
      onPress={onPress}
      style={[
        style,
        styles.card,
        open && styles.openCard,
        disabled && styles.disabledCard,
        isIdle && styles.blocked,
        hasEnd && styles.cardWithEnd,
      ]}
    >
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <Body2Semibold color={disabled ? "$textColorLight" : "$textColorPrimary"}>{title}</Body2Semibold>
          {typeof titleSuffix === "string" ? <Caption>{titleSuffix}</Caption> : titleSuffix}
        </View>
        {caption ? <Caption color={disabled ? "$textColorLighter" : "$textColorLight"}>{caption}</Caption> : null}
      </View>
      {hasEnd && (
        <View style={styles.end}>
          {isLoading ? (
            <AnimatedLoader mode="dark" />
          ) : (
            EndIcon && (
              <Animated.View style={[styles.endIcon, { transform: [{ rotate: open ? "180deg" : "0deg" }] }]}>
                <EndIcon color={theme.B400} />
              </Animated.View>
            )
          )}
        </View>
      )}
    </Pressable>
  );
}

interface TypeItemBalanceProps {
  balance?: number | string | null;
  disabled?: boolean;
  isLoading?: boolean;
}

/** The `titleSuffix` of an account. */
export function TypeItemBalance({ balance, disabled = false, isLoading = false }: TypeItemBalanceProps) {
  const styles = useStyles();
  const color = disabled ? "$secondary500" : "$secondary400";
  const amount = asOptionalNumber(balance);
  if (isLoading) return <Skeleton width={80} height={22} />;
  return (
    <Caption color={color} style={styles.amount}>
      {inRials(amount)}
    </Caption>
  );
}

/** Stands in for a list of accounts drawn as `TypeItem`s. */
export function AccountsSkeleton({ itemsCount = 3 }: { itemsCount?: number }) {
  const styles = useStyles();
  return (
    <View style={styles.skeletons}>
      {Array.from({ length: itemsCount }, (_, index) => (
        <View key={index} style={styles.skeleton}>
          <Skeleton width={24} height={24} borderRadius={4} />
          <View style={styles.bars}>
            <View style={styles.titleBars}>
              <Skeleton width={80} height={18} borderRadius={4} />
              <Skeleton width={100} height={18} borderRadius={4} />
            </View>
            <Skeleton width={180} height={14} borderRadius={4} />
          </View>
        </View>
      ))}
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  card: {
    width: "100%",
    flexDirection: "row",
    justifyContent: "space-between",
    paddingVertical: vs(8),
    paddingHorizontal: vs(16),
    borderWidth: 1,
    borderColor: theme.secondary800,
    backgroundColor: theme.white,
    borderRadius: vs(8),
  },
  cardWithEnd: { paddingEnd: 0 },
  openCard: { borderColor: theme.primaryNormal },
  disabledCard: { borderColor: theme.B900, backgroundColor: theme.B900 },
  blocked: { cursor: "not-allowed" as "auto" },
  texts: { flex: 1, gap: vs(8) },
  titleLine: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: vs(6) },
  end: { width: vs(48), alignItems: "center", justifyContent: "center" },
  endIcon: { transitionProperty: "transform", transitionDuration: 150 },
  amount: { fontWeight: "600" },
  skeletons: { gap: vs(8) },
  skeleton: {
    width: "100%",
    flexDirection: "row",
    gap: vs(8),
    paddingHorizontal: vs(8),
    paddingVertical: vs(12),
    backgroundColor: theme.secondary1000,
    borderWidth: 1,
    borderColor: theme.secondary800,
    borderRadius: vs(8),
  },
  bars: { flex: 1, gap: vs(4) },
  titleBars: { flexDirection: "row", alignItems: "center", gap: 6 },
}));
