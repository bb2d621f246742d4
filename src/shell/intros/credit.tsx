import { View, StyleSheet } from "react-native";
import { type ConfigHint, normalizeHint } from "@/core/config-rows";
import { asOptionalNumber, asOptionalString, asString, isRecord, parseArray } from "@/core/format/records";
import { HintAlert } from "@/design/frames/Alert";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { YStepper } from "@/design/frames/Stepper";
import { PAGE_PX, vs } from "@/design/scale";
import { Body1, Body2 } from "@/design/text";

export interface CreditRuleItem {
  title?: string;
  description?: string;
  order?: number;
}

export interface CreditGuide {
  title: string;
  imageUrl: string;
  sections: CreditRuleItem[];
}

export interface CreditConfig {
  intro: CreditGuide;
  introDescription: string;
  introHint?: ConfigHint;
  maxAmountGuide: CreditGuide;
}

function normalizeRuleItem(value: unknown): CreditRuleItem | undefined {
  if (!isRecord(value)) return undefined;
  const title = asOptionalString(value.title);
  const description = asOptionalString(value.description);
  return title || description ? { title, description, order: asOptionalNumber(value.order) } : undefined;
}

export function normalizeRuleItems(value: unknown): CreditRuleItem[] {
  return parseArray(value, normalizeRuleItem).sort((one, other) => (one.order ?? 0) - (other.order ?? 0));
}

function normalizeGuide(value: unknown): CreditGuide {
  const guide = isRecord(value) ? value : {};
  return {
    title: asString(guide.title),
    imageUrl: asString(guide.imageUrl),
    sections: normalizeRuleItems(guide.sections),
  };
}

/** The `credit` key of the remote configuration. */
export function normalizeCreditConfig(value: unknown): CreditConfig | undefined {
  if (!isRecord(value)) return undefined;
  return {
    intro: normalizeGuide(value.intro),
    introDescription: asString(value.introDescription),
    introHint: normalizeHint(value.introHint),
    maxAmountGuide: normalizeGuide(value.maxAmountGuide),
  };
}

/** What loans are about, for their first screen and for the intro sheet. */
export function CreditIntroContent({ config }: { config: CreditConfig }) {
  const { intro, introDescription, introHint } = config;
  const steps = intro.sections.map(({ title, description }) => ({ title: description ?? title ?? "" }));
  return (
    <View style={styles.content}>
      {introDescription ? <Body2>{introDescription}</Body2> : null}
      {intro.title || steps.length > 0 ? (
        <OutlinedCard style={styles.card}>
          {intro.title ? <Body1>{intro.title}</Body1> : null}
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
