import { StyleSheet, View } from "react-native";
import { vs } from "@/design/scale";
import { Body4 } from "@/design/text";
import { ArrowLeft } from "@/icons/ArrowLeft";

/** Tells where the card or row around it leads; that takes the press. */
export function CreditActionLink({ title }: { title?: string }) {
  return (
    <View style={styles.link}>
      {title ? <Body4 color="$primary">{title}</Body4> : null}
      <ArrowLeft size={vs(24)} color="$primary" />
    </View>
  );
}

const styles = StyleSheet.create({ link: { flexDirection: "row", alignItems: "center", gap: vs(4) } });
