/*
 * Sets a tick and a text side by side; the text takes the width that the tick leaves, so a long
 * one wraps within the row.
 */
import { StyleSheet, View } from "react-native";
import { vs } from "@/design/scale";
import { Body } from "@/design/text";
import { Check2 } from "@/icons/Check2";

/** A line with a tick. */
export function IconText({ value, iconColor }: { value: string; iconColor: string }) {
  return (
    <View style={styles.line}>
      <Check2 color={iconColor} />
      <Body style={styles.text}>{value}</Body>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: vs(8) },
  text: { flex: 1, textAlign: "justify" },
});
