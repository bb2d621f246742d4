import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { ASSET_PREFIX } from "@/core/settings";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { PAGE_PX, vs } from "@/design/scale";
import { MemoizeImage } from "./MemoizeImage";
import { ScrollableYStack } from "./ScrollableYStack";

interface PicturePageProps {
  stepper?: ReactNode;
  /** Name of a page picture. */
  picture: string;
  children: ReactNode;
  /** A row of one or two buttons. */
  buttons?: ReactNode;
  /** Of the page around picture and text. */
  style?: ViewStyle;
}

/** A step that only explains and asks: picture, text, buttons. */
export function PicturePage({ stepper, picture, children, buttons, style }: PicturePageProps) {
  return (
    <>
      {stepper}
      <ScrollableYStack style={[styles.page, style]}>
        <MemoizeImage source={`${ASSET_PREFIX}/icons/pages/${picture}.svg`} style={styles.picture} />
        <View style={styles.texts}>{children}</View>
      </ScrollableYStack>
      {buttons ? <ScreenFooter style={styles.buttons}>{buttons}</ScreenFooter> : null}
    </>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: "center", gap: vs(16), paddingTop: vs(32), paddingHorizontal: PAGE_PX },
  picture: { width: vs(128), height: vs(128) },
  texts: { alignSelf: "stretch", gap: vs(16) },
  buttons: { flexDirection: "row", gap: PAGE_PX },
});

/** Widths of the buttons for "later" and "go on". */
export const halves = StyleSheet.create({ later: { flex: 2 }, goOn: { flex: 3 } });
