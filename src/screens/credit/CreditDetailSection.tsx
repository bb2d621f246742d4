/*
 * Groups its children under an optional heading with an even gap; without a title no empty heading
 * takes up space.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { vs } from "@/design/scale";
import { Body1 } from "@/design/text";

export function CreditDetailSection({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      {title ? <Body1 isHeading>{title}</Body1> : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: vs(8) } });
