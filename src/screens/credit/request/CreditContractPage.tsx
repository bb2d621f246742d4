/*
 * Shows the contract of a loan request and takes the customer's answer, to accept or to cancel.
 * The contract comes from a query, and the hook supplies both actions with a busy flag for each.
 * ContractText lays the contract out from top to bottom: a heading, the sections one below
 * another, and the signatures side by side.
 */
import { Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { useParams } from "@/core/navigation";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { ConfigRowStack } from "@/design/frames/ConfigRows";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { Body1, Body2, Heading2 } from "@/design/text";
import { CreditPageLayout } from "@/screens/credit/CreditPageLayout";
import { CreditQueryState } from "@/screens/credit/CreditQueryState";
import type { CreditContract } from "@/screens/credit/request-api";
import { parseCreditRouteId } from "@/screens/credit/rules";
import { useCreditContract } from "./useCreditContract";

/** Fourth step of a loan request: the contract, to be accepted or not. */
export function CreditContractPage() {
  const requestId = parseCreditRouteId(useParams().requestId);
  // The flags are crossed over between the two buttons: the action that runs shows its loader on
  // its own button and disables the other, so accepting and cancelling can't be started from here
  // at the same time.
  const { contractQuery, contract, isSubmitting, isCancelling, ...step } = useCreditContract({ requestId });
  // The request id counts as part of the data, so a route without a usable one shows the query
  // state rather than a contract whose buttons have no request to act on. The footer is built
  // before the contract is there too, hence the optional access to its button titles.
  return (
    <>
      <Stack.Screen options={{ headerTitle: "قرارداد" }} />
      <CreditQueryState query={contractQuery} hasData={Boolean(requestId && contract)}>
        <CreditPageLayout
          footer={
            <View style={styles.buttons}>
              <PrimaryButton
                isLoading={isSubmitting}
                disabled={isCancelling}
                onPress={() => void step.handleSubmit()}
                style={styles.button}
              >
                {contract?.submitTitle}
              </PrimaryButton>
              <SecondaryButton
                isLoading={isCancelling}
                disabled={isSubmitting}
                onPress={() => void step.handleCancel()}
                style={styles.button}
              >
                {contract?.cancelTitle}
              </SecondaryButton>
            </View>
          }
        >
          {contract ? <ContractText contract={contract} /> : null}
        </CreditPageLayout>
      </CreditQueryState>
    </>
  );
}

/**
 * Rendered only with a contract at hand, so its fields need no optional access here. The position
 * serves as key for sections and signatures, which suits lists that are only displayed and whose
 * items hold no state.
 */
function ContractText({ contract }: { contract: CreditContract }) {
  // The header, sections and signatures must be arrays, though they may be empty, since their
  // length or map is used without a check. A missing title or logo is simply left out.
  const { title, logoUrl, header, sections, signatures } = contract;
  return (
    <>
      {logoUrl || title || header.length > 0 ? (
        <View style={styles.heading}>
          <View style={styles.name}>
            {logoUrl ? <MemoizeImage source={{ uri: logoUrl }} contentFit="contain" style={styles.logo} /> : null}
            {title ? (
              <Heading2 isHeading style={styles.title}>
                {title}
              </Heading2>
            ) : null}
          </View>
          <ConfigRowStack rows={header} style={styles.header} />
        </View>
      ) : null}
      {sections.map((section, at) => (
        <View key={at} style={styles.section}>
          {section.title ? <Body1 isHeading>{section.title}</Body1> : null}
          {section.description ? <Body2 style={styles.justified}>{section.description}</Body2> : null}
        </View>
      ))}
      {signatures.length > 0 ? (
        <View style={styles.signatures}>
          {signatures.map((signature, at) => (
            <View key={at} style={styles.signature}>
              <Body1>{signature.title}</Body1>
              {signature.description ? <Body2 style={styles.justified}>{signature.description}</Body2> : null}
              {signature.imageUrl ? (
                <MemoizeImage source={{ uri: signature.imageUrl }} contentFit="contain" style={styles.seal} />
              ) : null}
            </View>
          ))}
        </View>
      ) : null}
    </>
  );
}

/**
 * In the heading the header rows take 40 percent of the width, and the logo and title share the
 * rest, where a long title shrinks instead of pushing the rows aside. Signatures divide their row
 * evenly, so two of them get half each, less the gap. Logo and seal have fixed heights because a
 * remote image brings no size of its own to the layout.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: vs(16) },
  button: { flex: 1 },
  heading: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: vs(16) },
  name: { flex: 1, flexDirection: "row", alignItems: "center", gap: vs(8) },
  logo: { width: vs(40), height: vs(40) },
  title: { flexShrink: 1 },
  header: { width: "40%" },
  section: { gap: vs(4) },
  justified: { textAlign: "justify" },
  signatures: { flexDirection: "row", gap: vs(16) },
  signature: { flex: 1, gap: vs(4) },
  seal: { width: "100%", height: vs(140) },
});
