/*
 * Shows the customer's first ordinary wallet in a header that collapses as the sheet below it is
 * drawn up, with the actions in that sheet. One query feeds both: the header takes the balance
 * from it, the sheet takes the wallet's id, or shows a loader or an error with a retry. The
 * sheet's animated index drives the two layers of the header, so sheet and header have to share
 * the same `sheet` object. The remaining actions are in a menu that is opened through a ref.
 */
import { router, Stack } from "expo-router";
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { getErrorState } from "@/core/api/error-state";
import { ASSET_PREFIX } from "@/core/settings";
import { SecondaryButton } from "@/design/controls/Button";
import { ActionButton } from "@/design/frames/ActionButton";
import { Balance, CollapsedBalance } from "@/design/frames/Balance";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { ScreenSheet } from "@/design/frames/ScreenSheet";
import { DEFAULT_BACKGROUND_COLOR, ScreenSheetHeader, useSheetHeaderLayers } from "@/design/frames/ScreenSheetHeader";
import { useSheet, useSnapPoints } from "@/design/frames/sheet-screen";
import { PAGE_PX, vs } from "@/design/scale";
import { themes } from "@/design/theme";
import { More } from "@/icons/More";
import { Plus } from "@/icons/Plus";
import { Wallet2 } from "@/icons/Wallet2";
import { Withdraw } from "@/icons/Withdraw";
import { AccountMoreActionsBottomSheet } from "./WalletMoreActionsBottomSheet";
import { useGetOrdinaryWalletsQuery } from "./queries";

/** The customer's wallet: its balance, and what can be done with it. */
export function Ordinary() {
  const query = useGetOrdinaryWalletsQuery();
  const wallets = query.data;
  // Only the first wallet is shown. An empty list leaves this undefined while `wallets` itself
  // still counts as loaded: the header then has no balance, and the actions are shown with an
  // empty id.
  const wallet = wallets?.[0];
  // Both layers of the header are given this same object, so the collapsed and the expanded
  // balance can't differ. A balance the bank doesn't know becomes an empty text, not a zero.
  const balance = wallet && {
    title: "موجودی",
    value: wallet.balance ?? "",
    currency: "ریال",
    isRefreshing: query.isFetching,
    onRefresh: () => void query.refetch(),
  };

  const sheet = useSheet({ defaultSheetIndex: 0 });
  // `expandedHeight` is the height of the header and also the key of `ScreenSheet`: when it
  // changes, the sheet is mounted anew with the snap points that belong to it.
  const { snapPoints, expandedHeight } = useSnapPoints(sheet.availableHeight, false);
  const layers = useSheetHeaderLayers(sheet.animatedIndex, sheet.sheetIndex);
  // Empty until the menu is mounted, hence the optional call where it is presented.
  const menu = useRef<CommonBottomSheetRef>(null);

  // In the sheet, wallets that are at hand go before everything else: while there are any data, a
  // refresh or its failure doesn't take the actions away. The loader is for a first load, and the
  // error for when that has ended with nothing.
  return (
    <View style={styles.screen}>
      <Stack.Screen options={{ headerTitle: "کیف تیکسابانک" }} />
      <ScreenSheetHeader
        height={expandedHeight}
        animatedIndex={sheet.animatedIndex}
        colors={[DEFAULT_BACKGROUND_COLOR, themes.light.primary]}
        isLoading={query.isLoading}
      >
        <Animated.View {...layers.collapsedLayerProps}>
          {balance ? <CollapsedBalance icon={Wallet2} marginTop={vs(16)} {...balance} /> : null}
        </Animated.View>
        <Animated.View {...layers.expandedLayerProps}>
          <View style={[styles.expanded, { height: expandedHeight }]}>
            <MemoizeImage source={`${ASSET_PREFIX}/icons/pages/wallet.svg`} style={styles.picture} />
            {balance ? <Balance {...balance} /> : null}
          </View>
        </Animated.View>
      </ScreenSheetHeader>

      <ScreenSheet key={expandedHeight} sheet={sheet} snapPoints={snapPoints}>
        {wallets ? (
          <Actions id={wallet?.id ?? ""} onMore={() => menu.current?.present()} />
        ) : query.isLoading ? (
          <AnimatedLoader mode="dark" />
        ) : (
          <RetryErrorState
            message={getErrorState(query).errorMessage}
            isRetrying={query.isFetching}
            onRetry={() => void query.refetch()}
          />
        )}
      </ScreenSheet>
      <AccountMoreActionsBottomSheet ref={menu} />
    </View>
  );
}

/** Without a wallet there is none to fill or to empty. */
function Actions({ id, onMore }: { id: string; onMore: () => void }) {
  // Returns the handler instead of navigating at once, so each button can be given its own path.
  // With an empty id a press does nothing.
  const open = (pathname: "/wallet/charge/[id]" | "/wallet/withdraw/[id]") => () => {
    if (id) router.navigate({ pathname, params: { id } });
  };
  // Opens the list of transactions narrowed to this wallet. Unlike the two above it works without
  // an id too: `filtersOfRoute` reads an empty `sourceId` as none, which leaves WALLET as the only
  // filter.
  const showTransactions = () =>
    router.navigate({ pathname: "/transactions", params: { sourceType: "WALLET", sourceId: id } });
  return (
    <View style={styles.content}>
      <View style={styles.actions}>
        <ActionButton title="افزایش موجودی" icon={Plus} onPress={open("/wallet/charge/[id]")} />
        <ActionButton title="برداشت" icon={Withdraw} onPress={open("/wallet/withdraw/[id]")} />
        <ActionButton title="موارد بیشتر" icon={More} onPress={onMore} />
      </View>
      <SecondaryButton onPress={showTransactions}>گردش کیف</SecondaryButton>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  expanded: { justifyContent: "center" },
  picture: { width: vs(128), height: vs(128), alignSelf: "center" },
  content: { gap: vs(16), paddingHorizontal: PAGE_PX, paddingTop: vs(8) },
  actions: { flexDirection: "row", gap: vs(16) },
});
