import { Stack } from "expo-router";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { runConfigAction } from "@/core/config-rows";
import { useParams } from "@/core/navigation";
import { SecondaryButton } from "@/design/controls/Button";
import { HintAlert } from "@/design/frames/Alert";
import { CreditPageLayout } from "./CreditPageLayout";
import { CreditQueryState } from "./CreditQueryState";
import { LoanInstallments, type LoanInstallmentsTab } from "./LoanInstallments";
import { LoanPayment } from "./LoanPayment";
import { LoanTerms } from "./LoanTerms";
import type { CreditLoan } from "./repayment-api";
import { useGetCreditLoanQuery } from "./repayment-queries";
import { parseCreditRouteId } from "./rules";

/** One loan of the customer: what is left of it, and the ways to pay it back. */
export function CreditLoanPage() {
  const creditId = parseCreditRouteId(useParams().creditId);
  const query = useGetCreditLoanQuery({ creditId });
  const loan = query.data;
  // What the customer has chosen outlives the loan, which is read anew after each payment, refused ones too.
  const [wantsToSettle, setWantsToSettle] = useState(false);
  const [tab, setTab] = useState<LoanInstallmentsTab>("upcoming");
  return (
    <>
      <Stack.Screen options={{ headerTitle: loan?.title ?? "" }} />
      <CreditQueryState query={query} hasData={loan != null}>
        {loan ? (
          <CreditPageLayout onRefresh={() => query.refetch()} footer={acknowledgement(loan)}>
            <HintAlert hint={loan.hint} />
            <LoanTerms loan={loan} />
            <LoanPayment loan={loan} wantsToSettle={wantsToSettle} onChoose={setWantsToSettle} />
            <LoanInstallments installments={loan.installments} tab={tab} onTabChange={setTab} />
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
