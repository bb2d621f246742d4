import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { ASSET_PREFIX } from "@/core/settings";
import { Balance, CollapsedBalance } from "@/design/frames/Balance";
import { CopyableRow } from "@/design/frames/CopyableRow";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import type { SheetHeaderLayers } from "@/design/frames/ScreenSheetHeader";
import { vs } from "@/design/scale";
import { Bank } from "@/icons/Bank";
import type { BankAccountRecord } from "@/screens/account/api";

type Refresh = Pick<ComponentProps<typeof Balance>, "onRefresh" | "isRefreshing">;

interface AccountHeaderContentProps extends Refresh {
  account: Partial<BankAccountRecord> | undefined;
  layers: SheetHeaderLayers;
}

/** The whole account over a low sheet, one line of it over a raised one. */
export function AccountHeaderContent({ account, layers, ...refresh }: AccountHeaderContentProps) {
  return (
    <>
      <Animated.View {...layers.collapsedLayerProps}>
        <CollapsedBalance icon={Bank} title="موجودی" value={balanceOf(account)} currency="ریال" {...refresh} />
      </Animated.View>
      <Animated.View {...layers.expandedLayerProps}>
        <AccountContent value={account} {...refresh} />
      </Animated.View>
    </>
  );
}

/** Empty, for an unknown one, once the account has arrived. */
const balanceOf = (account: Partial<BankAccountRecord> | undefined) => account && (account.balance ?? "");

function AccountContent({ value, ...refresh }: Refresh & { value: Partial<BankAccountRecord> | undefined }) {
  return (
    <View>
      <MemoizeImage source={illustration} contentFit="contain" style={styles.illustration} />
      <Balance title="موجودی" value={balanceOf(value)} currency="ریال" {...refresh} />
      <View style={styles.rows}>
        <CopyableRow variant="light" title="حساب" value={value?.depositNumber} direction="ltr" />
        <CopyableRow variant="light" title="شبا" value={value?.ibanNumber} direction="ltr" />
      </View>
    </View>
  );
}

const illustration = { uri: `${ASSET_PREFIX}/icons/pages/neobank-account.svg` };

const styles = StyleSheet.create({
  illustration: { alignSelf: "center", width: vs(128), height: vs(128) },
  rows: { gap: vs(8) },
});
