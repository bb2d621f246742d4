import { Stack, useLocalSearchParams } from "expo-router";
import { useRef } from "react";
import { ADTRACE_CARD_TYPE, ADTRACE_EVENTS, ADTRACE_ISSUE_TYPE, traceIt } from "@/core/analytics";
import { doubtIfLost } from "@/core/api/client";
import { firstParam, replaceAll, useNextStep } from "@/core/navigation";
import { useOnePress } from "@/core/one-press";
import { useIsInFront } from "@/core/place";
import { t } from "@/core/translations";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { toPanMode } from "@/screens/cards/api";
import { leaveToCard } from "@/screens/cards/leave-to-card";
import {
  useGetCardTemplatesQuery,
  useGetEligibilityReissueMutation,
  useIssueCardMutation,
  useReIssueCardMutation,
} from "@/screens/cards/queries";
import { CardDeactivationNoticeBottomSheet } from "./CardDeactivationNoticeBottomSheet";
import { DesignPage } from "./DesignPage";
import { Stepper } from "./CardOrderStepper";

/** The design of the card; with it the card is issued. */
export function SelectCard() {
  const panMode = toPanMode(firstParam(useLocalSearchParams<{ panMode?: string | string[] }>().panMode));
  const notice = useRef<CommonBottomSheetRef>(null);
  const design = useRef("");
  const eligibility = useGetEligibilityReissueMutation();
  const issue = useIssueCardMutation();
  const reissue = useReIssueCardMutation();
  const onePress = useOnePress();
  const nextStep = useNextStep();
  const isInFront = useIsInFront();

  const trace = (issueType: keyof typeof ADTRACE_ISSUE_TYPE) =>
    void traceIt(ADTRACE_EVENTS.tk_card_design_selected, {
      design_id: design.current,
      issue_type: ADTRACE_ISSUE_TYPE[issueType],
      type: ADTRACE_CARD_TYPE.simple,
    });
  /** Also for who has closed the warning meanwhile: nothing else would tell them that they have a new card. */
  const goOn = () => isInFront() && replaceAll("/issue-card/activate");

  const submit = async (code: string) => {
    design.current = code;
    // Whoever has a card must hear first that the new one will replace it.
    const { data: answer } = await eligibility.mutateAsync();
    if (answer.data) return nextStep(() => notice.current?.present());
    trace("issue");
    await issue.mutateAsync({ payload: { cardTemplateCode: code } });
    await goOn();
  };
  /** The card itself tells whether it has been replaced; pressing again here would replace the new one too. */
  const lookAtCard = async () => {
    notice.current?.dismiss();
    if (isInFront()) await leaveToCard();
  };
  const replaceCard = async () => {
    trace("reissue");
    const payload = { cardTemplateCode: design.current, panMode };
    await doubtIfLost(reissue.mutateAsync({ payload }), lookAtCard);
    notice.current?.dismiss();
    await goOn();
  };

  return (
    <>
      <Stack.Screen options={{ headerTitle: t("issueCard:selectCard.title") }} />
      <DesignPage
        query={useGetCardTemplatesQuery()}
        stepper={<Stepper active={1} />}
        text={t("issueCard:selectCard.description")}
        buttonText={t("common:buttons.submitAndContinue")}
        isBusy={eligibility.isPending || issue.isPending || reissue.isPending}
        onSubmit={(code) => void onePress(() => submit(code))}
      />
      <CardDeactivationNoticeBottomSheet
        ref={notice}
        isConfirmLoading={reissue.isPending}
        onConfirm={() => void onePress(replaceCard)}
      />
    </>
  );
}
