/*
 * Shows the shortcuts, total debt and installments of a customer with loans, and sends one without
 * any to the credit types page. The home query drives both: its data fills the page, and its
 * fetching state holds the redirect back until the answer is current. During that wait, and until
 * the redirect takes hold, a loader stands in place of the content.
 */
import { Stack, useRouter } from "expo-router";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { GeneralLoading } from "@/design/frames/Loaders";
import { vs } from "@/design/scale";
import { Body3 } from "@/design/text";
import { ServiceIntroHeaderButton } from "@/shell/intros/ServiceIntroHeaderButton";
import type { CreditHome } from "./api";
import { CreditDebtCard } from "./CreditDebtCard";
import { CreditInstallmentRow } from "./CreditInstallmentRow";
import { CreditPageLayout } from "./CreditPageLayout";
import { CreditQueryState } from "./CreditQueryState";
import { CreditShortcutTile } from "./CreditShortcutTile";
import { useGetCreditHomeQuery } from "./queries";
import { CREDIT_TYPES_PATH } from "./rules";

/**
 * Defined outside the component so that the header gets the same function on every render.
 */
const renderCreditIntroButton = () => <ServiceIntroHeaderButton introKey="credit" />;

/** The customer's loans; who has none is shown what can be borrowed. */
export function CreditHomePage() {
  const router = useRouter();
  const query = useGetCreditHomeQuery();
  const home = query.data;
  // A kept answer may be older than the customer's first loan.
  const hasNothing = home?.hasCredit === false && !query.isFetching;
  // Navigation is a side effect, so it waits until after the render. Since hasNothing compares
  // with false, a home that has not arrived yet does not redirect. Replacing the route keeps this
  // page out of the history, so going back from the types page does not land here and redirect
  // again.
  useEffect(() => {
    if (hasNothing) router.replace(CREDIT_TYPES_PATH);
  }, [hasNothing, router]);

  return (
    <>
      <Stack.Screen options={{ headerTitle: home?.title ?? "تسهیلات", headerLeft: renderCreditIntroButton }} />
      <CreditQueryState query={query} hasData={home !== undefined}>
        {home?.hasCredit ? (
          <CreditPageLayout onRefresh={() => query.refetch()}>
            <Overview home={home} />
          </CreditPageLayout>
        ) : (
          <GeneralLoading />
        )}
      </CreditQueryState>
    </>
  );
}

/**
 * Each part appears only when it has something to show. The installments title sits inside the
 * check for installments, so it is never left above an empty list.
 */
function Overview({ home: { shortcuts, debt, installmentsTitle, installments } }: { home: CreditHome }) {
  return (
    <>
      {shortcuts.length > 0 ? (
        <View style={styles.shortcuts}>
          {shortcuts.map((shortcut, at) => (
            <CreditShortcutTile key={at} shortcut={shortcut} />
          ))}
        </View>
      ) : null}
      {debt ? <CreditDebtCard debt={debt} /> : null}
      {installments.length > 0 ? (
        <View>
          {installmentsTitle ? <Body3 isHeading>{installmentsTitle}</Body3> : null}
          {installments.map((installment, at) => (
            <CreditInstallmentRow key={at} installment={installment} />
          ))}
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ shortcuts: { flexDirection: "row", gap: vs(8) } });
