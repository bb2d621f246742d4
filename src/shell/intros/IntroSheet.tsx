import type { Ref } from "react";
import { StyleSheet, View } from "react-native";
import { ADTRACE_CARD_TYPE, ADTRACE_EVENTS, traceIt } from "@/core/analytics";
import { usePress } from "@/core/press";
import { useConfig } from "@/core/remote-config";
import { PrimaryButton } from "@/design/controls/Button";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { BottomSheetMenu } from "@/design/frames/BottomSheetMenu";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { Policies } from "@/design/frames/Policies";
import { PAGE_PX, vs } from "@/design/scale";
import { Card } from "@/icons/Card";
import { RefreshCard } from "@/icons/RefreshCard";
import { getIntroContent } from "./content";
import { CreditIntroContent } from "./credit";
import { type IntroKey, markIntroSeen } from "./seen";

export interface IntroRequest {
  key: IntroKey;
  /** Only explains, as the help buttons of screens do; the service isn't started. */
  acknowledgeOnly?: boolean;
  hideFooter?: boolean;
}

interface IntroSheetProps {
  ref: Ref<CommonBottomSheetRef>;
  request: IntroRequest;
  onStart: (key: IntroKey) => Promise<void>;
  onClose: () => void;
}

export function IntroSheet({ ref, request, onStart, onClose }: IntroSheetProps) {
  const { key, acknowledgeOnly = false } = request;
  const config = useConfig();
  const { imageUrl, title, policies } = getIntroContent(key, config);
  const creditConfig = key === "credit" ? config?.credit : undefined;
  const offersCards = key === "ISSUE_VIP_CARD" && !acknowledgeOnly;

  const submit = async () => {
    await markIntroSeen(key);
    if (acknowledgeOnly) onClose();
    else await onStart(key);
  };
  const { onePress, isRunning } = usePress();

  return (
    <CommonBottomSheet
      ref={ref}
      title={title}
      px={0}
      enabledContentSize={key === "ISSUE_VIP_CARD"}
      footerComponent={
        offersCards || request.hideFooter
          ? undefined
          : (props) => (
              <BottomSheetFooter {...props}>
                <PrimaryButton isLoading={isRunning} onPress={() => onePress(submit)} style={styles.button}>
                  {acknowledgeOnly ? "متوجه شدم" : "شروع"}
                </PrimaryButton>
              </BottomSheetFooter>
            )
      }
    >
      <MemoizeImage source={imageUrl} contentFit="contain" style={styles.picture} />
      <Policies rules={policies} style={styles.policies} />
      {creditConfig ? <CreditIntroContent config={creditConfig} /> : null}
      {offersCards ? <CardMenu onClose={onClose} /> : null}
    </CommonBottomSheet>
  );
}

/** Asks whether the fan card gets a new number or keeps that of the customer's present card. */
function CardMenu({ onClose }: { onClose: () => void }) {
  const { onePress, nextStep } = usePress();
  const issueCard = (panMode: "KEEP_OLD_PAN" | "NEW_PAN") =>
    onePress(async () => {
      await markIntroSeen("ISSUE_VIP_CARD");
      onClose();
      void traceIt(ADTRACE_EVENTS.tk_card_flow_started, { type: ADTRACE_CARD_TYPE.premium });
      nextStep({ pathname: "/issue-card/vip/select-card", params: { panMode } });
    });

  return (
    <View style={styles.menu}>
      <BottomSheetMenu
        items={[
          { icon: RefreshCard, title: "صدور با شماره کارت قبلی", onPress: () => issueCard("KEEP_OLD_PAN") },
          { icon: Card, title: "صدور با شماره کارت جدید", onPress: () => issueCard("NEW_PAN") },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: vs(128), height: vs(128), alignSelf: "center", marginBottom: vs(16) },
  policies: { paddingLeft: PAGE_PX, paddingBottom: vs(8) },
  menu: { paddingVertical: vs(16) },
  button: { width: "100%" },
});
