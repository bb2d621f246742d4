import { useState } from "react";
import { View } from "react-native";
import { ADTRACE_EVENTS, traceIt } from "@/core/analytics";
import { useSetPreferencesMutation } from "@/core/iam/queries";
import { t } from "@/core/translations";
import { PAGE_PX, vs } from "@/design/scale";
import { Heading2Semibold } from "@/design/text";
import { THEME_ITEMS, TONE_ITEMS } from "@/screens/settings/preferences";
import { ThemeList } from "@/screens/settings/ThemeList";
import { ToneList } from "@/screens/settings/ToneList";
import { StepPage } from "./StepPage";
import { useSendStep } from "./useSendStep";

/** How the app shall look and speak. */
export function SetLayout() {
  const [layout, setLayout] = useState(THEME_ITEMS[0].id);
  const [tone, setTone] = useState(TONE_ITEMS[0].id);
  const sendStep = useSendStep();
  const { mutateAsync, isPending } = useSetPreferencesMutation();
  const submit = () =>
    sendStep(() => mutateAsync({ payload: { layout, tone } }), { done: ADTRACE_EVENTS.tk_signup_theme_submitted });

  return (
    <StepPage title={t("openAccount:setPreferences.title")} active={2} isBusy={isPending} onSubmit={submit}>
      <ThemeList
        value={layout}
        onChange={(id) => {
          setLayout(id);
          void traceIt(ADTRACE_EVENTS.tk_signup_theme_selected);
        }}
      />
      <Heading2Semibold isHeading>انتخاب لحن</Heading2Semibold>
      {/* Its rows have their own inset. */}
      <View style={{ marginHorizontal: -PAGE_PX, marginBottom: vs(16) }}>
        <ToneList
          value={tone}
          onChange={(id) => {
            setTone(id);
            void traceIt(ADTRACE_EVENTS.tk_signup_tone_selected);
          }}
        />
      </View>
    </StepPage>
  );
}
