/*
 * Lets the user pick a design and sends either a first issue or a replacement. Submitting keeps
 * the code and asks about eligibility. If the answer holds data, the deactivation notice opens and
 * its confirmation sends the reissue; if not, the issue goes out at once. Both end on the
 * activation screen.
 */
import { Stack } from "expo-router";
import { useRef } from "react";
import { ADTRACE_CARD_TYPE, ADTRACE_EVENTS, ADTRACE_ISSUE_TYPE, traceIt } from "@/core/analytics";
import { replaceAll, useParams } from "@/core/navigation";
import { useIsInFront } from "@/core/place";
import { usePress } from "@/core/press";
import { useSendOnce } from "@/core/send-once";
import { t } from "@/core/translations";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { askForCard, issueCard, reIssueCard, toPanMode } from "@/screens/cards/api";
import { CARD_PAGE, leaveToCard } from "@/screens/cards/leave-to-card";
import { useGetCardTemplatesQuery, useGetEligibilityReissueMutation } from "@/screens/cards/queries";
import { CardDeactivationNoticeBottomSheet } from "./CardDeactivationNoticeBottomSheet";
import { DesignPage } from "./DesignPage";
import { Stepper } from "./CardOrderStepper";

/** The design of the card; with it the card is issued. */
export function SelectCard() {
  const panMode = toPanMode(useParams().panMode);
  const notice = useRef<CommonBottomSheetRef>(null);
  // A ref, not state: submit writes it and trace reads it within the same run, where a state value
  // would still be the old one.
  const design = useRef("");
  const eligibility = useGetEligibilityReissueMutation();
  const { onePress, nextStep } = usePress();
  const isInFront = useIsInFront();

  const issue = useSendOnce(issueCard, {
    done: () => replaceAll("/issue-card/activate"),
    doneText: "کارت شما صادر شد.",
    movesNoMoney: true,
    // Finding a card proves success only because a first issue starts without one. The reissue
    // below has no such check, since the old card would pass it as well.
    isDone: async () => Boolean(await askForCard()),
    isNameless: true,
    shownAt: CARD_PAGE,
  });
  const reissue = useSendOnce(reIssueCard, {
    done: () => {
      notice.current?.dismiss();
      return replaceAll("/issue-card/activate");
    },
    doneText: "کارت جدید شما صادر شد.",
    movesNoMoney: true,
    // Pressing again here would replace the new card too.
    forget: () => {
      notice.current?.dismiss();
      // Asked at the moment of the call, so a user who has already gone elsewhere is not pulled
      // away.
      if (isInFront()) void leaveToCard();
    },
    advice: "ممکن است کارت شما تعویض شده باشد. پیش از درخواست دوباره، وضعیت کارت خود را ببینید.",
  });

  const trace = (issueType: keyof typeof ADTRACE_ISSUE_TYPE) =>
    void traceIt(ADTRACE_EVENTS.tk_card_design_selected, {
      design_id: design.current,
      issue_type: ADTRACE_ISSUE_TYPE[issueType],
      type: ADTRACE_CARD_TYPE.simple,
    });

  const submit = async (code: string) => {
    design.current = code;
    // Whoever has a card must hear first that the new one will replace it.
    const { data: answer } = await eligibility.mutateAsync();
    // Returning here keeps the issue request from going out. The order continues in replaceCard,
    // and only if the user confirms the notice.
    if (answer.data) return nextStep(() => notice.current?.present());
    trace("issue");
    await issue.sendOnce({ payload: { cardTemplateCode: code } });
  };
  // Relies on submit having stored the design before the notice was presented. Only this request
  // carries panMode; a first issue has no old number to keep.
  const replaceCard = () => {
    trace("reissue");
    return reissue.sendOnce({ payload: { cardTemplateCode: design.current, panMode } });
  };

  return (
    <>
      <Stack.Screen options={{ headerTitle: t("issueCard:selectCard.title") }} />
      <DesignPage
        query={useGetCardTemplatesQuery()}
        stepper={<Stepper active={1} />}
        text={t("issueCard:selectCard.description")}
        buttonText={t("common:buttons.submitAndContinue")}
        isBusy={eligibility.isPending || issue.isSending || reissue.isSending}
        onSubmit={(code) => void onePress(() => submit(code))}
      />
      <CardDeactivationNoticeBottomSheet
        ref={notice}
        isConfirmLoading={reissue.isSending}
        onConfirm={() => void onePress(replaceCard)}
      />
    </>
  );
}
