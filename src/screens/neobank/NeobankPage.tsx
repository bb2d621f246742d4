import { Redirect, router } from "expo-router";
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useParams } from "@/core/navigation";
import { patchPayload } from "@/core/query-client";
import { SecondaryButton } from "@/design/controls/Button";
import { SheetTabs } from "@/design/controls/ToggleGroup";
import { ActionButton } from "@/design/frames/ActionButton";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScreenSheet } from "@/design/frames/ScreenSheet";
import { DEFAULT_BACKGROUND_COLOR, ScreenSheetHeader, useSheetHeaderLayers } from "@/design/frames/ScreenSheetHeader";
import { useSheet, useSnapPoints } from "@/design/frames/sheet-screen";
import { isFirstLoad } from "@/design/frames/UntilLoaded";
import { PAGE_PX, vs } from "@/design/scale";
import { themes } from "@/design/theme";
import { More } from "@/icons/More";
import { Plus } from "@/icons/Plus";
import { Withdraw } from "@/icons/Withdraw";
import type { BankAccountRecord } from "@/screens/account/api";
import {
  GET_TIKSA_BANK_ACCOUNT,
  useGetAccountBalanceMutation,
  useGetTiksaBankAccountQuery,
} from "@/screens/account/queries";
import { type CardDetails, isCardDisabled, isCardNeedActivation } from "@/screens/cards/api";
import { CardHeaderContent } from "@/screens/cards/CardHeaderContent";
import { CardMoreActionsBottomSheet } from "@/screens/cards/CardMoreActionsBottomSheet";
import { CardStatusBox } from "@/screens/cards/CardStatusBox";
import { GET_CARD_DETAILS, useGetCardDetailsQuery } from "@/screens/cards/queries";
import { AccountHeaderContent } from "./AccountHeaderContent";
import { AccountMoreActionsBottomSheet } from "./AccountMoreActionsBottomSheet";

type Mode = "ACCOUNT" | "CARD";

const tabs: { title: string; value: Mode }[] = [
  { title: "کارت", value: "CARD" },
  { title: "حساب", value: "ACCOUNT" },
];

export function NeobankPage() {
  const { sourceType = "ACCOUNT" } = useParams();
  if (sourceType !== "ACCOUNT" && sourceType !== "CARD") return <Redirect href="/neobank" />;
  return <Neobank mode={sourceType} />;
}

