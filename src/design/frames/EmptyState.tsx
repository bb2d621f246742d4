/*
 * Fills the free space of a page with a picture and a line of text. The picture is an SVG loaded
 * by name from the asset address, so `picture` is the bare file name without folder or extension.
 */
import { StyleSheet, View } from "react-native";
import { ASSET_PREFIX } from "@/core/settings";
import { MemoizeImage } from "./MemoizeImage";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";

interface EmptyStateProps {
  picture: string;
  /** How far below the top it stands, instead of in the middle. */
  top?: number;
  children: string;
}

export function EmptyState({ picture, top, children }: EmptyStateProps) {
  // Compared with undefined, so a `top` of 0 also counts and puts the content at the very top
  // instead of the middle.
  return (
    <View style={[styles.state, top !== undefined && { justifyContent: "flex-start", paddingTop: top }]}>
      <MemoizeImage source={{ uri: `${ASSET_PREFIX}/icons/pages/${picture}.svg` }} style={styles.picture} />
      <Body2 style={styles.text}>{children}</Body2>
    </View>
  );
}

const styles = StyleSheet.create({
  state: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: vs(16), paddingHorizontal: PAGE_PX },
  picture: { width: vs(128), height: vs(128) },
  text: { textAlign: "center" },
});
