/*
 * Sets a section's title beside a button that opens the full list.
 */
import { type Href, router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { ChipButton } from "@/design/frames/ChipButton";
import { PAGE_PX, vs } from "@/design/scale";
import { Body1 } from "@/design/text";
import { ChevronLeft } from "@/icons/ChevronLeft";

interface SectionHeaderProps {
  title: string;
  /** The page that lists everything of which the section shows some. */
  href: Href;
}

/**
 * Several sections can share a page and their buttons read the same, so the accessible label adds
 * the title to tell them apart.
 */
export function SectionHeader({ title, href }: SectionHeaderProps) {
  return (
    <View style={styles.row}>
      <Body1 isHeading numberOfLines={1} style={styles.title}>
        {title}
      </Body1>
      <ChipButton
        aria-label={`نمایش همه ${title}`}
        iconAfter={<ChevronLeft size={vs(16)} />}
        onPress={() => router.navigate(href)}
      >
        نمایش همه
      </ChipButton>
    </View>
  );
}

/**
 * Only the title may shrink: a long one is cut to its single line and the button stays whole.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: vs(8),
    paddingHorizontal: PAGE_PX,
  },
  title: { flexShrink: 1 },
});
