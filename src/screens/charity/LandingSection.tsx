import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { UntilLoaded } from "@/design/frames/UntilLoaded";
import { vs } from "@/design/scale";
import { SectionHeader } from "./SectionHeader";

interface LandingSectionProps<Item> extends ComponentProps<typeof SectionHeader> {
  query: ComponentProps<typeof UntilLoaded>["query"];
  /** What the query has brought. */
  items: Item[] | undefined;
  /** Of the content, so that nothing jumps when it comes. */
  height: number;
  children: (items: Item[]) => ReactNode;
}

/** Some of what a list holds, with the way to all of it; without anything to show there is no section. */
export function LandingSection<Item>({ query, items, height, children, ...header }: LandingSectionProps<Item>) {
  if (items?.length === 0) return null;
  return (
    <View style={styles.section}>
      <SectionHeader {...header} />
      <View style={[styles.content, { minHeight: height }]}>
        {items ? children(items) : <UntilLoaded query={query} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: vs(16) }, content: { justifyContent: "center" } });
