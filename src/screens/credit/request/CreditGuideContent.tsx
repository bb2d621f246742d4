/*
 * Lays out the sections of a guide one below another, those with a title in an outlined card and
 * the others as bare text.
 */
import { StyleSheet, View } from "react-native";
import type { CreditGuide } from "@/core/remote-config";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { vs } from "@/design/scale";
import { Body1, Body2 } from "@/design/text";

export function CreditGuideContent({ guide }: { guide: CreditGuide }) {
  return (
    <View style={styles.sections}>
      {guide.sections.map(({ title, description }, at) => {
        // Built ahead of the branch because both layouts show it, and null if there is no
        // description.
        const text = description ? <Body2>{description}</Body2> : null;
        if (!title) return <View key={at}>{text}</View>;
        return (
          <OutlinedCard key={at} style={styles.card}>
            <Body1>{title}</Body1>
            {text}
          </OutlinedCard>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ sections: { gap: vs(16) }, card: { gap: vs(8) } });
