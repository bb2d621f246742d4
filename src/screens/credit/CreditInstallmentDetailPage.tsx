/*
 * Shows one installment, chosen by the id in the route: a card with its header and rows, then
 * related installments and notes. The page parses the id, runs the query and hands its answer to
 * Detail, which does the drawing. Until there is an answer the header title is empty and
 * CreditQueryState is told that there is no data.
 */
import { Stack } from "expo-router";
import { Fragment } from "react";
import { View } from "react-native";
import { runConfigAction } from "@/core/config-rows";
import { useParams } from "@/core/navigation";
import { ConfigRow, ConfigRowStack } from "@/design/frames/ConfigRows";
import { Row } from "@/design/frames/Row";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { ArrowLeft } from "@/icons/ArrowLeft";
import { CreditDetailSection } from "./CreditDetailSection";
import { CreditPageLayout } from "./CreditPageLayout";
import { CreditQueryState } from "./CreditQueryState";
import type { CreditInstallmentDetail } from "./repayment-api";
import { useGetCreditInstallmentDetailQuery } from "./repayment-queries";
import { parseCreditRouteId } from "./rules";

export function CreditInstallmentDetailPage() {
  // Route parameters come from the address, so the id is parsed before it reaches the query.
  const installmentId = parseCreditRouteId(useParams().installmentId);
  const query = useGetCreditInstallmentDetailQuery({ installmentId });
  const detail = query.data;
  return (
    <>
      <Stack.Screen options={{ headerTitle: detail?.title ?? "" }} />
      <CreditQueryState query={query} hasData={detail != null}>
        <CreditPageLayout onRefresh={() => query.refetch()}>
          {detail ? <Detail detail={detail} /> : null}
        </CreditPageLayout>
      </CreditQueryState>
    </>
  );
}

/**
 * The divider in the card depends on the header, so rows without one do not start with a stray
 * line. In the list of installments a line goes before every item but the first: three items get
 * two lines. The arrow and the press handler both depend on the item's action, so an arrow is
 * shown only where a press leads somewhere. Empty lists drop their section together with its
 * title.
 */
function Detail({ detail }: { detail: CreditInstallmentDetail }) {
  const styles = useStyles();
  const { header, rows, installmentsTitle, installments, notesTitle, notes } = detail;
  return (
    <>
      <View style={styles.card}>
        <ConfigRow row={header} />
        {header ? <View style={styles.divider} /> : null}
        <ConfigRowStack rows={rows} style={styles.rows} />
      </View>
      {installments.length > 0 ? (
        <CreditDetailSection title={installmentsTitle}>
          {installments.map((item, at) => (
            <Fragment key={at}>
              {at > 0 ? <View style={styles.divider} /> : null}
              <Row
                onPress={item.action && (() => runConfigAction(item.action))}
                button={item.action && <ArrowLeft size={vs(24)} color="$black" />}
              >
                <ConfigRowStack rows={item.rows} />
              </Row>
            </Fragment>
          ))}
        </CreditDetailSection>
      ) : null}
      {notes.length > 0 ? (
        <CreditDetailSection title={notesTitle}>
          <ConfigRowStack rows={notes} />
        </CreditDetailSection>
      ) : null}
    </>
  );
}

/**
 * The same divider style serves the card and the installment list, so a change to it shows in
 * both.
 */
const useStyles = createStyles((theme) => ({
  card: { gap: vs(12), padding: vs(16), borderRadius: vs(12), backgroundColor: theme.B900 },
  divider: { height: 1, backgroundColor: theme.B800 },
  rows: { gap: vs(8) },
}));
