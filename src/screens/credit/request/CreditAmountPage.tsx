/*
 * Lets the customer set an amount on a slider and pick a duration, and shows the figures that come
 * back for that choice. Both controls report to the hook, which asks for a new estimate and
 * returns a form, and the page draws its controls, figures and button text from that form. The
 * button saves the choice and moves on, but only once its estimate is there.
 */
import { Stack } from "expo-router";
import { View } from "react-native";
import { useParams } from "@/core/navigation";
import { PrimaryButton } from "@/design/controls/Button";
import { Selector } from "@/design/controls/Selector";
import { HintAlert } from "@/design/frames/Alert";
import { ConfigRows } from "@/design/frames/ConfigRows";
import { GeneralLoading } from "@/design/frames/Loaders";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2 } from "@/design/text";
import { CreditPageLayout } from "@/screens/credit/CreditPageLayout";
import { CreditQueryState } from "@/screens/credit/CreditQueryState";
import { parseCreditRouteId } from "@/screens/credit/rules";
import { AmountSlider } from "./AmountSlider";
import { useCreditAmount } from "./useCreditAmount";

/** Second step of a loan request: how much, and for how long. */
export function CreditAmountPage() {
  const styles = useStyles();
  const requestId = parseCreditRouteId(useParams().requestId);
  const { estimateQuery, form, isEstimating, isSubmitting, ...step } = useCreditAmount({ requestId });
  // The hook holds on to the last good answer, so this branch serves the time before the first
  // one, whether it is loading or has failed. Later failures show in the summary area and leave
  // the controls usable.
  if (!form) {
    return (
      <>
        <Stack.Screen options={{ headerTitle: "تعیین مبلغ تسهیلات" }} />
        <CreditQueryState query={estimateQuery} hasData={false}>
          {null}
        </CreditQueryState>
      </>
    );
  }
  const { title, amount, durations, summary, hint, submitTitle } = form;
  // While busy the button shows its loader and isn't marked disabled; that is kept for an idle
  // page that can't continue, such as after a failed estimate. A press that gets through while
  // busy does nothing, as handleSubmit checks canContinue itself. In the summary area isLoading is
  // forced to false because the page draws its own loader there, next to any older figures.
  return (
    <>
      <Stack.Screen options={{ headerTitle: title || "تعیین مبلغ تسهیلات" }} />
      <CreditPageLayout
        footer={
          <PrimaryButton
            isLoading={step.isBusy}
            disabled={!step.isBusy && !step.canContinue}
            onPress={() => void step.handleSubmit()}
            style={styles.button}
          >
            {submitTitle}
          </PrimaryButton>
        }
      >
        <OutlinedCard style={styles.card}>
          <AmountSlider amount={amount} value={amount.value} onValueChange={step.setAmount} disabled={isSubmitting} />
          {durations.title ? <Body2>{durations.title}</Body2> : null}
          <View role="radiogroup" aria-label={durations.title} style={styles.durations}>
            {durations.options.map(({ key, title: label, enabled }) => {
              // Read from the form and not from the last press, so the mark follows the answer. If
              // "12" is pressed and the answer comes back with "6" selected, "6" is marked.
              const isSelected = key === durations.selected;
              return (
                <Selector
                  key={key}
                  role="radio"
                  selected={isSelected}
                  disabled={!enabled || isSubmitting}
                  onPress={() => step.setOption(key)}
                  style={[styles.duration, isSelected && styles.selected, !enabled && styles.notOffered]}
                >
                  {label}
                </Selector>
              );
            })}
          </View>
        </OutlinedCard>

        {summary.length > 0 || isEstimating || estimateQuery.isError ? (
          <View style={[styles.summary, isEstimating && summary.length === 0 && styles.waiting]}>
            <CreditQueryState query={{ ...estimateQuery, isLoading: false }} hasData>
              {summary.length > 0 ? <ConfigRows rows={summary} gap={vs(8)} /> : null}
            </CreditQueryState>
            {isEstimating ? <GeneralLoading style={styles.loader} /> : null}
          </View>
        ) : null}
        <HintAlert hint={hint} />
      </CreditPageLayout>
    </>
  );
}

/**
 * The waiting style gives the loader room while there are no figures whose height it could share.
 */
const useStyles = createStyles((theme) => ({
  button: { width: "100%" },
  card: { gap: vs(16) },
  durations: { flexDirection: "row", gap: vs(8) },
  duration: { flex: 1 },
  selected: { backgroundColor: theme.P900 },
  notOffered: { opacity: 0.5 },
  summary: { borderRadius: vs(12), overflow: "hidden" },
  waiting: { minHeight: vs(120) },
  loader: { borderRadius: vs(12) },
}));
