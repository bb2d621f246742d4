import { View, StyleSheet } from "react-native";
import type { CreditConfig } from "@/core/remote-config";
import { HintAlert } from "@/design/frames/Alert";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { YStepper } from "@/design/frames/Stepper";
import { PAGE_PX, vs } from "@/design/scale";
import { Body1, Body2 } from "@/design/text";

/** What loans are about, for their first screen and for the intro sheet. */
export function CreditIntroContent({ config }: { config: CreditConfig }) {
  const { intro: { title: heading, sections = [] } = {}, introDescription, introHint } = config;
  const steps = sections.map(({ title, description }) => ({ title: description ?? title ?? "" }));
  return (
    <View style={styles.content}>
      {introDescription ? <Body2>{introDescription}</Body2> : null}
      {heading || steps.length > 0 ? (
        <OutlinedCard style={styles.card}>
          {heading ? <Body1>{heading}</Body1> : null}
          {steps.length > 0 ? <YStepper steps={steps} /> : null}
        </OutlinedCard>
      ) : null}
      <HintAlert hint={introHint} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: vs(16), paddingHorizontal: PAGE_PX },
  card: { gap: vs(8) },
});
