import { Pressable, View } from "react-native";
import { usePress } from "@/core/press";
import type { HomeWalletItem } from "@/core/remote-config";
import { Amount } from "@/design/frames/Balance";
import { setBorderRadius, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body2, Body4, Heading2 } from "@/design/text";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { ConfigIcon } from "@/icons/ConfigIcon";
import { Lock } from "@/icons/Lock";
import { useHomeWalletBalance } from "./balances";

/** An entry in the list of all wallets, which never hides balances: to open it is to ask for them. */
export function SheetWalletItem({ wallet, onPress }: { wallet: HomeWalletItem; onPress: () => unknown }) {
  const styles = useStyles();
  const { data: [worth, weight] = [] } = useHomeWalletBalance(wallet, true);
  const { onePress, isRunning } = usePress();
  const { title, icon, locked = false, lockedMessage } = wallet;
  return (
    <Pressable
      role="button"
      aria-busy={isRunning}
      onPress={() => void onePress(onPress)}
      style={({ pressed }) => [styles.row, locked && styles.locked, pressed && styles.pressed]}
    >
      <View style={[styles.badge, locked && styles.lockedBadge]}>
        <ConfigIcon nameOrUrl={icon} size={vs(24)} color={locked ? "$B600" : "$C500"} />
      </View>
      <View style={styles.texts}>
        <Body1 disabled={locked}>{title}</Body1>
        <Body4 disabled={locked}>{(locked && lockedMessage) || "موجودی"}</Body4>
        <Heading2 numberOfLines={1} disabled={locked}>
          {worth ? <Amount {...worth} unitColor="$textColorLight" /> : "\u00A0"}
        </Heading2>
        {weight ? (
          <Body2 disabled={locked}>
            <Amount {...weight} unitColor="$textColorLight" />
          </Body2>
        ) : null}
      </View>
      {locked ? <Lock disabled /> : null}
      <ChevronLeft />
    </Pressable>
  );
}

const useStyles = createStyles((theme) => ({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: vs(12),
    padding: vs(12),
    borderWidth: 1,
    borderColor: theme.B800,
    cursor: "pointer",
    ...setBorderRadius(12),
  },
  locked: { borderColor: "transparent", backgroundColor: theme.B900 },
  pressed: { opacity: 0.6 },
  badge: {
    width: vs(48),
    height: vs(48),
    alignItems: "center",
    justifyContent: "center",
    borderRadius: vs(24),
    backgroundColor: theme.C900,
  },
  lockedBadge: { backgroundColor: theme.white },
  texts: { flex: 1 },
}));
