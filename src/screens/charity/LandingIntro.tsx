/*
 * Shows a picture, a title and some paragraphs taken from the remote configuration. While that
 * loads, the picture's box is already drawn to hold its place; if nothing turns up, the whole
 * block disappears.
 */
import { StyleSheet, View } from "react-native";
import { useGetConfigsQuery } from "@/core/remote-config";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { PAGE_PX, vs } from "@/design/scale";
import { Body1, Body4 } from "@/design/text";

/**
 * Places sections without an order last. Infinity wouldn't do: two of them would subtract to NaN,
 * whereas this gives 0 and keeps them as they came.
 */
const LAST = Number.MAX_SAFE_INTEGER;

/** What the server says about giving, at the top of the landing page. */
export function LandingIntro() {
  const { data, isLoading } = useGetConfigsQuery();
  const { imageUrl, title, sections = [] } = data?.charity?.intro ?? {};
  // Copied first, since `sort` works in place and would reorder the query's own data. Orders 2,
  // none, 1 come out as 1, 2, none; a section without a description adds no paragraph.
  const texts = [...sections]
    .sort((one, other) => (one.order ?? LAST) - (other.order ?? LAST))
    .flatMap(({ description }) => description ?? []);

  if (!isLoading && !imageUrl && !title && texts.length === 0) return null;
  return (
    <View style={styles.intro}>
      {imageUrl || isLoading ? <MemoizeImage source={imageUrl} contentFit="contain" style={styles.picture} /> : null}
      {title || texts.length > 0 ? (
        <View style={styles.texts}>
          {title ? <Body1 style={styles.text}>{title}</Body1> : null}
          {texts.map((text, at) => (
            <Body4 key={at} style={styles.text}>
              {text}
            </Body4>
          ))}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  intro: { alignItems: "center", gap: vs(24), paddingVertical: vs(16), paddingHorizontal: PAGE_PX },
  picture: { width: vs(128), height: vs(128) },
  texts: { width: "100%", gap: vs(4) },
  text: { textAlign: "center" },
});