/** The customer's own account, or the card that draws on it. */
function Neobank({ mode }: { mode: Mode }) {
  const accountQuery = useGetTiksaBankAccountQuery();
  const cardQuery = useGetCardDetailsQuery();
  // One that couldn't be read is unknown in all its parts.
  const account = accountQuery.data ?? (isFirstLoad(accountQuery) ? undefined : {});
  const { card, operations = [] } = cardQuery.data ?? {};

  const isCardMode = mode === "CARD";
  const query = isCardMode ? cardQuery : accountQuery;
  const balance = useBalanceRefresh(mode);
  const refresh = query.data ? balance : { onRefresh: () => void query.refetch(), isRefreshing: query.isFetching };
  const isGrey = isCardMode && isCardDisabled(card);
  const canMoveMoney = !isCardMode || (card !== undefined && !isCardDisabled(card));

  const sheet = useSheet({ defaultSheetIndex: 0, hasTabBar: true });
  const { snapPoints, expandedHeight } = useSnapPoints(sheet.availableHeight, true);
  const layers = useSheetHeaderLayers(sheet.animatedIndex, sheet.sheetIndex);
  const accountMenu = useRef<CommonBottomSheetRef>(null);
  const cardMenu = useRef<CommonBottomSheetRef>(null);
  const openMenu = () => (isCardMode ? cardMenu : accountMenu).current?.present();

  const actions = (
    <>
      <View style={styles.actions}>
        <ActionButton
          title="افزایش موجودی"
          icon={Plus}
          disabled={!canMoveMoney}
          onPress={canMoveMoney ? () => router.navigate("/account/charge") : undefined}
        />
        <ActionButton
          title="انتقال پول"
          icon={Withdraw}
          disabled={!canMoveMoney}
          onPress={canMoveMoney ? () => router.navigate("/smart-transfer/banking") : undefined}
        />
        <ActionButton
          title="موارد بیشتر"
          icon={More}
          disabled={isCardMode && !card}
          onPress={isCardMode && !card ? undefined : openMenu}
        />
      </View>

      {card && cardQuery.isSuccess && !isCardDisabled(card) && !isCardNeedActivation(card) ? (
        <CardStatusBox step={card.nextClientPage} />
      ) : null}
      {!isCardMode && cardQuery.isSuccess && !card ? <CardStatusBox step="NO_CARD" /> : null}

      {isCardMode ? (
        card && <TransactionsButton title="گردش کارت" sourceType="CARD" sourceId={card.id} />
      ) : (
        <TransactionsButton title="گردش حساب" sourceType="ACCOUNT" sourceId="" />
      )}
    </>
  );
  return (
    <View style={styles.screen}>
      <ScreenSheetHeader
        height={expandedHeight}
        animatedIndex={sheet.animatedIndex}
        colors={isGrey ? [themes.light.B200, themes.light.B400] : [DEFAULT_BACKGROUND_COLOR, themes.light.primary]}
        waveFillColor={isGrey ? themes.light.B300 : undefined}
        isLoading={isFirstLoad(query)}
        disableAnimation
      >
        <View style={styles.header}>
          <SheetTabs
            aria-label="کارت یا حساب"
            items={tabs}
            value={mode}
            onValueChange={(sourceType) => router.setParams({ sourceType })}
            toggleGroupItemProps={isGrey ? { style: { borderColor: themes.light.B800 } } : undefined}
          />
          <View>
            {isCardMode ? (
              <CardHeaderContent card={card} query={cardQuery} layers={layers} {...refresh} />
            ) : (
              <AccountHeaderContent account={account} layers={layers} {...refresh} />
            )}
          </View>
        </View>
      </ScreenSheetHeader>

      <ScreenSheet key={expandedHeight} sheet={sheet} snapPoints={snapPoints}>
        <View style={styles.content}>
          <OnceLoaded<unknown> query={query} compact loader={actions}>
            {() => actions}
          </OnceLoaded>
        </View>
      </ScreenSheet>

      <AccountMoreActionsBottomSheet ref={accountMenu} />
      {card ? <CardMoreActionsBottomSheet ref={cardMenu} value={card} operations={operations} /> : null}
    </View>
  );
}

function TransactionsButton({ title, ...params }: { title: string; sourceType: Mode; sourceId: string }) {
  return (
    <SecondaryButton onPress={() => router.navigate({ pathname: "/transactions", params })}>{title}</SecondaryButton>
  );
}

/** Asks for the account's balance alone and writes it where the tab in view reads its own. */
function useBalanceRefresh(mode: Mode) {
  const { mutate, isPending } = useGetAccountBalanceMutation();

  function write(balance: string) {
    if (mode === "CARD") {
      patchPayload<CardDetails>([GET_CARD_DETAILS], ({ card, ...details }) => ({
        ...details,
        card: card && { ...card, balance },
      }));
    } else {
      patchPayload<BankAccountRecord>([GET_TIKSA_BANK_ACCOUNT], (account) => ({ ...account, balance }));
    }
  }

  return {
    isRefreshing: isPending,
    onRefresh: () =>
      mutate(undefined, {
        onSuccess: ({ data }) => {
          const balance = String(data.data?.balance ?? "");
          // What the bank doesn't know takes no known balance's place.
          if (balance) write(balance);
        },
      }),
  };
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { width: "100%", paddingHorizontal: PAGE_PX },
  content: { gap: vs(16), paddingHorizontal: PAGE_PX, paddingTop: vs(8) },
  actions: { flexDirection: "row", gap: vs(16) },
});
