/*
 * Shows the loan request as read-only rows and leads on to its contract. One query feeds the
 * header title, the rows, the hint and the button text, and a refresh runs it again. The button
 * saves nothing and only navigates.
 */
import { router, Stack } from "expo-router";
import { StyleSheet } from "react-native";
import { useParams } from "@/core/navigation";
import { PrimaryButton } from "@/design/controls/Button";
import { HintAlert } from "@/design/frames/Alert";
import { ConfigRows } from "@/design/frames/ConfigRows";
import { vs } from "@/design/scale";
import { CreditPageLayout } from "@/screens/credit/CreditPageLayout";
import { CreditQueryState } from "@/screens/credit/CreditQueryState";
import { useGetCreditRequestSummaryQuery } from "@/screens/credit/request-queries";
import { creditRequestPath, parseCreditRouteId } from "@/screens/credit/rules";

/** Third step of a loan request: everything at a glance. */
export function CreditSummaryPage() {
  const requestId = parseCreditRouteId(useParams().requestId);
  const query = useGetCreditRequestSummaryQuery({ requestId });
  // Covers both a query without data and an answer without these lists, as their length is read
  // even before the query state has anything to show. The defaults stand in for undefined, not for
  // null.
  const { title, rows = [], summary = [], hint, submitTitle } = query.data ?? {};
  // The contract path needs a request id, so a press without one goes nowhere.
  return (
    <>
      <Stack.Screen options={{ headerTitle: title || "اطلاعات وام" }} />
      <CreditQueryState query={query} hasData={Boolean(requestId && query.data)}>
        <CreditPageLayout
          onRefresh={() => query.refetch()}
          footer={
            <PrimaryButton
              onPress={() => requestId && router.navigate(creditRequestPath(requestId, "contract"))}
              style={styles.button}
            >
              {submitTitle}
            </PrimaryButton>
          }
        >
          {rows.length > 0 ? <ConfigRows rows={rows} gap={vs(8)} /> : null}
          {summary.length > 0 ? <ConfigRows rows={summary} gap={vs(8)} /> : null}
          <HintAlert hint={hint} />
        </CreditPageLayout>
      </CreditQueryState>
    </>
  );
}

const styles = StyleSheet.create({ button: { width: "100%" } });
