import { Stack, useLocalSearchParams } from "expo-router";
import { StyleSheet } from "react-native";
import { runConfigAction } from "@/core/config-rows";
import { SecondaryButton } from "@/design/controls/Button";
import { HintAlert } from "@/design/frames/Alert";
import { CreditPageLayout } from "./CreditPageLayout";
import { CreditQueryState } from "./CreditQueryState";
import { LoanInstallments } from "./LoanInstallments";
import { LoanPayment } from "./LoanPayment";
import { LoanTerms } from "./LoanTerms";
import type { CreditLoan } from "./repayment-api";
import { useGetCreditLoanQuery } from "./repayment-queries";
import { parseCreditRouteId } from "./rules";

/** One loan of the customer: what is left of it, and the ways to pay it back. */
export function CreditLoanPage() {
  const creditId = parseCreditRouteId(useLocalSearchParams<{ creditId: string }>().creditId);
  const query = useGetCreditLoanQuery({ creditId });
  const loan = query.data;
  return (
    <>
      <Stack.Screen options={{ headerTitle: loan?.title ?? "" }} />
      <CreditQueryState query={query} hasData={loan != null}>
        {loan ? (
          <CreditPageLayout
            onRefresh={() => void query.refetch()}
            refreshing={query.isRefetching}
            footer={acknowledgement(loan)}
          >
            <HintAlert hint={loan.hint} />
            <LoanTerms loan={loan} />
            <LoanPayment loan={loan} />
            <LoanInstallments installments={loan.installments} />
          </CreditPageLayout>
        ) : null}
      </CreditQueryState>
    </>
  );
}

/** The button while the money is on its way. */
function acknowledgement({ status, acknowledgeTitle, acknowledgeAction }: CreditLoan) {
  if (status !== "PENDING_DISBURSEMENT" || !acknowledgeTitle || !acknowledgeAction) return undefined;
  return (
    <SecondaryButton onPress={() => runConfigAction(acknowledgeAction)} style={styles.button}>
      {acknowledgeTitle}
    </SecondaryButton>
  );
}

const styles = StyleSheet.create({ button: { width: "100%" } });
