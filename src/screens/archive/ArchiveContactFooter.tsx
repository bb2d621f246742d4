import { StyleSheet, View } from "react-native";
import { useGetConfigsQuery } from "@/core/remote-config";
import { vs } from "@/design/scale";
import { Body1, Body2 } from "@/design/text";
import { ReceiptImage } from "./ReceiptImage";

/** Who stands behind the receipt and where to ask about it. */
export function ArchiveContactFooter() {
  const { data, isSuccess } = useGetConfigsQuery();
  const support = data?.common?.support;
  return (
    <View style={styles.footer}>
      {isSuccess ? (
        <View style={styles.logos}>
          <View style={styles.slot}>
            <ReceiptImage source={support?.kelvazLogoType} style={styles.bankLogo} />
          </View>
          <View style={styles.slot}>
            <ReceiptImage source={support?.tiksabankLogoType} style={styles.productLogo} />
          </View>
        </View>
      ) : null}
      <Body1 color="$textColorLight" style={styles.line}>
        {[support?.title2, support?.phoneNumber].filter(Boolean).join(" ")}
      </Body1>
      {support?.description ? (
        <Body2 color="$textColorLight" style={styles.line}>
          {support.description}
        </Body2>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: "center", gap: vs(4), paddingTop: vs(16) },
  logos: { flexDirection: "row", alignItems: "center", gap: vs(8), marginBottom: vs(8) },
  slot: { width: vs(82), alignItems: "center" },
  bankLogo: { width: vs(38), height: vs(35) },
  productLogo: { width: vs(82), height: vs(48) },
  line: { textAlign: "center" },
});
