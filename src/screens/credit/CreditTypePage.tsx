/*
 * Shows the terms of one loan type and lets the customer ask for it. The id from the route drives
 * the query, and the loaded type fills the header, the terms and the footer button. Pressing that
 * button creates a request on the server, and the id in its answer decides the address of the next
 * step, so the order of creating first and navigating second is fixed.
 */
import { Stack } from "expo-router";
import { View } from "react-native";
import { holdsButtons, runConfigAction } from "@/core/config-rows";
import { useParams } from "@/core/navigation";
import { usePress } from "@/core/press";
import { PrimaryButton } from "@/design/controls/Button";
import { Accordion } from "@/design/frames/Accordion";
import { HintAlert } from "@/design/frames/Alert";
import { ConfigParts } from "@/design/frames/ConfigRows";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2 } from "@/design/text";
import type { CreditType } from "./api";
import { CreditChevronRow } from "./CreditChevronRow";
import { CreditPageLayout } from "./CreditPageLayout";
import { CreditQueryState } from "./CreditQueryState";
import { useGetCreditTypeQuery } from "./queries";
import { useCreateCreditRequestMutation } from "./request-queries";
import { creditRequestPath, parseCreditRouteId } from "./rules";

/** One type of loan, and the way to ask for it. */
export function CreditTypePage() {
  const typeId = parseCreditRouteId(useParams().typeId);
  const query = useGetCreditTypeQuery({ typeId });
  const type = query.data;

  const { mutateAsync: createRequest, isPending } = useCreateCreditRequestMutation();
  const { onePress, nextStep } = usePress();
  // Takes the id as an argument because the type may still be undefined up here. The button that
  // calls it is rendered only once the type has loaded.
  const ask = (id: string) =>
    onePress(async () => {
      // If the request fails, the await throws and the line below is not reached, so the customer
      // stays on this page.
      const { data } = await createRequest({ payload: { typeId: id } });
      // The outer data is the body of the response, the inner one a field of that body. The new
      // request opens at its collateral step.
      nextStep(creditRequestPath(data.data.requestId, "collateral"));
    });

  return (
    <>
      <Stack.Screen options={{ headerTitle: type?.title ?? "" }} />
      <CreditQueryState query={query} hasData={type != null}>
        {type ? (
          <CreditPageLayout
            onRefresh={() => query.refetch()}
            footer={
              <PrimaryButton disabled={!type.enabled} isLoading={isPending} onPress={() => ask(type.id)} style={full}>
                {type.submitTitle}
              </PrimaryButton>
            }
          >
            <Terms type={type} />
          </CreditPageLayout>
        ) : null}
      </CreditQueryState>
    </>
  );
}

/**
 * The hint goes to HintAlert as it is. Maximum amount, conversion rates and questions are each
 * left out when there is nothing to show.
 */
function Terms({ type: { hint, maxAmount, conversionRates, faq } }: { type: CreditType }) {
  const styles = useStyles();
  // The value comes from the position, so the first question is "faq-0". It stays unique even if
  // two questions have the same title, but follows the place and not the question when the order
  // changes.
  const questions = faq.map(({ title = "", description }, at) => ({
    value: `faq-${at}`,
    title,
    content: <Body2 color="$textColorLight">{description}</Body2>,
  }));
  // An accessible card is read out as one element, which would hide buttons inside it from screen
  // readers. That is why it is grouped only when maxAmount holds none.
  return (
    <>
      <HintAlert hint={hint} />
      {maxAmount ? (
        <OutlinedCard accessible={!holdsButtons(maxAmount)} style={styles.maxAmount}>
          <ConfigParts parts={maxAmount.label} side="label" />
          <ConfigParts parts={maxAmount.value} />
        </OutlinedCard>
      ) : null}
      {conversionRates ? (
        <CreditChevronRow onPress={() => runConfigAction(conversionRates.action)} style={styles.framed}>
          <View style={styles.rates}>
            <View style={styles.ratesLabel}>
              <ConfigParts parts={conversionRates.label} side="label" />
            </View>
            <ConfigParts parts={conversionRates.value} />
          </View>
        </CreditChevronRow>
      ) : null}
      {questions.length > 0 ? <Accordion sections={questions} style={styles.framed} /> : null}
    </>
  );
}

/**
 * The const assertion keeps "100%" as a literal type; a plain string would not be accepted as a
 * width.
 */
const full = { width: "100%" } as const;

const useStyles = createStyles((theme) => ({
  maxAmount: { alignItems: "flex-start", gap: vs(4) },
  framed: { borderWidth: 1, borderColor: theme.B700, borderRadius: vs(8) },
  rates: { flexDirection: "row", alignItems: "center", gap: vs(8) },
  ratesLabel: { flex: 1 },
}));
