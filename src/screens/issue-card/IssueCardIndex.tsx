/*
 * Opens the order of a simple card with a greeting, a vertical stepper and two ways on. Pressing
 * start traces the beginning of the flow and moves to the design choice; the other button puts the
 * card off. While the profile loads, skeleton lines hold the place of the greeting.
 */
import { router, Stack } from "expo-router";
import { ADTRACE_CARD_TYPE, ADTRACE_EVENTS, ADTRACE_ISSUE_TYPE, traceIt } from "@/core/analytics";
import { useGetFullName, useGetProfileQuery } from "@/core/iam/queries";
import { useParams } from "@/core/navigation";
import { t } from "@/core/translations";
import { PrimaryButton } from "@/design/controls/Button";
import { Skeleton } from "@/design/frames/Skeleton";
import { Body2 } from "@/design/text";
import { isPanMode } from "@/screens/cards/api";
import { LaterButton } from "./LaterButton";
import { halves, PicturePage } from "@/design/frames/PicturePage";
import { Stepper } from "./CardOrderStepper";

/** Says what ordering a card takes. */
export function IssueCardIndex() {
  const params = useParams();
  const { isLoading } = useGetProfileQuery();
  // An empty name falls back to the general word too, not just a missing one.
  const name = useGetFullName() || "کاربر";

  const start = () => {
    // Only panMode tells a replacement from a first card: a value that isPanMode accepts is traced
    // as a reissue, and a missing one as an issue.
    const issueType = isPanMode(params.panMode) ? ADTRACE_ISSUE_TYPE.reissue : ADTRACE_ISSUE_TYPE.issue;
    void traceIt(ADTRACE_EVENTS.tk_card_flow_started, { issue_type: issueType, type: ADTRACE_CARD_TYPE.simple });
    // The params go along because SelectCard reads panMode from its own route.
    router.navigate({ pathname: "/issue-card/select-card", params });
  };

  return (
    <>
      <Stack.Screen options={{ headerTitle: "درخواست کارت" }} />
      <PicturePage
        picture="card-issuance"
        buttons={
          <>
            <LaterButton>{t("common:buttons.later")}</LaterButton>
            <PrimaryButton onPress={start} style={halves.goOn}>
              شروع
            </PrimaryButton>
          </>
        }
      >
        {isLoading ? (
          <>
            <Skeleton fullWidth height={24} />
            <Skeleton fullWidth height={24} />
            <Skeleton width={60} height={24} />
          </>
        ) : (
          <Body2>{name} عزیز شما می‌توانید با زدن دکمه شروع و گذراندن مراحل زیر، سفارش تیکساکارت خود را ثبت کنید</Body2>
        )}
        <Stepper active={1} direction="vertical" slots={{}} />
      </PicturePage>
    </>
  );
}
