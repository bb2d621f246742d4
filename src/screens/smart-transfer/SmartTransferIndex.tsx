/*
 * Lets the customer choose the source of a transfer and goes on to the matching screen. The choice
 * lives here and is passed to the list, which reports changes back. The callback of the focus
 * effect is memoised without dependencies, so it resets the choice when the screen gains focus;
 * were it new at each render, it would undo a choice as soon as it was made.
 */
import { router, Stack, useFocusEffect } from "expo-router";
import { useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import { t } from "@/core/translations";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body1, Body2, Heading2 } from "@/design/text";
import { ArchiveServiceTypeEnum } from "@/screens/archive/api";
import { ArchiveHeaderButton } from "@/screens/archive/ArchiveHeaderButton";
import { ServiceIntroHeaderButton } from "@/shell/intros/ServiceIntroHeaderButton";
import { Categories } from "./Categories";

/** Asks where the money comes from: the customer's account, or one of the wallets. */
export function Index() {
  /** Null stands for the account. */
  const [walletId, setWalletId] = useState<string | null>(null);

  // Each visit starts from the account again.
  useFocusEffect(useCallback(() => setWalletId(null), []));

  // The account has a route of its own and needs no parameter. A wallet travels by its id:
  // choosing "7" opens the wallet route with walletId "7".
  const goOn = () =>
    walletId === null
      ? router.navigate("/smart-transfer/banking")
      : router.navigate({ pathname: "/smart-transfer/wallet", params: { walletId } });

  return (
    <>
      <Stack.Screen options={{ headerTitle: "انتقال هوشمند", headerLeft: HeaderButtons }} />
      <ScrollableYStack style={styles.page}>
        <View style={styles.heading}>
          <Heading2 isHeading>مبدا انتقال</Heading2>
          <Body2>
            مبدا انتقال را از بین گزینه‌های زیر انتخاب کرده و دکمه
            <Body1> {t("common:buttons.submitAndContinue")} </Body1>را بزنید.
          </Body2>
        </View>
        <Categories walletId={walletId} onChange={setWalletId} />
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton onPress={goOn}>{t("common:buttons.submitAndContinue")}</PrimaryButton>
      </ScreenFooter>
    </>
  );
}

/**
 * Takes nothing from the screen's state, so it can stand outside and remain the same function
 * while the choice changes.
 */
function HeaderButtons() {
  return (
    <>
      <ServiceIntroHeaderButton introKey="smart_transfer" />
      <ArchiveHeaderButton serviceType={ArchiveServiceTypeEnum.SMART_TRANSFER} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: vs(16), paddingHorizontal: PAGE_PX, gap: vs(16) },
  heading: { gap: vs(8) },
});
